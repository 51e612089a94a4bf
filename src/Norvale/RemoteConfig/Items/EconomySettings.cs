/*
 * Configures the coins of a new player as one remote object. Coins exists from the start, with an
 * amount of zero until configuration fills it.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_economy_settings", LocalePath = "GamePlay")]
public sealed class EconomySettings : BaseRemoteConfigSettingsGeneric<EconomySettings>
{
    [Required] public EconomyCoinsInfo Coins = new();
}

public sealed class EconomyCoinsInfo
{
    /// <summary>What a new player has.</summary>
    [Required] public int AmountAtStart;
}
