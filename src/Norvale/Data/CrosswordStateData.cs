using Newtonsoft.Json;

namespace Norvale.Data;

/// <summary>How far the player is with the level.</summary>
public sealed class CrosswordStateData
{
    [JsonConstructor]
    public CrosswordStateData()
    {
    }

    public CrosswordStateData(int levelId, IEnumerable<WordInfo> words, IEnumerable<string> alreadyFoundWords)
    {
        LevelId = levelId;
        Locale = LocalPrefsKeys.Locale;
        Words = [.. words.Select(static word => new CrosswordWordState(word))];
        AlreadyFoundWords = [.. alreadyFoundWords];
    }

    public int LevelId { get; set; }

    public string Locale { get; set; } = "";

    /// <summary>In the order of the level.</summary>
    public List<CrosswordWordState> Words { get; set; } = [];

    /// <summary>Bonus words too, in the order in which they were found.</summary>
    public List<string> AlreadyFoundWords { get; set; } = [];
}
