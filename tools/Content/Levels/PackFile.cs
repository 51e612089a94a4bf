using System.Text;

namespace Norvale.Content.Levels;

/// <summary>Writes a pack in the form that the game reads: one level a line.</summary>
public static class PackFile
{
    public const string Dictionary = "words_list.txt";

    public static void Write(string folder, IEnumerable<Level> levels, IEnumerable<string> dictionary)
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "levels.json"), $"{{\"levels\":[\n{string.Join(",\n", levels.Select(Text))}\n]}}\n");
        File.WriteAllText(Path.Combine(folder, Dictionary), string.Join('\n', dictionary) + "\n");
    }

    /// <summary>The game calls the number of rows the width, and a place begins with its row.</summary>
    private static string Text(Level level, int index)
    {
        StringBuilder text = new(index == 0 ? "{\"alphabetTutorial\":true," : "{");
        text.Append($"\"crossword\":{{\"width\":{level.Crossword.Rows},\"height\":{level.Crossword.Columns},\"list\":[");
        text.AppendJoin(',', level.Crossword.Words.Select(static word =>
            $"{{\"p\":[{word.Row},{word.Column}],\"w\":\"{word.Text}\"{(word.IsHorizontal ? ",\"h\":true" : "")}}}"));
        return text.Append("]}}").ToString();
    }
}
