/*
 * Keeps the ad-free state in the data service as 1 or 0 and passes each newly set value on to
 * segmentation.
 */
using Norvale.Services.Segmentation;
using Quenmark.DataServices;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Data;

public sealed class NoAdsData(IDataService dataService) : BaseDataStorage(dataService)
{
    private const string DisabledKey = "_DisableAds";

    /// <summary>The player has bought the game free of ads. Developers can force either answer.</summary>
    public bool IsDisableAds
    {
        // DebugForceAds outweighs the other two: with a stored 1 and that flag on, the answer is
        // false. The setter touches neither debug flag.
        get => (dataService.GetInt(DisabledKey) == 1 || dataService.GetBool(LocalPrefsKeys.DebugForceDisableAds, false))
            && !dataService.GetBool(LocalPrefsKeys.DebugForceAds, false);
        set
        {
            dataService.SetInt(DisabledKey, value ? 1 : 0);
            Segment.Instance.Get<BooleanAttribute>(AttributeNames.DisabledAds).SetValue(value);
        }
    }
}
