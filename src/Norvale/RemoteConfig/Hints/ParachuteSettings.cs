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
        ShowAnchorOnEveryLevel = config.ShowAnchorOnEveryLevel;
        Balance = config.Balance;
        foreach (BalanceInfo band in Balance.Where(static band => band.MaxAmountWord == NoUpperEnd))
        {
            band.MaxAmountWord = int.MaxValue;
        }
    }
}
