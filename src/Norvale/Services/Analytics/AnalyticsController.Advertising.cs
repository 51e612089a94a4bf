using Platform;

namespace Norvale.Services.Analytics;

public sealed partial class AnalyticsController
{
    public void TrackRewardedVideoFinished(string placement) => TrackAdFinished("ad_finished_rewarded", placement);

    public void TrackInterstitialFinished(string placement) => TrackAdFinished("ad_finished_interstitial", placement);

    public void TrackBannerFinished(string placement) => TrackAdFinished("ad_finished_banner", placement);

    public void TrackAppOpenFinished(string placement) => Aggregator.TrackEvent("app_open_finished", "placement", placement);

    public void SetFinishedRewardedVideosTotalCount(int count) => Aggregator.TrackProperty("nv_rewarded_finish", count);

    private void TrackAdFinished(string eventName, string placement) =>
        Aggregator.TrackEvent(eventName, new() { ["placement"] = placement, ["user_level"] = UserLevel });
}
