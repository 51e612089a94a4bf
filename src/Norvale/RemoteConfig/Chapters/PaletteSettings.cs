using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>The colours of the board, which may change with the landscape.</summary>
[RemoteConfigSetting("nv_palette_settings")]
public sealed class PaletteSettings : BaseRemoteConfigSettingsGeneric<PaletteSettings>
{
    /// <summary>Otherwise every stage has the default ones.</summary>
    [Required] public bool Enabled;

    [Required] public PaletteItem DefaultPalette = new();

    /// <summary>By <see cref="ChapterStageInfo.PaletteId"/>.</summary>
    public Dictionary<string, PaletteItem> PaletteItems = [];

    /// <summary>What the game screen found last. New settings leave it alone.</summary>
    [JsonIgnore] public StagePaletteInfo? CachedPaletteInfo;
}

/// <summary>Colours as texts, like "#FFCC00".</summary>
public sealed class PaletteItem
{
    /// <summary>The chosen letters of the wheel, and the line between them.</summary>
    [Required, ColorText] public string ColorOfLettersOnCircle = "";

    [Required, Range(0, 1)] public float TransparencyOfLockedCells;

    [Required, ColorText] public string ColorFrameLastWord = "";

    [Required, ColorText] public string ColorOfLettersOnOpenCells = "";

    /// <summary>A gradient.</summary>
    [Required] public List<GradientItem> ColorOfOpenLetterCells = [];
}

/// <summary>One colour of a gradient.</summary>
public sealed class GradientItem
{
    /// <summary>Where it stands, from 0 to 1.</summary>
    [Required, Range(0, 1)] public float Fraction;

    [Required, ColorText] public string Color = "";
}
