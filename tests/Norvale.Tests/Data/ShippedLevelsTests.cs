/*
 * Reads each language pack in the assets and looks for levels that would be unfair or broken to
 * play. The folder names from Packs serve as languages, and each theory runs once for each of
 * them. Since LevelInfo is given no language, a test must first create the configuration and set
 * the language, and only then ask for levels. The first theory collects problems from Check and
 * from its own tests of wheels and bonus words; the second compares levels with each other.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using QuenMark.Utils.KilnData;

namespace Norvale.Tests;

/// <summary>Every level that ships, read as the game reads it.</summary>
public sealed class ShippedLevelsTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>Builds of another branch can leave empty folders.</summary>
    public static TheoryData<string> Packs =>
        [.. Directory.EnumerateDirectories(Path.Combine(AppContext.BaseDirectory, "assets", "Levels"))
            .Where(static folder => Directory.EnumerateFiles(folder).Any())
            .Select(static folder => Path.GetFileName(folder))];

    [Theory]
    [MemberData(nameof(Packs))]
    public void EveryLevelOfTheChaptersIsAGoodCrossword(string language)
    {
        _game.Settings.LevelsSettings.CreateConfigs([language]);
        PlayerInventory.Instance.LocalPlayerData.Settings.SetLocalName(language);
        Assert.Equal(_game.Settings.ChaptersSettings.TotalLevelsCount, LevelInfo.TotalLevelsCount);
        HashSet<string> dictionary = [], wheels = [];
        // Fills the set handed to it. The letter masks are worked out once below, because each
        // level with bonus words goes through the whole dictionary.
        _game.Settings.LevelsSettings.Locales[language].ReloadDictionary(dictionary);
        (string Word, int Letters)[] words = [.. dictionary.Select(static word => (word, LettersOf(word)))];
        BonusWordsSettings bonus = _game.Settings.BonusWordsSettings;
        List<string> problems = [];
        for (int id = 0; id < LevelInfo.TotalLevelsCount; id++)
        {
            LevelInfo level = new(id, LevelInfo.LevelType.None);
            problems.AddRange(Check(level, dictionary).Select(problem => $"Level {id + 1}: {problem}"));
            // Sorted letters make the order on the wheel irrelevant: T, E, A and E, A, T both give
            // AET, and the second Add returns false.
            if (!wheels.Add(string.Concat(level.Characters.Order())))
            {
                problems.Add($"Level {id + 1}: the letters come twice.");
            }
            // BonusWordsStart counts levels from 1 and id from 0, hence the + 1: a start of 10 is
            // first checked at id 9.
            if (id + 1 >= bonus.BonusWordsStart && CountBonusWords(level, words) < bonus.MinimumWordsAmountTargetToGetReward)
            {
                problems.Add($"Level {id + 1}: too few bonus words.");
            }
        }
        // Problems are gathered and checked once, so a single run names all bad levels of a
        // language.
        Assert.Empty(problems);
    }

    [Theory]
    [MemberData(nameof(Packs))]
    public void HardLevelsAskForMoreWordsAndNoWordComesAgainAndAgain(string language)
    {
        _game.Settings.LevelsSettings.CreateConfigs([language]);
        PlayerInventory.Instance.LocalPlayerData.Settings.SetLocalName(language);
        string[][] levels = [.. Enumerable.Range(0, LevelInfo.TotalLevelsCount)
            .Select(static id => new LevelInfo(id, LevelInfo.LevelType.None).Words.Select(static word => word.Word).ToArray())];
        List<int> hard = _game.Settings.HardLevelMechanicsSettings.HardButtonSkinLocaleSettings.ForLanguage(language)!.ShowOnLevels;
        // A hard level must have more words than the average of the five before it: for number 20,
        // levels[19] against levels[14..19]. The numbers must be 6 or more, or the range would
        // start below 0 and throw.
        Assert.All(hard, number => Assert.True(
            levels[number - 1].Length > levels[(number - 6)..(number - 1)].Average(static words => words.Length), $"Level {number} is not hard."));
        Assert.All(levels.SelectMany(static words => words).CountBy(static word => word), static word => Assert.InRange(word.Value, 1, 50));
    }

    private static IEnumerable<string> Check(LevelInfo level, HashSet<string> dictionary)
    {
        // The letter at each place, filled by the loop below. The later checks read it, so they
        // must come after.
        Dictionary<(int, int), char> cells = [];
        foreach (WordInfo word in level.Words)
        {
            for (int i = 0; i < word.Word.Length; i++)
            {
                IntVector2 place = word.CharacterPosition(i);
                // The first letter at a place stays. A crossing word passes when it brings the
                // same letter and is reported when it brings another.
                if (!cells.TryAdd((place.x, place.y), word.Word[i]) && cells[(place.x, place.y)] != word.Word[i])
                {
                    yield return $"{word.Word} does not agree with what it crosses.";
                }
            }
        }
        // The count comes first because IsConnected needs at least one cell. IsConnected alone
        // would accept words that merely lie side by side, so HasSeparateWord is asked as well.
        if (level.Words.Count < 2 || level.HasSeparateWord() || !IsConnected(cells.Keys))
        {
            yield return "the words do not hang together.";
        }
        if (level.Characters.Length > 7)
        {
            yield return "the wheel is too full.";
        }
        // What can be read must be asked for, or the player searches for a word that is none.
        string[] asked = [.. level.Words.Select(static word => word.Word).Order()];
        // Both lists are sorted, so only the words and how often they occur matter. A word placed
        // twice would stand twice in both and pass, which is why repeats are looked for apart.
        if (!asked.SequenceEqual(Read(cells, level.Size).Order()) || asked.Distinct().Count() < asked.Length)
        {
            yield return "the letters show other words than those asked for.";
        }
        foreach (string unknown in asked.Where(word => !dictionary.Contains(word)))
        {
            yield return $"{unknown} is not in the dictionary.";
        }
    }

    private static bool IsConnected(ICollection<(int Row, int Column)> cells)
    {
        // A copy of the places not yet reached. Neighbours are queued unchecked, and Remove fails
        // for empty places and those already visited, so the loop ends. Whatever is left cannot be
        // reached from the first cell.
        HashSet<(int Row, int Column)> left = [.. cells];
        Queue<(int Row, int Column)> reached = new([cells.First()]);
        while (reached.TryDequeue(out (int Row, int Column) cell))
        {
            if (left.Remove(cell))
            {
                reached.Enqueue((cell.Row - 1, cell.Column));
                reached.Enqueue((cell.Row + 1, cell.Column));
                reached.Enqueue((cell.Row, cell.Column - 1));
                reached.Enqueue((cell.Row, cell.Column + 1));
            }
        }
        return left.Count == 0;
    }

    /// <summary>All letters side by side, across and down.</summary>
    private static IEnumerable<string> Read(Dictionary<(int, int), char> cells, IntVector2 size)
    {
        // Empty cells read as blanks, so a row like "CAT  A" splits into CAT and a lone A. Single
        // letters are dropped, as they belong to words in the other direction. Letters outside the
        // size are not read, and their word then fails the comparison in Check.
        IEnumerable<string> rows = Enumerable.Range(0, size.x).Select(row => Line(size.y, column => (row, column)));
        IEnumerable<string> columns = Enumerable.Range(0, size.y).Select(column => Line(size.x, row => (row, column)));
        return rows.Concat(columns).SelectMany(static line => line.Split(' ')).Where(static run => run.Length > 1);

        string Line(int length, Func<int, (int, int)> place) =>
            string.Concat(Enumerable.Range(0, length).Select(i => cells.GetValueOrDefault(place(i), ' ')));
    }

    private static int CountBonusWords(LevelInfo level, (string Word, int Letters)[] dictionary)
    {
        int wheel = LettersOf(string.Concat(level.Characters));
        // The masks only rule words out: a bit missing from the wheel means a missing letter, but
        // ä and d share bit 4, so IsSpelledBy has the last word. The words asked for are in the
        // count as well and are taken off.
        return dictionary.Count(word => (word.Letters & ~wheel) == 0 && IsSpelledBy(level.Characters, word.Word)) - level.Words.Count;
    }

    /// <summary>
    /// Each letter may be used as often as it is on the wheel: T, O, T does not spell TOOT, which
    /// needs two O.
    /// </summary>
    private static bool IsSpelledBy(char[] letters, string word) =>
        word.All(letter => word.Count(other => other == letter) <= letters.Count(other => other == letter));

    /// <summary>A bit for each letter, though some share one: enough to pass over most words quickly.</summary>
    private static int LettersOf(string word) => word.Aggregate(0, static (letters, letter) => letters | (1 << (letter & 31)));
}
