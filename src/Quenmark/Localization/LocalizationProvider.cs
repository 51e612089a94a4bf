/*
 * Decides which configured languages the game uses and hands out their texts. SupportedLanguage
 * replaces an unknown wish by the device's language, then widens it step by step until it meets a
 * language in use. Each check reads settings.Languages, so an entry that is switched off counts as
 * absent.
 */
namespace Extensions.Localization;

public sealed class LocalizationProvider(LanguageSettings settings) : ILocalizationProvider
{
    private readonly IDeviceLanguageProvider _deviceLanguageProvider = new AndroidDeviceLanguageProvider();
    private readonly IDeviceLanguageProvider _fallbackDeviceLanguageProvider = new KilnUniversalDeviceLanguageProvider();

    public bool IsExist(Language language) => settings.Languages.Any(source => source.Lang == language);

    /// <summary>
    /// The language itself, else its main language ("de" for "de-at"), else the main country's form of that ("de-de"),
    /// else the default.
    /// </summary>
    public Language SupportedLanguage(Language language, Language defaultLanguage)
    {
        if (language == Language.Unknown)
        {
            language = GetDeviceLanguage();
        }
        if (language == Language.Unknown || IsExist(language))
        {
            // Unknown at this point means that the device gave no answer either.
            return language == Language.Unknown ? defaultLanguage : language;
        }
        // With "pt-br" not in use, this tries "pt" and then "pt-pt". A code without a hyphen stays
        // whole, so "fr" leads on to "fr-fr".
        string mainCode = LanguageHelper.GetLanguageCode(language).Split('-')[0];
        Language main = LanguageHelper.GetLanguage(mainCode);
        if (IsExist(main))
        {
            return main;
        }
        Language mainCountry = LanguageHelper.GetLanguage($"{mainCode}-{mainCode}");
        // The default is returned unchecked; it has to be in use, or GetLocalization throws for
        // it.
        return IsExist(mainCountry) ? mainCountry : defaultLanguage;
    }

    /// <summary>
    /// The first source wins if a language is listed twice. Reading its Language loads the texts on
    /// first use.
    /// </summary>
    public LanguageData GetLocalization(Language language) =>
        settings.Languages.FirstOrDefault(source => source.Lang == language)?.Language
        ?? throw new KeyNotFoundException($"File from language {language} is not exist");

    public List<Language> GetLanguagesList() => [.. settings.Languages.Select(static source => source.Lang)];

    public bool LogIfValueIsNull() => settings.LogIfValueIsNull;

    public Language GetDefaultLanguage() => settings.DefaultLang;

    private Language GetDeviceLanguage()
    {
        // The full tag is asked first because it carries the country. The plain language serves
        // only when the code table does not know that tag.
        Language language = _deviceLanguageProvider.GetDeviceLanguage();
        return language == Language.Unknown ? _fallbackDeviceLanguageProvider.GetDeviceLanguage() : language;
    }
}
