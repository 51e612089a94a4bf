/*
 * Builds a crossword greedily on a square grid. TryBuild resets the shared fields, puts the first
 * word in the middle and then alternates: FindBest drops dead places and picks the worthiest of
 * the rest, and Put writes that word, bars its rivals and lists the places that its new letters
 * open. No word is ever taken back, so a dead end gives null, though another call draws new random
 * numbers and may succeed. Calls share the fields and must not overlap.
 */
namespace Norvale.Content.Levels;

/// <summary>Joins words into crosswords: starts with the first one and adds, again and again, the word that fits best.</summary>
/// <param name="rows">The most that there is room for.</param>
/// <param name="columns">Likewise.</param>
public sealed class CrosswordBuilder(IReadOnlyList<Word> words, int rows, int columns, Random random)
{
    /// <summary>
    /// The first word starts at 16, so with at most 15 rows and columns all letters stay within 1
    /// to 30. That leaves an empty rim, and CountCrossings can look one cell past a word without a
    /// bounds check.
    /// </summary>
    private const int Side = 32;

    private readonly char[] _cells = new char[Side * Side];
    private readonly List<PlacedWord> _placed = [];
    private readonly List<Place> _places = [];
    private readonly bool[] _isBarred = new bool[words.Count];
    /// <summary>
    /// For each word, the indexes of those that share a stem with it. A word that has stems is its
    /// own rival, so placing it also keeps it from being used twice.
    /// </summary>
    private readonly int[][] _rivals = [.. words.Select(word =>
        Enumerable.Range(0, words.Count).Where(other => word.Stems.Any(words[other].Stems.Contains)).ToArray())];

    private int _top, _bottom, _left, _right;

    /// <summary>Null when the words do not fit together.</summary>
    /// <param name="wishes">How welcome each word is.</param>
    /// <param name="shortWords">The most words of three letters.</param>
    public Crossword? TryBuild(double[] wishes, int count, int shortWords)
    {
        Array.Clear(_cells);
        Array.Clear(_isBarred);
        _placed.Clear();
        _places.Clear();
        (_top, _left, _bottom, _right) = (Side / 2, Side / 2, Side / 2, Side / 2);
        // A first word longer than the rows must lie across. Its luck is 0 because it competes
        // with no other place.
        Put(new Place(0, Side / 2, Side / 2, random.Next(2) == 0 || words[0].Text.Length > rows, 0), ref shortWords);
        while (_placed.Count < count)
        {
            if (FindBest(wishes, shortWords) is not { } best)
            {
                return null;
            }
            Put(best, ref shortWords);
        }
        // Crossword makes its own shifted copies of the words, so the next call may clear _placed.
        return new Crossword(_placed);
    }

    private Place? FindBest(double[] wishes, int shortWords)
    {
        Place? best = null;
        double bestWorth = double.NegativeInfinity;
        // Runs backwards so that the last place, which fills the gap of a removed one, has already
        // been looked at.
        for (int i = _places.Count - 1; i >= 0; i--)
        {
            Place place = _places[i];
            string text = words[place.Word].Text;
            int lastRow = place.IsHorizontal ? place.Row : place.Row + text.Length - 1;
            int lastColumn = place.IsHorizontal ? place.Column + text.Length - 1 : place.Column;
            int height = Math.Max(_bottom, lastRow) - Math.Min(_top, place.Row) + 1;
            int width = Math.Max(_right, lastColumn) - Math.Min(_left, place.Column) + 1;
            if (_isBarred[place.Word] || height > rows || width > columns || (shortWords == 0 && text.Length == Lexicon.ShortestWord)
                || CountCrossings(place, text) is not (> 0 and var crossings))
            {
                // What does not fit now never will.
                _places[i] = _places[^1];
                _places.RemoveAt(_places.Count - 1);
                continue;
            }
            // "ten" going down from the t of "cat" turns a box of 1 by 3 into 3 by 3. The growth
            // of 6 costs 0.96 and the crossing earns 1.6, so the worth is the wish plus 0.64 plus
            // luck.
            int growth = height * width - (_bottom - _top + 1) * (_right - _left + 1);
            double worth = wishes[place.Word] + 1.6 * crossings - 0.16 * growth + place.Luck;
            if (worth > bestWorth)
            {
                (best, bestWorth) = (place, worth);
            }
        }
        return best;
    }

    /// <summary>0 when the word cannot lie there: it may touch others only where it shares a letter with them.</summary>
    private int CountCrossings(Place place, string text)
    {
        int step = place.IsHorizontal ? 1 : Side, aside = place.IsHorizontal ? Side : 1;
        int cell = place.Row * Side + place.Column, crossings = 0;
        bool hasJustCrossed = false;
        // A letter right before or after the word would make it part of a longer one.
        if (_cells[cell - step] != 0 || _cells[cell + step * text.Length] != 0)
        {
            return 0;
        }
        foreach (char letter in text)
        {
            bool crosses = _cells[cell] == letter;
            bool touches = _cells[cell] != 0 || _cells[cell - aside] != 0 || _cells[cell + aside] != 0;
            // Two crossings in a row would mean running along another word. At a single crossing
            // the neighbours at the sides belong to the crossed word, so they are allowed.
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

    private void Put(Place place, ref int shortWords)
    {
        PlacedWord word = new(words[place.Word].Text, place.Row, place.Column, place.IsHorizontal);
        shortWords -= word.Text.Length == Lexicon.ShortestWord ? 1 : 0;
        // Comes before AddPlaces, which then lists no places for barred words.
        foreach (int rival in _rivals[place.Word])
        {
            _isBarred[rival] = true;
        }
        for (int i = 0; i < word.Text.Length; i++)
        {
            int row = place.IsHorizontal ? place.Row : place.Row + i, column = place.IsHorizontal ? place.Column + i : place.Column;
            // A crossed cell is skipped, since its places in this direction were listed when it
            // was first filled.
            if (_cells[row * Side + column] == 0)
            {
                _cells[row * Side + column] = word.Text[i];
                AddPlaces(row, column, !place.IsHorizontal);
            }
        }
        _top = Math.Min(_top, word.Row);
        _left = Math.Min(_left, word.Column);
        _bottom = Math.Max(_bottom, word.LastRow);
        _right = Math.Max(_right, word.LastColumn);
        _placed.Add(word);
    }

    /// <summary>All words that can go through a letter.</summary>
    private void AddPlaces(int row, int column, bool isHorizontal)
    {
        char letter = _cells[row * Side + column];
        for (int word = 0; word < words.Count; word++)
        {
            string text = words[word].Text;
            // A word gets one place for each time it has the letter: "dad" down through a d in row
            // 16 may start in row 16 or 14. Places that reach too far are listed too, and FindBest
            // drops them by their size.
            for (int i = _isBarred[word] ? -1 : text.IndexOf(letter); i >= 0; i = text.IndexOf(letter, i + 1))
            {
                _places.Add(new Place(word, isHorizontal ? row : row - i, isHorizontal ? column - i : column, isHorizontal, 1.5 * random.NextDouble()));
            }
        }
    }

    private readonly record struct Place(int Word, int Row, int Column, bool IsHorizontal, double Luck);
}
