using Ads.Enums;
using Norvale.Services.Segmentation;

namespace Norvale.Services.Ads;

/// <summary>Serves every bundle of the shop that is paid for with ads. The shop says which one it was.</summary>
public sealed class RewardedShop() : RewardedPlacement(AdConst.RewardedShop, AttributeNames.RewardedShop)
{
    public void TrackShow(string id) => Track(id);

    protected override void TrackShow(AdResults result)
    {
    }
}
