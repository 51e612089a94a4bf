using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>Colours as texts, like "#FFCC00".</summary>
public sealed class PaletteItem
{
    /// <summary>The chosen letters of the wheel, and the line between them.</summary>
    [Required] public string ColorOfLettersOnCircle = "";

    [Required, Range(0, 1)] public float TransparencyOfLockedCells;

    [Required] public string ColorFrameLastWord = "";

    [Required] public string ColorOfLettersOnOpenCells = "";

    /// <summary>A gradient.</summary>
    [Required] public List<GradientItem> ColorOfOpenLetterCells = [];

    [JsonIgnore]
    public IEnumerable<string> Colors =>
        [ColorOfLettersOnCircle, ColorFrameLastWord, ColorOfLettersOnOpenCells, .. ColorOfOpenLetterCells.Select(static item => item.Color)];
}
