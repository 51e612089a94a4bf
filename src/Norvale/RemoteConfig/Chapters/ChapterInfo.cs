using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>One country.</summary>
public sealed class ChapterInfo
{
    [Required, MinLength(1)] public string Id = "";

    [Required] public LocaleContainer CountryName = new();

    [Required] public int LevelsCount;

    [Required, MinLength(1)] public List<ChapterStageInfo> Stages = [];

    /// <summary>The number of its first level, counted through all chapters.</summary>
    [JsonIgnore]
    public int GlobalLevelIdOfChapterBegin { get; set; }

    [JsonIgnore]
    public int GlobalLevelIdOfChapterEnd { get; set; }
}
