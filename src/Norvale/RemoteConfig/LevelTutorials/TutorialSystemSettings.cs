/*
 * Answers whether a level has a tutorial and which settings it uses. A lookup passes from the
 * Enabled switch to the player's language and then to the level, and a miss at any of these steps
 * gives false or null. The other lookups all go through TryGetCurrentLevelSettings, so its rules
 * on level type and numbering hold for them too.
 */
using System.ComponentModel.DataAnnotations;
using System.Diagnostics.CodeAnalysis;
using Newtonsoft.Json;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>Which levels teach something, and how.</summary>
[RemoteConfigSetting("nv_tutorial_system_settings", LocalePath = "GamePlay")]
public sealed class TutorialSystemSettings : BaseRemoteConfigSettingsGeneric<TutorialSystemSettings>
{
    [Required] public bool Enabled;

    /// <summary>By language code, or "*".</summary>
    [Required] public Dictionary<string, LocaleTutorialSystemInfo> LocaleSettings = [];

    public bool TryGetSettingsForCurrentLocale([NotNullWhen(true)] out LocaleTutorialSystemInfo? settings)
    {
        // While Enabled is false the languages are not looked at, so one switch turns off the
        // tutorials of all levels.
        settings = Enabled ? LocaleSettings.ForLanguage(PlayerInventory.Instance.LocalPlayerData.Settings.OriginalLocaleName) : null;
        return settings is not null;
    }

    public bool TryGetCurrentLevelSettings(LevelInfo.LevelType levelType, int levelId, [NotNullWhen(true)] out TutorialLevelInfo? settings)
    {
        // Only levels of the Default type can have a tutorial. Level ids count from zero but the
        // configuration counts from one, so id 0 finds the entry under 1 and id 4 the one under 5.
        settings = levelType == LevelInfo.LevelType.Default && TryGetSettingsForCurrentLocale(out LocaleTutorialSystemInfo? locale)
            ? locale.LevelsInfo.GetValueOrDefault(levelId + 1)
            : null;
        return settings is not null;
    }

    /// <summary>For the level that comes next on the player's way.</summary>
    public TutorialLevelInfo? GetNextLevelSettings()
    {
        // This is passed on as a level id, so the lookup adds one to it like to any other.
        int levelId = GameLevelData.Current.ChaptersUnlockedLevelId;
        return TryGetCurrentLevelSettings(LevelInfo.LevelType.Default, levelId, out TutorialLevelInfo? settings) ? settings : null;
    }

    /// <summary>The kind of the level's tutorial, or null.</summary>
    public ISettingsComponent? TryGetTutorialSettingsForCurrentLevel(LevelInfo.LevelType levelType, int levelId) =>
        TryGetCurrentLevelSettings(levelType, levelId, out TutorialLevelInfo? settings) ? settings.TutorialLevelType : null;
}

public sealed class LocaleTutorialSystemInfo
{
    /// <summary>By level number.</summary>
    [Required] public Dictionary<int, TutorialLevelInfo> LevelsInfo = [];
}

public sealed class TutorialLevelInfo
{
    [Required] public SettingsComponentMap Components = [];

    /// <summary>The hardest kind that is there, or null.</summary>
    [JsonIgnore]
    public ISettingsComponent? TutorialLevelType =>
        Components.GetComponent<HardTutorialSettingsComponent>()
        ?? Components.GetComponent<NormalTutorialSettingsComponent>()
        ?? (ISettingsComponent?)Components.GetComponent<LiteTutorialSettingsComponent>();
}
