/*
 * Joins interstitial placements to the pacing that AdPlacements keeps for all of them, and reports
 * successful shows under the placement's name.
 */
using Ads.Abstract;
using Ads.Enums;
using Norvale.Services.Analytics;

namespace Norvale.Services.Ads;

/// <summary>An ad between two screens, at most as often as the settings allow.</summary>
public abstract class InterstitialPlacement : BaseAdPlacement
{
    protected InterstitialPlacement(string placement) : base(placement, AdTypes.Interstitial) => OnResult += TrackShow;

    public override bool CanShow => AdPlacements.InterstitialCanShow(Placement) && base.CanShow;

    /// <summary>
    /// Changes shared state: when an ad is due, the time is noted, so another call within
    /// InterstitialDelay finds none due.
    /// </summary>
    public override void UpdateLastTryStatusWithoutInternet() => AdPlacements.UpdateLastTryStatusWithoutInternet(Placement);

    private void TrackShow(AdResults result)
    {
        if (result == AdResults.Success)
        {
            AnalyticsController.Instance.TrackInterstitialFinished(Placement);
        }
    }
}

public sealed class InterstitialStartLevel() : InterstitialPlacement(AdConst.FullscreenStartLevel);
public sealed class InterstitialCompleteLevel() : InterstitialPlacement(AdConst.FullscreenLevelComplete);
