/*
 * Finds the text of a container for a language in steps: the exact code in its Locales, then the
 * part before the hyphen, then the game's own texts under its Key. For the player's current
 * language, a caller may also allow a second search in the default language.
 */
using Extensions.Localization;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>Looks texts up. What is missing everywhere is empty.</summary>
public static class LocalizedStringsExtensions
{
    public static string GetLanguageText(this LocaleContainer? container, string languageCode)
    {
        if (container is null)
        {
            return "";
        }
        LocalizedStrings? text = Find(container, languageCode);
        // With "pt-br" and no entry for it, "pt" is tried. An entry that exists but is empty skips
        // this step and goes on to the game's texts.
        if (text is null && languageCode.Contains('-'))
        {
            text = Find(container, languageCode.Split('-')[0]);
        }
        if (text is { Value.Length: > 0 })
        {
            return text.Value;
        }
        ILocalizationController texts = Localization.Instance.Controller;
        return texts.Has(container.Key ?? "") ? texts.Get(container.Key, LanguageHelper.GetLanguage(languageCode)) : "";
    }

    /// <param name="canReturnDefault">Whether the game's default language may help out.</param>
    public static string GetCurrentLanguageText(this LocaleContainer? container, bool canReturnDefault)
    {
        string text = container.GetLanguageText(PlayerInventory.Instance.LocalPlayerData.Settings.OriginalLocaleName);
        return text.Length == 0 && canReturnDefault
            ? container.GetLanguageText(LanguageHelper.GetLanguageCode(Localization.Instance.Controller.GetDefault()))
            : text;
    }

    public static bool IsHaveText(this LocaleContainer? container, bool canReturnDefault) =>
        container.GetCurrentLanguageText(canReturnDefault).Length > 0;

    /// <summary>
    /// The comparison is case-sensitive, and the first of several equal codes wins.
    /// </summary>
    private static LocalizedStrings? Find(LocaleContainer container, string languageCode) =>
        container.Locales.Find(text => text.Language == languageCode);
}
