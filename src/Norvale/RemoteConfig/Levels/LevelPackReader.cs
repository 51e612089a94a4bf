/*
 * Turns the text of a level pack into raw level texts and a set of words. ReadLevels cuts each
 * level out of the JSON without parsing it into objects, and ReadWords takes one word from each
 * line. The two packaged readers fetch their text from the program's own files and hand it to
 * these same methods, so downloaded and packaged packs follow the same rules.
 */
using System.Text;
using System.Text.Json;
using Kiln;

namespace Norvale.RemoteConfig;

/// <summary>Understands the two files of a level pack.</summary>
internal static class LevelPackReader
{
    /// <summary>The levels as they are written. Packs are long, so each level is understood only when it is played.</summary>
    public static IReadOnlyList<string> ReadLevels(string text)
    {
        // The reader counts positions in bytes, not characters, so levels must be cut from this
        // array and not from the string.
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        Utf8JsonReader reader = new(bytes);
        List<string> levels = [];
        reader.Read();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            bool areLevels = reader.ValueTextEquals("levels");
            reader.Read();
            if (!areLevels || reader.TokenType != JsonTokenType.StartArray)
            {
                // Skip passes over a whole object or array, and does nothing on a plain value, so
                // the next Read stands at the next property.
                reader.Skip();
                continue;
            }
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            {
                int begin = (int)reader.TokenStartIndex;
                reader.Skip();
                // Skip has moved to the level's last token, so BytesConsumed is the end of the
                // level. In {"levels":[{"a":1}]} the level begins at byte 11 and ends before 18,
                // which gives {"a":1}.
                levels.Add(Encoding.UTF8.GetString(bytes.AsSpan(begin..(int)reader.BytesConsumed)));
            }
        }
        return levels.Count > 0 ? levels : throw new JsonException("The pack has no levels.");
    }

    /// <summary>One word a line, in whatever case.</summary>
    public static HashSet<string> ReadWords(string text)
    {
        // The number of lines is the most words there can be, so the set need not grow while it
        // fills.
        HashSet<string> words = new(text.AsSpan().Count('\n') + 1);
        foreach (Range line in text.AsSpan().Split('\n'))
        {
            // Trim also takes the '\r' of Windows line ends, and blank lines are left out:
            // "Cat\r\n\r\nDOG" gives cat and dog.
            if (text.AsSpan(line).Trim() is { Length: > 0 } word)
            {
                words.Add(word.ToString().ToLowerInvariant());
            }
        }
        return words;
    }

    public static IReadOnlyList<string> ReadPackagedLevels(PackagedFiles files, string folder) =>
        ReadLevels(files.ReadText($"{folder}/levels") ?? throw new FileNotFoundException($"{folder} has no levels."));

    public static HashSet<string> ReadPackagedWords(PackagedFiles files, string folder) =>
        ReadWords(files.ReadText($"{folder}/words_list") ?? throw new FileNotFoundException($"{folder} has no list of words."));
}
