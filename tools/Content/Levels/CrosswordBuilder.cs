namespace Norvale.Content.Levels;

/// <summary>Joins words into one crossword: starts with one and adds, again and again, the word that fits best.</summary>
public sealed class CrosswordBuilder(Random random)
{
    private const int Side = 32;

    private readonly char[] _cells = new char[Side * Side];
    private readonly List<PlacedWord> _placed = [];
    private int _top, _bottom, _left, _right;

    /// <summary>Null when the words do not fit together within the room.</summary>
    /// <param name="words">The first one is always taken, the others as they fit.</param>
    /// <param name="wishes">How welcome each word is.</param>
    public IReadOnlyList<PlacedWord>? TryBuild(IReadOnlyList<string> words, IReadOnlyList<double> wishes, int count, int rows, int columns)
    {
        Array.Clear(_cells);
        _placed.Clear();
        (_top, _left, _bottom, _right) = (Side / 2, Side / 2, Side / 2, Side / 2);
        Put(new PlacedWord(words[0], Side / 2, Side / 2, random.Next(2) == 0 || words[0].Length > rows));
        List<int> left = [.. Enumerable.Range(1, words.Count - 1)];
        while (_placed.Count < count)
        {
            (double Worth, int Word, PlacedWord Place) best = (double.NegativeInfinity, -1, default);
            foreach (int word in left)
            {
                FindBest(words[word], word, wishes[word], rows, columns, ref best);
            }
            if (best.Word < 0)
            {
                return null;
            }
            Put(best.Place);
            left.Remove(best.Word);
        }
        return _placed;
    }

    private void FindBest(string text, int word, double wish, int rows, int columns, ref (double Worth, int Word, PlacedWord Place) best)
    {
        for (int row = _top; row <= _bottom; row++)
        {
            for (int column = _left; column <= _right; column++)
            {
                char letter = _cells[row * Side + column];
                for (int i = letter == 0 ? -1 : text.IndexOf(letter); i >= 0; i = text.IndexOf(letter, i + 1))
                {
                    Weigh(new PlacedWord(text, row, column - i, true), word, wish, rows, columns, ref best);
                    Weigh(new PlacedWord(text, row - i, column, false), word, wish, rows, columns, ref best);
                }
            }
        }
    }

    private void Weigh(PlacedWord place, int word, double wish, int rows, int columns, ref (double Worth, int Word, PlacedWord Place) best)
    {
        int lastRow = place.Row + (place.IsHorizontal ? 0 : place.Text.Length - 1), lastColumn = place.Column + (place.IsHorizontal ? place.Text.Length - 1 : 0);
        int height = Math.Max(_bottom, lastRow) - Math.Min(_top, place.Row) + 1, width = Math.Max(_right, lastColumn) - Math.Min(_left, place.Column) + 1;
        if (height > rows || width > columns)
        {
            return;
        }
        int crossings = CountCrossings(place);
        if (crossings > 0)
        {
            int growth = height * width - (_bottom - _top + 1) * (_right - _left + 1);
            double worth = wish + 1.2 * crossings - 0.12 * growth + 1.5 * random.NextDouble();
            if (worth > best.Worth)
            {
                best = (worth, word, place);
            }
        }
    }

    /// <summary>0 when the word cannot lie there: it may touch others only where it shares a letter with them.</summary>
    private int CountCrossings(PlacedWord place)
    {
        int step = place.IsHorizontal ? 1 : Side, aside = place.IsHorizontal ? Side : 1;
        int cell = place.Row * Side + place.Column, crossings = 0;
        bool hasJustCrossed = false;
        if (_cells[cell - step] != 0 || _cells[cell + step * place.Text.Length] != 0)
        {
            return 0;
        }
        foreach (char letter in place.Text)
        {
            bool crosses = _cells[cell] == letter;
            bool touches = _cells[cell] != 0 || _cells[cell - aside] != 0 || _cells[cell + aside] != 0;
            if (crosses ? hasJustCrossed : touches)
            {
                return 0;
            }
            crossings += crosses ? 1 : 0;
            hasJustCrossed = crosses;
            cell += step;
        }
        return crossings;
    }

    private void Put(PlacedWord place)
    {
        int step = place.IsHorizontal ? 1 : Side;
        for (int i = 0; i < place.Text.Length; i++)
        {
            _cells[place.Row * Side + place.Column + i * step] = place.Text[i];
        }
        _top = Math.Min(_top, place.Row);
        _left = Math.Min(_left, place.Column);
        _bottom = Math.Max(_bottom, place.Row + (place.IsHorizontal ? 0 : place.Text.Length - 1));
        _right = Math.Max(_right, place.Column + (place.IsHorizontal ? place.Text.Length - 1 : 0));
        _placed.Add(place);
    }
}
