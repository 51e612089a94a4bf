namespace Extensions.Localization;

/// <summary>Knows which languages there are, and finds the best one for a wish.</summary>
public interface ILocalizationProvider
{
    bool IsExist(Language language);

    Language SupportedLanguage(Language language, Language defaultLanguage);

    LanguageData GetLocalization(Language language);

    List<Language> GetLanguagesList();

    bool LogIfValueIsNull();

    Language GetDefaultLanguage();
}
