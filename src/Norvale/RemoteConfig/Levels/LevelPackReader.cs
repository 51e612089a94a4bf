using System.Text.Json;
using Kiln;

namespace Norvale.RemoteConfig;

/// <summary>Understands the two files of a level pack.</summary>
internal static class LevelPackReader
{
    /// <summary>The levels as they are written. Packs are long, so each level is understood only when it is played.</summary>
    public static JsonElement ReadLevels(string text)
    {
        JsonElement pack = JsonElement.Parse(text);
        return pack.ValueKind == JsonValueKind.Object && pack.TryGetProperty("levels", out JsonElement levels)
            && levels.ValueKind == JsonValueKind.Array && levels.GetArrayLength() > 0
            ? levels
            : throw new JsonException("The pack has no levels.");
    }

    /// <summary>One word a line, in whatever case.</summary>
    public static HashSet<string> ReadWords(string text)
    {
        HashSet<string> words = new(text.AsSpan().Count('\n') + 1);
        foreach (Range line in text.AsSpan().Split('\n'))
        {
            if (text.AsSpan(line).Trim() is { Length: > 0 } word)
            {
                words.Add(word.ToString().ToLowerInvariant());
            }
        }
        return words;
    }

    /// <summary>Another thread does it, so that no frame has to wait.</summary>
    public static Task<(JsonElement Levels, HashSet<string> Words)> ReadPackaged(PackagedFiles files, string folder) => Host.Current.Background.Run(() =>
    {
        string levels = files.ReadText($"{folder}/levels") ?? throw new FileNotFoundException($"{folder} has no levels.");
        string words = files.ReadText($"{folder}/words_list") ?? throw new FileNotFoundException($"{folder} has no list of words.");
        return (ReadLevels(levels), ReadWords(words));
    });
}
