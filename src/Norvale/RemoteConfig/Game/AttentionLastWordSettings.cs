using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>A pulse on the last word when the player has been idle for long.</summary>
[RemoteConfigSetting("nv_attention_last_word_settings", LocalePath = "GamePlay")]
public sealed class AttentionLastWordSettings : BaseRemoteConfigSettingsGeneric<AttentionLastWordSettings>
{
    [Required] public bool Enabled;

    [Required, Range(0, int.MaxValue)] public TimeSpan TimeToHighlighting;

    /// <summary>The id of the first level that has it.</summary>
    [Required, Range(1, int.MaxValue), LevelNumber] public int HighlightingStartLevel;
}
