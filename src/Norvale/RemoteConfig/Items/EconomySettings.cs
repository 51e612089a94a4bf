using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_economy_settings", LocalePath = "GamePlay")]
public sealed class EconomySettings : BaseRemoteConfigSettingsGeneric<EconomySettings>
{
    [Required] public EconomyCoinsInfo Coins = new();

    protected override void ApplyNewConfigData(EconomySettings config) => Coins = config.Coins;
}

public sealed class EconomyCoinsInfo
{
    /// <summary>What a new player has.</summary>
    [Required] public int AmountAtStart;
}
