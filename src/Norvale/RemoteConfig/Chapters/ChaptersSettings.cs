using System.ComponentModel.DataAnnotations;
using Kiln;
using Newtonsoft.Json;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>The journey: countries, their stages, and how many levels each takes.</summary>
[RemoteConfigSetting("nv_chapters_settings")]
public sealed class ChaptersSettings : BaseRemoteConfigSettingsGeneric<ChaptersSettings>
{
    private const int MostLevelsOfAChapter = 10_000;

    /// <summary>Where pictures are downloaded from.</summary>
    [Required, MinLength(1)] public string GameDataUrlRoot = "";

    [Required, MinLength(1)] public string BackgroundsPath = "";

    /// <summary>By position. Gaps between the numbers mean nothing.</summary>
    [Required, MinLength(1)] public Dictionary<int, ChapterInfo> Chapters = [];

    [JsonIgnore]
    public List<ChapterInfo> ChaptersList { get; } = [];

    [JsonIgnore]
    public int TotalLevelsCount { get; private set; }

    protected override bool IsConfigValidInternal(ChaptersSettings config, List<string> errors)
    {
        if (config.Chapters.Count == 0 || config.Chapters.Values.Any(static chapter => chapter.Stages.Count == 0))
        {
            errors.Add("The journey needs a chapter, and each chapter a stage.");
        }
        if (config.Chapters.Values.Any(static chapter => chapter.LevelsCount is < 0 or > MostLevelsOfAChapter))
        {
            errors.Add($"A chapter has 0 to {MostLevelsOfAChapter} levels.");
        }
        return errors.Count == 0;
    }

    protected override void ApplyNewConfigData(ChaptersSettings config)
    {
        TakeFields(config);
        ChaptersList.Clear();
        TotalLevelsCount = 0;
        foreach (ChapterInfo chapter in Chapters.OrderBy(static pair => pair.Key).Select(static pair => pair.Value))
        {
            chapter.GlobalLevelIdOfChapterBegin = TotalLevelsCount + 1;
            TotalLevelsCount += chapter.LevelsCount;
            chapter.GlobalLevelIdOfChapterEnd = TotalLevelsCount;
            foreach (ChapterStageInfo stage in chapter.Stages)
            {
                stage.ReadyBackSource = SourceOf(stage.Back);
            }
            ChaptersList.Add(chapter);
        }
        BorrowMissingPictures([.. ChaptersList.SelectMany(static chapter => chapter.Stages)]);
    }

    /// <summary>Until a place has been drawn, it shows the nearest one on the journey.</summary>
    private static void BorrowMissingPictures(List<ChapterStageInfo> stages)
    {
        int[] drawn = [.. Enumerable.Range(0, stages.Count).Where(i => IsThere(stages[i].ReadyBackSource))];
        if (drawn.Length == 0)
        {
            return;
        }
        for (int i = 0; i < stages.Count; i++)
        {
            stages[i].ReadyBackSource = stages[drawn.MinBy(other => Math.Abs(other - i))].ReadyBackSource;
        }

        static bool IsThere(string source) =>
            !source.StartsWith(ChapterStageInfo.PackagedPrefix) || Host.Current.Packaged.HasArt($"Textures/{source[1..]}");
    }

    private string SourceOf(string back) =>
        back.StartsWith(ChapterStageInfo.PackagedPrefix) || Uri.IsWellFormedUriString(back, UriKind.Absolute)
            ? back
            : UrlPath.Combine(UrlPath.Combine(GameDataUrlRoot, BackgroundsPath), back);
}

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
