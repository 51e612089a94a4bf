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
        Save(Id, LocalPrefsKeys.Locale, rows, columns, words);
        return new LevelInfo(Id, LevelInfo.LevelType.Default);
    }

    /// <summary>Puts SOUTH, SHOT, SHOUT, OUT and HOST in the place of the packaged level, whatever that is by now.</summary>
    public static void MakeSouth(int level) => Save(level - 1, "en", 6, 6, ["south 0 2", "shot 1 0 h", "shout 1 0", "out 3 0 h", "host 4 2 h"]);

    private static void Save(int id, string locale, int rows, int columns, string[] words)
    {
        JObject level = new()
        {
            ["crossword"] = new JObject { ["width"] = rows, ["height"] = columns, ["list"] = new JArray(words.Select(Word)) },
        };
        LevelInfo.SetSavedLevelInfo(LevelInfo.LevelType.Default, locale, new SavedLevelInfo { LevelId = id, LevelInfo = level.ToString() });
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
