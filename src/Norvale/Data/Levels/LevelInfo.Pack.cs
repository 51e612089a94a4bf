using Kiln;
using Norvale.RemoteConfig;

namespace Norvale.Data;

/// <summary>The levels and words of the player's language, read once.</summary>
public sealed partial class LevelInfo
{
    private static readonly HostLocal<LevelPack> Pack = new(static () => LevelPack.None);

    /// <summary>How many levels the language has.</summary>
    public static int TotalLevelsCount => CurrentPack.Levels.Count;

    private static LevelPack CurrentPack
    {
        get
        {
            if (Pack.Value.Locale != LocalPrefsKeys.Locale)
            {
                CacheData();
            }
            return Pack.Value;
        }
    }

    /// <summary>Reads the pack again: the language or its files have changed.</summary>
    public static void CacheData()
    {
        string locale = LocalPrefsKeys.Locale;
        LocaleLevelsSettings settings = GameSettings.Instance.LevelsSettings.Locales[locale];
        HashSet<string> dictionary = [];
        settings.ReloadDictionary(dictionary);
        IReadOnlyList<string> levels = settings.GetLevels(out bool takenFromResources, fromResource: false);
        Pack.Value = new LevelPack(locale, settings, levels, takenFromResources, dictionary);
    }

    /// <summary>Whether a word counts as a bonus word. It must be in lower case.</summary>
    public static bool IsWordInDictionary(string word) => CurrentPack.Dictionary.Contains(word);

    private sealed record LevelPack(string Locale, LocaleLevelsSettings Settings, IReadOnlyList<string> Levels, bool IsBuiltIn, HashSet<string> Dictionary)
    {
        public static readonly LevelPack None = new("", null!, [], true, []);
    }
}
