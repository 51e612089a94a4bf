/*
 * Decides when the game screen's banner may show and reports each successful show to analytics.
 */
using Ads.Abstract;
using Ads.Enums;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;

namespace Norvale.Services.Ads;

public sealed class BannerGameScreen : BaseAdPlacement
{
    public BannerGameScreen() : base(AdConst.BannerGameScreen, AdTypes.Banner) => OnResult += TrackShow;

    /// <summary>
    /// All conditions must hold: ads not disabled, the first session old enough, and the level
    /// reached. A level equal to BannerUnlockLevelId already passes.
    /// </summary>
    public override bool CanShow => base.CanShow
        && !PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds
        && AdPlacements.IsFirstSessionLongEnough(GameSettings.Instance.AdvertisingSettings.FirstSessionBannerDelay)
        && GameLevelData.Current.ChaptersUnlockedLevelId
            >= GameSettings.Instance.AdvertisingSettings.BannerUnlockLevelId;

    private void TrackShow(AdResults result)
    {
        if (result == AdResults.Success)
        {
            AnalyticsController.Instance.TrackBannerFinished(Placement);
        }
    }
}
