using System.Text;

namespace Norvale.Content.Levels;

/// <summary>A word in its place. Rows count from the top, columns from the left.</summary>
public readonly record struct PlacedWord(string Text, int Row, int Column, bool IsHorizontal)
{
    public int LastRow => IsHorizontal ? Row : Row + Text.Length - 1;

    public int LastColumn => IsHorizontal ? Column + Text.Length - 1 : Column;
}

/// <summary>A finished crossword that begins at the first row and column.</summary>
public sealed class Crossword
{
    private readonly char[,] _letters;

    public Crossword(IReadOnlyList<PlacedWord> words)
    {
        int top = words.Min(static word => word.Row), left = words.Min(static word => word.Column);
        Words = [.. words
            .Select(word => word with { Row = word.Row - top, Column = word.Column - left })
            .OrderBy(static word => word.Row).ThenBy(static word => word.Column).ThenByDescending(static word => word.IsHorizontal)];
        Rows = Words.Max(static word => word.LastRow) + 1;
        Columns = Words.Max(static word => word.LastColumn) + 1;
        _letters = new char[Rows, Columns];
        foreach (PlacedWord word in Words)
        {
            for (int i = 0; i < word.Text.Length; i++)
            {
                ref char letter = ref _letters[word.Row + (word.IsHorizontal ? 0 : i), word.Column + (word.IsHorizontal ? i : 0)];
                Crossings += letter == 0 ? 0 : 1;
                letter = word.Text[i];
            }
        }
    }

    public IReadOnlyList<PlacedWord> Words { get; }

    public int Rows { get; }

    public int Columns { get; }

    public int Crossings { get; }

    public int Cells => Words.Sum(static word => word.Text.Length) - Crossings;

    /// <summary>How large a cell is on the game's board, which has room for 672 by 584 units and gaps of 6.</summary>
    public double CellSize => Math.Min(70, Math.Min((672 + 6) / (double)Columns, (584 + 6) / (double)Rows) - 6);

    public override string ToString()
    {
        StringBuilder text = new();
        for (int row = 0; row < Rows; row++)
        {
            for (int column = 0; column < Columns; column++)
            {
                text.Append(_letters[row, column] == 0 ? '.' : char.ToUpperInvariant(_letters[row, column])).Append(' ');
            }
            text.Append('\n');
        }
        return text.ToString();
    }
}
