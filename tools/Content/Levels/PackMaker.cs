namespace Norvale.Content.Levels;

/// <summary>A finished level.</summary>
/// <param name="Number">Counts from 1.</param>
public sealed record Level(int Number, Wheel Wheel, Crossword Crossword, IReadOnlyList<Word> Words)
{
    /// <summary>Words that count when traced but stand in no cell.</summary>
    public int BonusWords => Wheel.AllWords - Words.Count;
}

/// <summary>
/// Chooses the letters and words of one level after the other, each unlike those before it. Then it goes through them again and again:
/// now that it knows what comes later, it often finds something better.
/// </summary>
public sealed class PackMaker(Language language, Lexicon lexicon)
{
    private const int Rounds = 4, Wheels = 10, Tries = 15, Turns = 4;

    /// <summary>This many bonus words earn a reward, so each level has them. Some at least must be words that one knows.</summary>
    private const int BonusWords = 5, KnownBonusWords = 3;

    private readonly List<Wheel> _unused = Wheel.FindAll(lexicon);
    private readonly SortedDictionary<int, Level> _levels = [];
    private readonly WordUses _uses = new(lexicon);

    /// <summary>Takes over the levels that would still be allowed now.</summary>
    public void Keep(IReadOnlyList<Crossword> crosswords)
    {
        Dictionary<string, Wheel> wheels = _unused.ToDictionary(static wheel => wheel.Letters.Key);
        foreach ((int index, Crossword crossword) in crosswords.Index())
        {
            Word?[] words = [.. crossword.Words.Select(word => lexicon.Words.GetValueOrDefault(word.Text))];
            string letters = new LetterBag(crossword.Words.MaxBy(static word => word.Text.Length).Text).Key;
            if (!words.Contains(null) && wheels.TryGetValue(letters, out Wheel? wheel) && IsAllowed(new Level(index + 1, wheel, crossword, words!)))
            {
                Add(new Level(index + 1, wheel, crossword, words!));
            }
        }
    }

    /// <summary>Makes the levels that are missing.</summary>
    public IReadOnlyList<Level> Make(int count)
    {
        // The longest first: few letters are good for so many words.
        int[] missing = [.. Enumerable.Range(1, count)
            .Where(number => !_levels.ContainsKey(number))
            .OrderByDescending(IsFirst).ThenByDescending(number => PlanFor(number).Words)];
        for (int round = 0; round < Rounds; round++)
        {
            foreach (int number in missing)
            {
                Improve(number, round);
            }
        }
        return [.. _levels.Values];
    }

    private void Improve(int number, int round)
    {
        LevelPlan plan = PlanFor(number);
        _levels.TryGetValue(number, out Level? before);
        if (before is not null)
        {
            TakeOut(before);
        }
        double[] wishes = WishesFor(number);
        Level? level = before;
        for (int words = plan.Words; words == plan.Words || level is null; words--)
        {
            Level? other = TryMake(plan with { Words = words }, number, wishes, round);
            level = IsBetter(other, level, wishes) ? other : level;
        }
        Add(level);
    }

    private bool IsBetter(Level? level, Level? before, double[] wishes) =>
        level is not null && (before is null || level.Words.Count > before.Words.Count || Worth(level, wishes) > Worth(before, wishes));

    private void Add(Level level)
    {
        _unused.Remove(level.Wheel);
        _levels.Add(level.Number, level);
        _uses.Add(level);
    }

    private void TakeOut(Level level)
    {
        _levels.Remove(level.Number);
        _uses.Remove(level);
        _unused.Add(level.Wheel);
    }

    private LevelPlan PlanFor(int number) =>
        IsFirst(number)
            ? new LevelPlan(language.FirstKeys[number - 1].Length, FirstWheel(number).Words.Count)
            : LevelPlan.For(number, language);

    private bool IsAllowed(Level level) =>
        HasBonusWords(level.Wheel, level.Words.Count, level.Number)
        && level.Words.SelectMany(static word => word.Stems).CountBy(static stem => stem).All(static stem => stem.Value == 1)
        && (!IsFirst(level.Number) || (level.Wheel == FirstWheel(level.Number) && level.Words.Count == level.Wheel.Words.Count));

    private bool HasBonusWords(Wheel wheel, int words, int number) =>
        IsFirst(number) || (wheel.AllWords >= words + BonusWords && wheel.KnownWords >= words + KnownBonusWords);

    private bool IsFirst(int number) => number <= language.FirstKeys.Length;

    private Wheel FirstWheel(int number)
    {
        string letters = new LetterBag(language.FirstKeys[number - 1]).Key;
        return _unused.Concat(_levels.Values.Select(static level => level.Wheel)).Single(wheel => wheel.Letters.Key == letters);
    }

