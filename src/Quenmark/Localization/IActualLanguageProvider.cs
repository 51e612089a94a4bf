namespace Extensions.Localization;

/// <summary>Where the game keeps the player's language.</summary>
public interface IActualLanguageProvider
{
    /// <summary>Unknown when nothing is stored yet.</summary>
    Language GetActualLanguage();

    void SetActualLanguage(Language language);
}
