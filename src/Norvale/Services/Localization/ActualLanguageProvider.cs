/*
 * Translates between the localization's `Language` and the locale name in the local player's
 * settings, which are looked up anew on each call.
 */
using Extensions.Localization;
using Norvale.Data;

namespace Norvale.Services.Localization;

/// <summary>Keeps the player's language among the settings.</summary>
public sealed class ActualLanguageProvider : IActualLanguageProvider
{
    private static SettingsData Settings => PlayerInventory.Instance.LocalPlayerData.Settings;

    public Language GetActualLanguage() => LanguageHelper.GetLanguage(Settings.OriginalLocaleName);

    /// <summary>
    /// Passes on the game's code, which equals the localization's code while `GameLanguageMap` has
    /// no entries.
    /// </summary>
    public void SetActualLanguage(Language language) => Settings.SetLocalName(GLM.ToGameCode(LanguageHelper.GetLanguageCode(language)));
}
