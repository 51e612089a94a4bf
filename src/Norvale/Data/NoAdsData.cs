using Quenmark.DataServices;

namespace Norvale.Data;

public sealed class NoAdsData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string DisabledKey = "_DisableAds";

    /// <summary>The player has bought the game free of ads. Developers can force either answer.</summary>
    public bool IsDisableAds
    {
        get => (dataService.GetInt(DisabledKey) == 1 || dataService.GetBool(LocalPrefsKeys.DebugForceDisableAds, false))
            && !dataService.GetBool(LocalPrefsKeys.DebugForceAds, false);
        set => dataService.SetInt(DisabledKey, value ? 1 : 0);
    }
}
