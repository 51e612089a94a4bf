using Newtonsoft.Json;

namespace Norvale.Data;

/// <summary>How far the player is with the level.</summary>
[JsonObject(ItemRequired = Required.DisallowNull)]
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

    /// <summary>Null for no state, and for a damaged one: the level then starts over.</summary>
    public static CrosswordStateData? Parse(string text)
    {
        try
        {
            CrosswordStateData? state = JsonConvert.DeserializeObject<CrosswordStateData>(text);
            return state is null || !state.Words.Contains(null!) && !state.AlreadyFoundWords.Contains(null!)
                ? state
                : throw new JsonSerializationException("The saved level lacks a word.");
        }
        catch (JsonException failure)
        {
            Kiln.Host.Current.Log.Write(failure);
            return null;
        }
    }

    public int LevelId { get; set; }

    public string Locale { get; set; } = "";

    /// <summary>In the order of the level.</summary>
    public List<CrosswordWordState> Words { get; set; } = [];

    /// <summary>Bonus words too, in the order in which they were found.</summary>
    public List<string> AlreadyFoundWords { get; set; } = [];
}
