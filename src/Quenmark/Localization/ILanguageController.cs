namespace Extensions.Localization;

public interface ILanguageController
{
    /// <summary>Raised inside the call that changes the language.</summary>
    event OnLanguageChange? OnLanguageChange;

    /// <summary>The languages that the player can choose.</summary>
    List<Language> GetLanguagesList();

    Language GetActual();

    Language GetDefault();

    bool IsExist(Language language);

    /// <summary>Does nothing for a language that is not in use. Whoever calls it stores the choice.</summary>
    void SetLanguage(Language language);

    /// <summary>Back to the default language.</summary>
    void ResetLanguage();
}
