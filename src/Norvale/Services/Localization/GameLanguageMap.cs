namespace Norvale.Services.Localization;

/// <summary>The game's own language codes that differ from those of the localization. So far, there are none.</summary>
public static class GameLanguageMap
{
    private static readonly Dictionary<string, string> OriginalLanguageToGameLanguageMap = [];
    private static readonly Dictionary<string, string> GameLanguageToOriginalLanguageMap =
        OriginalLanguageToGameLanguageMap.ToDictionary(pair => pair.Value, pair => pair.Key);

    public static string ToGameCode(string languageCode) =>
        OriginalLanguageToGameLanguageMap.GetValueOrDefault(languageCode, languageCode);

    public static string ToOriginalCode(string gameLanguageCode) =>
        GameLanguageToOriginalLanguageMap.GetValueOrDefault(gameLanguageCode, gameLanguageCode);
}
