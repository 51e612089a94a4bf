using System.Text;
using System.Text.Json.Nodes;

namespace Norvale.Content.Levels;

/// <summary>Reads and writes a pack in the form that the game reads: one level a line.</summary>
public static class PackFile
{
    public const string Dictionary = "words_list.txt";

    private const string Levels = "levels.json";

    /// <summary>None when there is no pack yet.</summary>
    public static IReadOnlyList<Crossword> Read(string folder)
    {
        string path = Path.Combine(folder, Levels);
        return File.Exists(path) ? [.. JsonNode.Parse(File.ReadAllText(path))!["levels"]!.AsArray().Select(Crossword)] : [];
    }

    public static void Write(string folder, IEnumerable<Crossword> levels, IEnumerable<string> dictionary)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, Levels), $"{{\"levels\":[\n{string.Join(",\n", levels.Select(Text))}\n]}}\n");
        File.WriteAllText(Path.Combine(folder, Dictionary), string.Join('\n', dictionary) + "\n");
    }

    /// <summary>The game calls the number of rows the width, and a place begins with its row.</summary>
    private static string Text(Crossword level, int index)
    {
        StringBuilder text = new(index == 0 ? "{\"alphabetTutorial\":true," : "{");
        text.Append($"\"crossword\":{{\"width\":{level.Rows},\"height\":{level.Columns},\"list\":[");
        text.AppendJoin(',', level.Words.Select(static word =>
            $"{{\"p\":[{word.Row},{word.Column}],\"w\":\"{word.Text}\"{(word.IsHorizontal ? ",\"h\":true" : "")}}}"));
        return text.Append("]}}").ToString();
    }

    private static Crossword Crossword(JsonNode? level) =>
        new([.. level!["crossword"]!["list"]!.AsArray().Select(static word =>
            new PlacedWord((string)word!["w"]!, (int)word["p"]![0]!, (int)word["p"]![1]!, word["h"] is not null))]);
}
