/*
 * Turns finished levels and counted packs into plain text on a writer that the caller passes in.
 * WriteFigures sets the packs side by side, a row for each figure, and asks PackFigures for the
 * numbers as the row is written. WriteLevels draws each crossword and leaves the line of words
 * below it to WriteWords, which also serves alone as a shorter list.
 */
using System.Globalization;

namespace Norvale.Content.Levels;

/// <summary>Shows packs as text, for a critical look.</summary>
public static class PackReport
{
    /// <summary>A column for each pack.</summary>
    public static void WriteFigures(IReadOnlyDictionary<string, PackFigures> packs, TextWriter output)
    {
        output.WriteLine(new string(' ', 50) + string.Concat(packs.Keys.Select(static code => $"{code,7}")));
        Write("levels with half their words from one earlier", static pack => pack.Repeats);
        Write("words asked for again within ten levels", static pack => pack.SoonAgain);
        Write("levels with two forms of one word", static pack => pack.Forms);
        // The shortest pack sets the end, as each row needs a number from every pack. The ranges
        // are whole hundreds: 1000 levels give ten rows, the last from 901 to 1000.
        for (int first = 0; first < packs.Values.Min(static pack => pack.Levels); first += 100)
        {
            Write($"words a level, {first + 1} to {first + 100}", pack => pack.WordsOf(first..(first + 100)));
        }
        Write("hard levels: more words than the other nine", static pack => pack.HardWords);
        Write("words of three letters, %", static pack => 100 * pack.ShareOfShortWords(..));
        Write("the same in the last hundred levels", static pack => 100 * pack.ShareOfShortWords(^100..));
        Write("words in more than 30 crosswords", static pack => pack.Frequency.Count(static word => word.Count > 30));
        Write("different words", static pack => pack.Frequency.Count);
        foreach ((string code, PackFigures pack) in packs)
        {
            output.WriteLine($"most frequent, {code}: {string.Join(' ', pack.Frequency.Take(15).Select(static word => $"{word.Text} {word.Count}"))}");
        }

        // The widths 50 and 7 match the heading, so change them together. A whole number shows no
        // decimals: 12.34 becomes 12.3, but 10 stays 10.
        void Write(string name, Func<PackFigures, double> figure) =>
            output.WriteLine($"{name,-50}" + string.Concat(packs.Values.Select(pack => string.Format(CultureInfo.InvariantCulture, "{0,7:0.#}", figure(pack)))));
    }

    public static void WriteLevels(IEnumerable<Level> levels, TextWriter output)
    {
        foreach (Level level in levels)
        {
            output.WriteLine($"\n{level.Wheel.Letters.Key.ToUpperInvariant()}  {level.BonusWords} bonus words");
            output.Write(level.Crossword);
            WriteWords([level], output);
        }
    }

    public static void WriteWords(IEnumerable<Level> levels, TextWriter output)
    {
        foreach (Level level in levels)
        {
            // The sort is stable, so words of equal length keep their order from the level.
            output.WriteLine($"#{level.Number}  {string.Join(' ', level.Words.Select(static word => word.Text).OrderByDescending(static word => word.Length))}");
        }
    }
}