    private Level? TryMake(LevelPlan plan, int number, double[] wishes, int round) =>
        (IsFirst(number) ? [FirstWheel(number)] : _unused)
            .Where(wheel => wheel.Size == plan.Letters && wheel.CanFill(plan) && HasBonusWords(wheel, plan.Words, number))
            .OrderByDescending(wheel => Charm(wheel, plan.Words, number, wishes))
            .Take(Wheels)
            .ToArray()
            .AsParallel().AsOrdered()
            .Select((wheel, i) => Build(wheel, plan, number, wishes, new Random((number * 10 + round) * 100 + i)))
            .OfType<Level>()
            .MaxBy(level => Worth(level, wishes));

    /// <summary>How inviting the letters are: a word that everybody knows, plenty to find, and nothing like the levels around.</summary>
    private double Charm(Wheel wheel, int words, int number, double[] wishes)
    {
        double alike = 0;
        for (int other = number - 12; other <= number + 12; other++)
        {
            if (_levels.TryGetValue(other, out Level? level))
            {
                int different = Math.Min(wheel.Size, level.Wheel.Size) - wheel.Letters.SharedWith(level.Wheel.Letters);
                alike += different switch { 0 => 3, 1 => 1.5, 2 => 0.4, _ => 0 } / Math.Abs(other - number);
            }
        }
        Span<double> own = stackalloc double[wheel.Words.Count];
        for (int i = 0; i < own.Length; i++)
        {
            own[i] = wishes[wheel.Words[i].Id];
        }
        own.Sort();
        double best = 0;
        foreach (double wish in own[^Math.Min(words, own.Length)..])
        {
            best += wish / words;
        }
        return 2 * wheel.Key.Familiarity + best - alike;
    }

    /// <summary>How welcome each word is. Beginners get those that they would think of first.</summary>
    private double[] WishesFor(int number)
    {
        double familiar = 2 + Math.Max(0, 4 - number / 25.0);
        return [.. lexicon.Words.Values.Select(word =>
            familiar * word.Familiarity + 2 * _uses.FreshnessAt(number, word) + (word.Text.Length > Lexicon.ShortestWord ? 1 : 0))];
    }

    private Level? Build(Wheel wheel, LevelPlan plan, int number, double[] wishes, Random random)
    {
        CrosswordBuilder builder = new(wheel.Words, rows: 8, columns: 9, random);
        double[] ownWishes = [.. wheel.Words.Select(word => wishes[word.Id])];
        Level? best = null;
        double bestWorth = double.NegativeInfinity;
        for (int turn = 0; turn < Turns; turn++)
        {
            for (int i = 0; i < Tries; i++)
            {
                if (builder.TryBuild(ownWishes, plan.Words, plan.ShortWords) is { } crossword)
                {
                    Level level = new(number, wheel, crossword, [.. crossword.Words.Select(word => lexicon.Words[word.Text])]);
                    double worth = Worth(level, wishes);
                    (best, bestWorth) = worth > bestWorth ? (level, worth) : (best, bestWorth);
                }
            }
            if (best is null)
            {
                return null;
            }
            // The next turn looks for words that do not remind of the same levels.
            HashSet<int> similar = [.. _uses.SharedWith(best.Words).Where(other => other.Value * 3 > best.Words.Count).Select(static other => other.Key)];
            for (int i = 0; i < ownWishes.Length; i++)
            {
                ownWishes[i] -= 0.7 * _uses.Count(wheel.Words[i], similar);
            }
        }
        return best;
    }

    private double Worth(Level level, double[] wishes)
    {
        Crossword crossword = level.Crossword;
        double joints = (crossword.Crossings - crossword.Words.Count + 1) / (double)crossword.Words.Count;
        double density = crossword.Cells / (double)(crossword.Rows * crossword.Columns);
        return 1.5 * level.Words.Average(word => wishes[word.Id]) + 5 * joints + 5 * density + crossword.CellSize / 20
            - 0.4 * Math.Abs(crossword.Columns - crossword.Rows)
            - Likeness(level)
            + (BeginsWithItsKey(level) ? 10 : 0)
            + Charm(level.Wheel, level.Words.Count, level.Number, wishes);
    }

    /// <summary>How much the level reminds of others.</summary>
    private double Likeness(Level level)
    {
        double likeness = 0;
        foreach ((int number, int shared) in _uses.SharedWith(level.Words))
        {
            double share = shared / (double)(number > level.Number ? _levels[number].Words.Count : level.Words.Count);
            likeness += share >= 0.5 ? 1 + 4 * (share - 0.5) : share > 0.35 ? 0.1 : 0;
        }
        return likeness;
    }

    /// <summary>In the first levels the word that everybody sees first lies on top, because the guide begins with it.</summary>
    private bool BeginsWithItsKey(Level level) =>
        IsFirst(level.Number)
        && level.Crossword.Words[0].IsHorizontal && level.Crossword.Words[0].Text == language.FirstKeys[level.Number - 1];
}
