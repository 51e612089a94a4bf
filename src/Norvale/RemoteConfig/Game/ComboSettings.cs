using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>Praise for several right words in a row, and a kind word after several wrong ones.</summary>
[RemoteConfigSetting("nv_combo_settings")]
public sealed class ComboSettings : BaseRemoteConfigSettingsGeneric<ComboSettings>
{
    [Required] public bool Enabled;

    /// <summary>Right words in a row that begin a combo.</summary>
    [Required] public int StartComboChain;

    /// <summary>Wrong words in a row after which the player may be encouraged.</summary>
    [Required] public int AmountErrorsForEncouragingWords;

    [Required] public TimeSpan AmountSecBetweenEncouragingWords;

    /// <summary>What is said in place of the game's own praise, by language code.</summary>
    [Required] public Dictionary<string, List<string>> Words = [];

    [Required] public List<EncouragingColorInfo> ColorInfos = [];
}

/// <summary>One colouring of an encouraging word.</summary>
public sealed class EncouragingColorInfo
{
    [ColorText] public string? TextOutlineColor;

    /// <summary>The gradient behind the word.</summary>
    public List<GradientItem> BackgroundColorMap = [];
}
