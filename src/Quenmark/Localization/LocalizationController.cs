/*
 * Serves texts in the current language and lets it be switched. The constructor settles the
 * language through a LocalizationProvider and keeps its texts in _actualTexts, so that ordinary
 * lookups need no search by language. SetLanguage replaces both fields and then tells the
 * listeners. The public Get and GetFormatted overloads end in the private GetFormatted, which
 * handles empty keys, missing keys and the warning.
 */
using Kiln;

namespace Extensions.Localization;

public sealed class LocalizationController : ILocalizationController
{
    private readonly ILocalizationProvider _localizationProvider;
    private readonly Language _defaultLanguage;
    private Language _actualLanguage;
    private LanguageData _actualTexts;

    /// <summary>Takes the player's language, or the best one instead, and stores what it took.</summary>
    public LocalizationController(LanguageSettings settings, IActualLanguageProvider actualLanguageProvider)
    {
        _localizationProvider = new LocalizationProvider(settings);
        _defaultLanguage = _localizationProvider.GetDefaultLanguage();
        _actualLanguage = _localizationProvider.SupportedLanguage(actualLanguageProvider.GetActualLanguage(), _defaultLanguage);
        // SupportedLanguage returns the default without checking it, so this throws when the
        // default is not in use.
        _actualTexts = _localizationProvider.GetLocalization(_actualLanguage);
        actualLanguageProvider.SetActualLanguage(_actualLanguage);
    }

    public event OnLanguageChange? OnLanguageChange;

    public List<Language> GetLanguagesList() => _localizationProvider.GetLanguagesList();

    public Language GetActual() => _actualLanguage;

    public Language GetDefault() => _defaultLanguage;

    public bool IsExist(Language language) => _localizationProvider.IsExist(language);

    public void SetLanguage(Language language)
    {
        if (!IsExist(language))
        {
            return;
        }
        // Loading comes first because it may throw, and then both fields still agree on the old
        // language. Both are set before the loop, since listeners read the new texts at once.
        _actualTexts = _localizationProvider.GetLocalization(language);
        _actualLanguage = language;
        // With no listeners the event is null, and the enumeration is simply empty.
        foreach (OnLanguageChange listener in Delegate.EnumerateInvocationList(OnLanguageChange))
        {
            Guard.Run(listener, static listener => listener());
        }
    }

    public void ResetLanguage() => SetLanguage(_defaultLanguage);

    /// <summary>
    /// Passes no arguments, so a text with word-form tags needs GetFormatted instead: it indexes
    /// into the arguments and would throw here.
    /// </summary>
    public string Get(string? key) => GetFormatted(_actualTexts, key);

    public string Get(string? key, Language language) => GetFormatted(key, language);

    public string GetFormatted(string? key, params object[] args) => GetFormatted(_actualTexts, key, args);

    /// <summary>
    /// A Language right after the key binds to this overload and selects the language; it is not
    /// taken as a format argument.
    /// </summary>
    public string GetFormatted(string? key, Language language, params object[] args) =>
        IsExist(language) ? GetFormatted(_localizationProvider.GetLocalization(language), key, args) : "";

    public bool Has(string key) => _actualTexts.Has(key);

    private string GetFormatted(LanguageData texts, string? key, params object[] args)
    {
        if (string.IsNullOrEmpty(key))
        {
            return "";
        }
        // The bracketed name of a missing key does not go through GetView, so braces in a key are
        // not read as placeholders.
        string text = texts.Has(key) ? texts.Get(key).GetView(args) : $"[{key}]";
        if (text.Length == 0 && _localizationProvider.LogIfValueIsNull())
        {
            Host.Current.Log.Write($"[LocalizationController] Error for key : {key}, language : {texts.Name}", LogKind.Warning);
        }
        return text;
    }
}
