using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_parachute_settings", LocalePath = "GamePlay")]
public sealed class ParachuteSettings : BaseRemoteConfigSettingsGeneric<ParachuteSettings>
{
    private const int NoUpperEnd = -1;

    [Required] public bool ShowAnchorOnEveryLevel;

    [Required] public List<BalanceInfo> Balance = [];

    protected override void ApplyNewConfigData(ParachuteSettings config)
    {
        TakeFields(config);
        foreach (BalanceInfo band in Balance.Where(static band => band.MaxAmountWord == NoUpperEnd))
        {
            band.MaxAmountWord = int.MaxValue;
        }
    }
}

/// <summary>How many parachutes come down while the number of missing words lies between two bounds, both included.</summary>
public sealed class BalanceInfo
{
    [Required] public int MinAmountWord;

    /// <summary>-1 in configuration means no end.</summary>
    [Required] public int MaxAmountWord;

    [Required] public int AmountParachute;
}
