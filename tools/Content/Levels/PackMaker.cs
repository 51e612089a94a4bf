namespace Norvale.Content.Levels;

/// <summary>A finished level.</summary>
public sealed record Level(LevelPlan Plan, Wheel Wheel, Crossword Crossword)
{
    /// <summary>Words that count when traced but stand in no cell.</summary>
    public int BonusWords => Wheel.AllWords - Crossword.Words.Count;
}

/// <summary>Chooses the letters and words of one level after the other, each unlike those before it.</summary>
public sealed class PackMaker(Language language, Lexicon lexicon)
{
    private const int Wheels = 8, Tries = 250;

    /// <summary>This many bonus words earn a reward, so each level has them. Some at least must be words that one knows.</summary>
    private const int BonusWords = 5, KnownBonusWords = 3;

    /// <summary>This many levels later a word is as good as new.</summary>
    private const double Memory = 30;

    private readonly List<Wheel> _unused = Wheel.FindAll(lexicon);
    private readonly List<Level> _levels = [];
    private readonly Dictionary<string, int> _lastUse = [];

    public List<Level> Make(int count)
    {
        for (int number = 1; number <= count; number++)
        {
            LevelPlan plan = PlanFor(number);
            Level? level = null;
            for (int words = plan.Words; level is null; words--)
            {
                level = TryMake(plan with { Words = words }, number);
            }
            _unused.Remove(level.Wheel);
            _levels.Add(level);
            foreach (PlacedWord word in level.Crossword.Words)
            {
                _lastUse[word.Text] = number;
            }
        }
        return _levels;
    }

    private LevelPlan PlanFor(int number) =>
        IsFirst(number)
            ? new LevelPlan(language.FirstKeys[number - 1].Length, FirstWheel(number).Words.Count)
            : LevelPlan.For(number, language.SkipsSmallWheels);

    private bool IsFirst(int number) => number <= language.FirstKeys.Length;

    private Wheel FirstWheel(int number)
    {
        string letters = new LetterBag(language.FirstKeys[number - 1]).Key;
        return _unused.Single(wheel => wheel.Letters.Key == letters);
    }

    private Level? TryMake(LevelPlan plan, int number) =>
        (IsFirst(number) ? [FirstWheel(number)] : _unused)
            .Where(wheel => wheel.Size == plan.Letters && wheel.Words.Count >= plan.Words)
            .Where(wheel => IsFirst(number)
                || (wheel.AllWords >= plan.Words + BonusWords && wheel.KnownWords >= plan.Words + KnownBonusWords))
            .OrderByDescending(wheel => Charm(wheel, plan))
            .Take(Wheels)
            .ToArray()
            .AsParallel().AsOrdered()
            .SelectMany((wheel, i) => Build(wheel, plan, new Random(number * 100 + i)))
            .MaxBy(Worth);

    /// <summary>How inviting the letters are: a word that everybody knows, plenty to find, and nothing like the last levels.</summary>
    private double Charm(Wheel wheel, LevelPlan plan)
    {
        double familiar = wheel.Words.Sum(word => lexicon.Familiarity[word] * Freshness(word));
        double alike = 0;
        for (int ago = 1; ago <= Math.Min(12, _levels.Count); ago++)
        {
            Wheel other = _levels[^ago].Wheel;
            int different = Math.Min(wheel.Size, other.Size) - wheel.Letters.SharedWith(other.Letters);
            alike += different switch { 0 => 3, 1 => 1.5, 2 => 0.4, _ => 0 } / ago;
        }
        return 2 * lexicon.Familiarity[wheel.Key] + Math.Min(1.5, familiar / plan.Words) - alike;
    }

    /// <summary>From 0 for a word of the last level to 1. Long words are remembered twice as long.</summary>
    private double Freshness(string word)
    {
        double memory = word.Length > 4 ? 2 * Memory : Memory;
        return _lastUse.TryGetValue(word, out int level) ? Math.Min(1, (_levels.Count + 1 - level) / memory) : 1;
    }

    private IEnumerable<Level> Build(Wheel wheel, LevelPlan plan, Random random)
    {
        CrosswordBuilder builder = new(rows: 8, columns: 9, random);
        Candidate[] words = [.. wheel.Words
            .OrderByDescending(word => word == wheel.Key)
            .Select(word => new Candidate(word, lexicon.EntryOf(word), 2 * lexicon.Familiarity[word] + 2 * Freshness(word) + (word.Length > 3 ? 1 : 0)))];
        return Enumerable.Range(0, Tries)
            .Select(_ => builder.TryBuild(words, plan.Words))
            .OfType<Crossword>()
            .Select(crossword => new Level(plan, wheel, crossword));
    }

    private double Worth(Level level)
    {
        Crossword crossword = level.Crossword;
        double words = crossword.Words.Average(word => lexicon.Familiarity[word.Text] + Freshness(word.Text));
        double joints = (crossword.Crossings - crossword.Words.Count + 1) / (double)crossword.Words.Count;
        double density = crossword.Cells / (double)(crossword.Rows * crossword.Columns);
        double shortWords = crossword.Words.Count(static word => word.Text.Length == 3) / (double)crossword.Words.Count;
        return 3 * words + 2 * joints + 2 * density + crossword.CellSize / 20
            - 0.4 * Math.Abs(crossword.Columns - crossword.Rows)
            - (level.Plan.Letters > 4 ? 4 * Math.Max(0, shortWords - 0.25) : 0)
            + (BeginsWithItsKey(crossword) ? 10 : 0)
            + Charm(level.Wheel, level.Plan);
    }

    /// <summary>In the first levels the word that everybody sees first lies on top, because the guide begins with it.</summary>
    private bool BeginsWithItsKey(Crossword crossword) =>
        _levels.Count < language.FirstKeys.Length
        && crossword.Words[0].IsHorizontal && crossword.Words[0].Text == language.FirstKeys[_levels.Count];
}
