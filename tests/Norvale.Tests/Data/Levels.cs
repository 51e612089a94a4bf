using Newtonsoft.Json.Linq;
using Norvale.Data;

namespace Norvale.Tests;

/// <summary>Levels that a test writes itself. The game takes them for one that the player has begun.</summary>
internal static class Levels
{
    public const int Id = 3;

    /// <param name="words">Each like <c>eat 2 0 h</c>: the word, its row, its column, an h when it lies across, a c when its cells carry coins.</param>
    public static LevelInfo Make(int rows, int columns, params string[] words)
    {
        JObject level = new()
        {
            ["crossword"] = new JObject { ["width"] = rows, ["height"] = columns, ["list"] = new JArray(words.Select(Word)) },
        };
        LevelInfo.SetSavedLevelInfo(
            LevelInfo.LevelType.Default, LocalPrefsKeys.Locale, new SavedLevelInfo { LevelId = Id, LevelInfo = level.ToString() });
        return new LevelInfo(Id, LevelInfo.LevelType.Default);
    }

    private static JObject Word(string description)
    {
        string[] parts = description.Trim().Split(' ');
        return new JObject
        {
            ["w"] = $" {parts[0]} ",
            ["p"] = new JArray(int.Parse(parts[1]), int.Parse(parts[2])),
            ["h"] = parts.Contains("h"),
            ["isCoinWord"] = parts.Contains("c"),
        };
    }
}
