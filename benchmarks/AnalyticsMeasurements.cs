/*
 * Times what one traced word costs the analytics controller, and then what building a dictionary
 * of comparable entries costs, so that the second figure shows the lower limit of the first. Run
 * chooses the language, sets up the controller and saves a level before it creates the crossword,
 * whose LevelInfo asks for the same id and type. The nested Crossword answers with constants,
 * which keeps the work of a real board out of the figure.
 */
using Kiln;
using Norvale.Data;
using Norvale.Screens;
using Norvale.Services.Analytics;

namespace Norvale.Benchmarks;

public sealed class AnalyticsMeasurements : Measurement
{
    /// <summary>
    /// Contains "late", the word that Run reports as correct, so the two have to change together.
    /// </summary>
    private const string Level = """
        {"crossword":{"width":4,"height":5,"list":[{"w":"late","p":[0,0]},{"w":"real","p":[1,1],"h":true}]}}
        """;

    public override string Name => "analytics";

    public override void Run()
    {
        using HeadlessHost host = new();
        PlayerInventory.Instance.LocalPlayerData.Settings.SetLocalName("en");
        AnalyticsController analytics = new();
        host.StepUntil(analytics.Setup());
        LevelInfo.SetSavedLevelInfo(LevelInfo.LevelType.Default, "en", new SavedLevelInfo { LevelId = 3, LevelInfo = Level });
        Crossword crossword = new(new LevelInfo(3, LevelInfo.LevelType.Default));
        // Read before the timing starts, so that the bare figure has no share of the work behind
        // this property.
        string uniqueId = crossword.LevelInfo.CorrectId;
        GameLevelData.Current.CrosswordState = new string(' ', 2000);

        Stopwatches.Time("the events of one traced word", () =>
        {
            analytics.SetBonusWordsCount(3);
            analytics.TrackSelectWord(crossword, "late", SelectWordResult.Correct);
        }, 100_000);
        // Declared outside the lambda and kept alive at the end, so that the dictionary counts as
        // used and building it can't be optimised away. The capacity of 9 holds the eight entries
        // without growing.
        Dictionary<string, object?>? map = null;
        Stopwatches.Time("a map with the same entries", () => map = new(9)
        {
            ["word"] = "late",
            ["user_level"] = "3",
            ["unique_level_id"] = uniqueId,
            ["type"] = "correct",
            ["language"] = "en",
            ["seconds_after_last_finding"] = 5,
            ["found_order"] = 1,
            ["open_letters"] = true,
        }, 100_000);
        GC.KeepAlive(map);
    }

    private sealed class Crossword(LevelInfo levelInfo) : IPlayedCrossword
    {
        public LevelInfo LevelInfo { get; } = levelInfo;

        public IReadOnlyList<BaseCrosswordMechanics> Mechanics => [];

        public bool LevelHasSeparatedWord => false;

        public int GetGuessedWordsCount() => 1;

        public int GetUnguessedWordsCount() => 1;

        public int GetGuessedBonusWordsCount() => 0;

        public int GetMechanicsCellsCount(CrosswordMechanics mechanics) => 0;

        public bool HasHintedLetters(string word) => false;
    }
}
