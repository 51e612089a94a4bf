using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using QuenMark.Utils;
using QuenMark.Utils.KilnData;

namespace Norvale.Data;

/// <summary>One crossword of the current language's pack with the letters of its wheel. If it cannot be read, it has no words.</summary>
public sealed partial class LevelInfo
{
    public const string LevelSourceDefaultResourceValue = "default";

    /// <summary>More in a row, and the whole pack is damaged.</summary>
    private const int MostUnreadableLevels = 20;

    public LevelInfo(int levelId, LevelType levelType)
    {
        (LevelId, Type) = (levelId, levelType);
        try
        {
            if (!TryLoadSaved())
            {
                LoadFromPack();
            }
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write($"Error loading level {LevelId}. Locale: {LocalPrefsKeys.Locale}. Exception: {failure}", LogKind.Error);
        }
    }

    public enum LevelType
    {
        /// <summary>Only looked at: nothing about it is remembered.</summary>
        None = 0,

        /// <summary>The level that the player is at.</summary>
        Default = 1,
    }

    public LevelType Type { get; }

    public int LevelId { get; }

    /// <summary>The pack's own name for it, if it has one.</summary>
    public string? Id { get; private set; }

    /// <summary>The name under which analytics knows the level, whatever place it has in the pack.</summary>
    public string CorrectId => string.IsNullOrEmpty(Id) ? $"{AnalyticsDataProvider.language}_base_0.{LevelId}" : Id;

    /// <summary>Rows and columns: x counts rows.</summary>
    public IntVector2 Size { get; private set; } = new();

    /// <summary>What the wheel shows: each letter as often as the word that needs it most.</summary>
    public char[] Characters { get; private set; } = [];

    public List<WordInfo> Words { get; private set; } = [];

    public string TutorialMessage { get; private set; } = "";

    public bool IsAlphabetTutorialLevel { get; private set; }

    /// <summary>The player has played all levels, so this one comes again.</summary>
    public bool IsRepeatLevel { get; private set; }

    /// <summary><c>default</c> for the pack that ships with the game, else the address of the other one.</summary>
    public string LevelSource { get; private set; } = LevelSourceDefaultResourceValue;

    public static SavedLevelInfo? GetSavedLevelInfo(LevelType type, string locale) =>
        DataServices.Local.GetObject<SavedLevelInfo>(LocalPrefsKeys.SavedLevelInfo(type, locale));

    public static void SetSavedLevelInfo(LevelType type, string locale, SavedLevelInfo record) =>
        DataServices.Local.SetObject(LocalPrefsKeys.SavedLevelInfo(type, locale), record);

    /// <summary>1 for each cell that holds a letter.</summary>
    public int[,] GetMap(IntVector2 size)
    {
        int[,] map = new int[size.x, size.y];
        foreach (WordInfo word in Words)
        {
            for (int i = 0; i < word.Word.Length; i++)
            {
                IntVector2 place = word.CharacterPosition(i);
                map[place.x, place.y] = 1;
            }
        }
        return map;
    }

    /// <summary>Some word crosses no other one, so no letter of it can come by itself.</summary>
    public bool HasSeparateWord()
    {
        int[,] map = GetMap(Size);
        return Enumerable.Range(0, Size.x).Any(row => HasFreeRun(Size.y, column => Has(row, column), column => Has(row - 1, column) || Has(row + 1, column)))
            || Enumerable.Range(0, Size.y).Any(column => HasFreeRun(Size.x, row => Has(row, column), row => Has(row, column - 1) || Has(row, column + 1)));

        bool Has(int row, int column) => row >= 0 && row < Size.x && column >= 0 && column < Size.y && map[row, column] == 1;
    }

    /// <summary>Some letters in a row have no neighbour at their sides.</summary>
    private static bool HasFreeRun(int length, Func<int, bool> isLetter, Func<int, bool> hasNeighbor)
    {
        bool isRun = false, isFree = true;
        for (int i = 0; i < length; i++)
        {
            if (isLetter(i))
            {
                isRun = true;
                isFree &= !hasNeighbor(i);
            }
            else if (isRun && isFree)
            {
                return true;
            }
            else
            {
                (isRun, isFree) = (false, true);
            }
        }
        return isRun && isFree;
    }

