using System.ComponentModel.DataAnnotations;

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

    /// <summary>What the game screen found last.</summary>
    public StagePaletteInfo? CachedPaletteInfo;

    protected override bool IsConfigValidInternal(PaletteSettings config, List<string> errors) =>
        ColorTexts.AreColors(config.PaletteItems.Values.Prepend(config.DefaultPalette).SelectMany(static palette => palette.Colors), errors);

    protected override void ApplyNewConfigData(PaletteSettings config)
    {
        RefuseUnlessValid(config);
        Enabled = config.Enabled;
        DefaultPalette = config.DefaultPalette;
        PaletteItems = config.PaletteItems;
    }
}
