/*
 * Keeps one level configuration per language and passes each step of the settings' life on to all
 * of them. CreateConfigs has to come first, since the other methods only walk through Locales and
 * do nothing for languages while it is empty.
 */
using Norvale.Data;
using Norvale.Services.Localization;

namespace Norvale.RemoteConfig;

/// <summary>The level pack of each language.</summary>
public sealed class LevelsSettings : BaseSettings
{
    /// <summary>By the game's language code.</summary>
    public Dictionary<string, LocaleLevelsSettings> Locales { get; private set; } = [];

    /// <summary>
    /// Two codes that ToGameCode maps to the same game code make ToDictionary throw.
    /// </summary>
    public void CreateConfigs(IEnumerable<string> languageCodes) =>
        Locales = languageCodes.ToDictionary(GLM.ToGameCode, static code => new LocaleLevelsSettings(code));

    public override async Task Initialize()
    {
        await base.Initialize();
        foreach (LocaleLevelsSettings locale in Locales.Values)
        {
            await locale.Initialize();
        }
        // Only the language in use is read ahead; the packaged files of another are read when they
        // are asked for.
        Locales.GetValueOrDefault(LocalPrefsKeys.Locale)?.ReadAhead();
    }

    public override async Task Update(bool cache)
    {
        foreach (LocaleLevelsSettings locale in Locales.Values)
        {
            await locale.Update(cache);
        }
    }

    public override void SetGameSettingsInfo(GameSettings gameSettings)
    {
        base.SetGameSettingsInfo(gameSettings);
        foreach (LocaleLevelsSettings locale in Locales.Values)
        {
            locale.SetGameSettingsInfo(gameSettings);
        }
    }
}
