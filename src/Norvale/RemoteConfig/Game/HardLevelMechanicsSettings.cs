using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>Which levels the play button announces as hard.</summary>
[RemoteConfigSetting("nv_hard_level_mechanics_settings", LocalePath = "GamePlay")]
public sealed class HardLevelMechanicsSettings : BaseRemoteConfigSettingsGeneric<HardLevelMechanicsSettings>
{
    [Required] public bool Enabled;

    /// <summary>By language code, or "*".</summary>
    [Required] public Dictionary<string, LocaleHardLevelInfo> HardButtonSkinLocaleSettings = [];
}

public sealed class LocaleHardLevelInfo
{
    /// <summary>Also the levels with a word that crosses no other.</summary>
    [Required] public bool ShowOnLevelsWithSeparateWord;

    /// <summary>Level numbers.</summary>
    [Required] public List<int> ShowOnLevels = [];
}
