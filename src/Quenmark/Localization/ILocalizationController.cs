namespace Extensions.Localization;

/// <summary>
/// Texts by key. A key without a text gives "[key]", an empty key "", and so does a language that is not in use.
/// </summary>
public interface ILocalizationController : ILanguageController
{
    string Get(string? key);

    string Get(string? key, Language language);

    string GetFormatted(string? key, params object[] args);

    string GetFormatted(string? key, Language language, params object[] args);

    bool Has(string key);
}
