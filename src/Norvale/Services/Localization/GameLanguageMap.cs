namespace Norvale.Services.Localization;

/// <summary>Where the game's own language codes differ from those of the localization. None does so far.</summary>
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
