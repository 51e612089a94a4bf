using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>A place within a country.</summary>
public sealed class ChapterStageInfo
{
    /// <summary>Begins the name of a picture that ships with the program.</summary>
    public const char PackagedPrefix = '$';

    /// <summary>The number within the chapter of the level that begins the stage.</summary>
    [Required, Range(1, int.MaxValue)] public int Level;

    /// <summary>The picture: a packaged name, a whole address, or a file name on the server.</summary>
    [Required, MinLength(1)] public string Back = "";

    /// <summary>A key of <see cref="PaletteSettings.PaletteItems"/>.</summary>
    public string? PaletteId;

    [Required] public LocaleContainer Fact = new();

    /// <summary>Where the picture really comes from.</summary>
    [JsonIgnore]
    public string ReadyBackSource { get; set; } = "";
}
