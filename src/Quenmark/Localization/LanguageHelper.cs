/*
 * Translates between Language, its culture code and the platform's SystemLanguage. Codes go
 * through one table and its inverse, system languages are matched by the name of the enum member,
 * and a value without a match becomes Unknown.
 */
using Kiln;

namespace Extensions.Localization;

public static class LanguageHelper
{
    private const string UnknownCode = "unknown";

    /// <summary>
    /// Two languages with one code would make ToDictionary throw, so codes must be unique.
    /// </summary>
    private static readonly Dictionary<string, Language> ByCode = LanguageCodes.All.ToDictionary(pair => pair.Value, pair => pair.Key);

    /// <summary>The lower-case culture name, like "pt-br".</summary>
    public static string GetLanguageCode(Language language) => LanguageCodes.All.GetValueOrDefault(language, UnknownCode);

    /// <summary>
    /// The match is case-sensitive, so callers lower the case first.
    /// </summary>
    public static Language GetLanguage(string? code) => ByCode.GetValueOrDefault(code ?? "", Language.Unknown);

    public static SystemLanguage ToKilnSystemLanguage(Language language) =>
        Enum.TryParse(language.ToString(), out SystemLanguage same) ? same : SystemLanguage.Unknown;

    public static Language ToLocalizationLanguage(SystemLanguage language) =>
        Enum.TryParse(language.ToString(), out Language same) ? same : Language.Unknown;
}