    /// <summary>A level begun before looks the same again, even if the pack has changed.</summary>
    private bool TryLoadSaved()
    {
        if (GetSavedLevelInfo(Type, LocalPrefsKeys.Locale) is not { } saved || saved.LevelId != LevelId)
        {
            return false;
        }
        try
        {
            ParseLevelJsonNode(JToken.Parse(saved.LevelInfo), saved.LevelSource ?? LevelSourceDefaultResourceValue);
            return true;
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
            return false;
        }
    }

    private void LoadFromPack()
    {
        LevelPack pack = CurrentPack;
        string level = pack.IsBuiltIn ? LoadBuiltIn(pack.Levels) : LoadDownloaded(pack);
        if (Type != LevelType.None)
        {
            SetSavedLevelInfo(Type, pack.Locale, new SavedLevelInfo { LevelId = LevelId, LevelInfo = level, LevelSource = LevelSource });
        }
    }

    /// <summary>A level that cannot be read is replaced by the next one that can: the journey goes on.</summary>
    private string LoadBuiltIn(IReadOnlyList<string> levels)
    {
        int first = Choose(levels), count = levels.Count;
        for (int i = 0; ; i++)
        {
            try
            {
                return Parse(levels[(first + i) % count], LevelSourceDefaultResourceValue);
            }
            catch (Exception failure) when (i < Math.Min(count - 1, MostUnreadableLevels))
            {
                Host.Current.Log.Write(failure);
            }
        }
    }

    /// <summary>A level that cannot be read is replaced by the one that ships with the game.</summary>
    private string LoadDownloaded(LevelPack pack)
    {
        string url = pack.Settings.LastLoadedLevelsUrl;
        int index = Choose(pack.Levels);
        try
        {
            return Parse(pack.Levels[index], url);
        }
        catch (Exception failure)
        {
            Host.Current.Log.WriteOnce($"{pack.Settings.Key}: Level {index + 1} of the pack {url} cannot be read. {failure.Message}", LogKind.Error);
            AnalyticsHelper.GameScreen.TrackLevelsConfigLevelParseError(pack.Locale, LevelId, url);
            return LoadBuiltIn(pack.Settings.GetLevels(fromResource: true));
        }
    }

    /// <summary>Beyond the last level the second half of them comes again and again.</summary>
    private int Choose(IReadOnlyList<string> levels)
    {
        int available = Math.Min(levels.Count, GameSettings.Instance.ChaptersSettings.TotalLevelsCount);
        int half = available / 2;
        IsRepeatLevel = LevelId >= available;
        return !IsRepeatLevel ? LevelId : half == 0 ? 0 : half + LevelId % half;
    }

    private string Parse(string level, string source)
    {
        ParseLevelJsonNode(JToken.Parse(level), source);
        return level;
    }

    private void ParseLevelJsonNode(JToken node, string source)
    {
        JToken? crossword = node["crossword"];
        IntVector2 size = new((int?)crossword?["width"] ?? 0, (int?)crossword?["height"] ?? 0);
        List<WordInfo> words = [.. (crossword?["list"] ?? new JArray()).Select(static word => new WordInfo(word))];
        if (words.Count == 0 || words.Exists(static word => word.Word.Length == 0))
        {
            throw new FormatException("The level lacks words.");
        }
        HashSet<string> texts = [];
        if (words.Find(word => !texts.Add(word.Word)) is { } second)
        {
            throw new FormatException($"{second.Word} stands there twice, and could be traced only once.");
        }
        if (size.x > ConfigRules.MostRows || size.y > ConfigRules.MostRows)
        {
            throw new FormatException($"A grid of {size.x} rows and {size.y} columns is too large.");
        }
        if (words.Find(word => !word.LiesWithin(size)) is { } outside)
        {
            throw new FormatException($"{outside.Word} leaves the grid of {size.x} rows and {size.y} columns.");
        }
        (Size, Words, LevelSource) = (size, words, source);
        Id = (string?)node["id"];
        TutorialMessage = (string?)node["tutorialMessage"] ?? "";
        IsAlphabetTutorialLevel = (bool?)node["alphabetTutorial"] ?? false;
        Characters = [.. GetWheelLetters().Shuffle(Host.Current.Random)];
    }

    private List<char> GetWheelLetters()
    {
        List<char> letters = [];
        foreach (WordInfo word in Words)
        {
            List<char> pool = [.. letters];
            letters.AddRange(word.Word.Where(letter => !pool.Remove(letter)).ToArray());
        }
        return letters;
    }
}
