namespace Norvale.Content.Levels;

/// <param name="Entry">Only one word of each is taken.</param>
/// <param name="Wish">How welcome the word is.</param>
public readonly record struct Candidate(string Text, string Entry, double Wish);

/// <summary>Joins words into one crossword: starts with one and adds, again and again, the word that fits best.</summary>
/// <param name="rows">The most that there is room for.</param>
/// <param name="columns">Likewise.</param>
public sealed class CrosswordBuilder(int rows, int columns, Random random)
{
    private const int Side = 32;

    private readonly char[] _cells = new char[Side * Side];
    private readonly List<PlacedWord> _placed = [];
    private readonly HashSet<string> _entries = [];
    private int _top, _bottom, _left, _right;
    private PlacedWord? _best;
    private string _bestEntry = "";
    private double _bestWorth;

    /// <summary>Null when the words do not fit together.</summary>
    /// <param name="words">The first one is always taken, the others as they fit.</param>
    public Crossword? TryBuild(IReadOnlyList<Candidate> words, int count)
    {
        Array.Clear(_cells);
        _placed.Clear();
        _entries.Clear();
        (_top, _left, _bottom, _right) = (Side / 2, Side / 2, Side / 2, Side / 2);
        Put(new PlacedWord(words[0].Text, Side / 2, Side / 2, random.Next(2) == 0 || words[0].Text.Length > rows), words[0].Entry);
        while (_placed.Count < count)
        {
            (_best, _bestWorth) = (null, double.NegativeInfinity);
            foreach (Candidate word in words.Where(word => !_entries.Contains(word.Entry)))
            {
                FindBest(word);
            }
            if (_best is not { } best)
            {
                return null;
            }
            Put(best, _bestEntry);
        }
        return new Crossword(_placed);
    }

    private void FindBest(Candidate word)
    {
        string text = word.Text;
        for (int row = _top; row <= _bottom; row++)
        {
            for (int column = _left; column <= _right; column++)
            {
                char letter = _cells[row * Side + column];
                for (int i = letter == 0 ? -1 : text.IndexOf(letter); i >= 0; i = text.IndexOf(letter, i + 1))
                {
                    Weigh(new PlacedWord(text, row, column - i, true), word);
                    Weigh(new PlacedWord(text, row - i, column, false), word);
                }
            }
        }
    }

    private void Weigh(PlacedWord place, Candidate word)
    {
        int height = Math.Max(_bottom, place.LastRow) - Math.Min(_top, place.Row) + 1;
        int width = Math.Max(_right, place.LastColumn) - Math.Min(_left, place.Column) + 1;
        if (height > rows || width > columns || CountCrossings(place) is not (> 0 and var crossings))
        {
            return;
        }
        int growth = height * width - (_bottom - _top + 1) * (_right - _left + 1);
        double worth = word.Wish + 1.2 * crossings - 0.12 * growth + 1.5 * random.NextDouble();
        if (worth > _bestWorth)
        {
            (_best, _bestEntry, _bestWorth) = (place, word.Entry, worth);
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

    private void Put(PlacedWord place, string entry)
    {
        int step = place.IsHorizontal ? 1 : Side;
        for (int i = 0; i < place.Text.Length; i++)
        {
            _cells[place.Row * Side + place.Column + i * step] = place.Text[i];
        }
        _top = Math.Min(_top, place.Row);
        _left = Math.Min(_left, place.Column);
        _bottom = Math.Max(_bottom, place.LastRow);
        _right = Math.Max(_right, place.LastColumn);
        _placed.Add(place);
        _entries.Add(entry);
    }
}
