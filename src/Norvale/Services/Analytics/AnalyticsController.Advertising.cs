/*
 * Reports finished ads and books ad revenue. TrackAdRevenuePaidEvent moves to the host's thread,
 * where AddAdRevenue raises the totals in RevenueInfo, sends the events for the type and for all
 * ads, checks the configured thresholds and ends with TrackAllRevenueEvent.
 */
using Ads.Enums;
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Logger;

namespace Norvale.Services.Analytics;

/// <summary>Ads that were shown, and what they brought.</summary>
public sealed partial class AnalyticsController
{
    internal const string UsDollar = "USD";
    private const string TotalRevenueEvent = "total_revenue";

    public void TrackRewardedVideoFinished(string placement) => TrackAdFinished("ad_finished_rewarded", placement);

    public void TrackInterstitialFinished(string placement) => TrackAdFinished("ad_finished_interstitial", placement);

    public void TrackBannerFinished(string placement) => TrackAdFinished("ad_finished_banner", placement);

    public void TrackAppOpenFinished(string placement) => Aggregator.TrackEvent("app_open_finished", "placement", placement);

    public void SetFinishedRewardedVideosTotalCount(int count) => Aggregator.TrackProperty("nv_rewarded_finish", count);

    /// <summary>An ad was paid for, in US dollars. Call it from any thread.</summary>
    public void TrackAdRevenuePaidEvent(AdTypes adType, double revenue) => Host.Current.Post(() => AddAdRevenue(adType, revenue));

    /// <summary>
    /// Sends the single amount, not a running total. The log line is extra and is skipped when
    /// there is no logger.
    /// </summary>
    public void TrackAllRevenueEvent(double revenue)
    {
        Aggregator.TrackCurrencyValueEvent(TotalRevenueEvent, revenue, UsDollar);
        if (!LoggerManager.IsNull)
        {
            LoggerManager.Instance.CreateLog(LoggerPlacements.PlacementType.Default)
                ?.Append($"{TotalRevenueEvent} = {revenue}")
                .ShowToLog("Norvale-Analytics");
        }
    }

    private void AddAdRevenue(AdTypes adType, double revenue)
    {
        // Read before the total is raised, because the thresholds below need both the old and the
        // new total.
        double previous = RevenueInfo.Instance.TotalAdRevenue;
        RevenueInfo.Instance.TotalAdRevenue = previous + revenue;
        // Other types, such as app-open ads, have no figure of their own but still count in the
        // total and in the common events.
        switch (adType)
        {
            case AdTypes.Banner:
                RevenueInfo.Instance.BannerAdRevenue += revenue;
                Aggregator.TrackCurrencyValueEvent("ad_revenue_banner", revenue, UsDollar);
                break;
            case AdTypes.Interstitial:
                RevenueInfo.Instance.InterstitialAdRevenue += revenue;
                Aggregator.TrackCurrencyValueEvent("ad_revenue_interstitial", revenue, UsDollar);
                break;
            case AdTypes.Rewarded:
                RevenueInfo.Instance.RewardedAdRevenue += revenue;
                Aggregator.TrackCurrencyValueEvent("ad_revenue_rewarded", revenue, UsDollar);
                break;
        }
        Aggregator.TrackCurrencyValueEvent("ad_revenue", revenue, UsDollar);
        double total = RevenueInfo.Instance.TotalAdRevenue;
        foreach (RevenueEventsInfo threshold in GameSettings.Instance.AnalyticsSettings.RevenueEvents)
        {
            // The event belongs to the payment that carries the total across the threshold: with a
            // threshold of 1, going from 0.98 by 0.05 to 1.03 sends it, and the next payment
            // starts above 1 and does not. One large payment can cross several thresholds and
            // sends an event for each.
            if (previous < threshold.Revenue && total > threshold.Revenue)
            {
                Aggregator.TrackEvent(threshold.Event);
            }
        }
        TrackAllRevenueEvent(revenue);
    }

    /// <summary>
    /// The level is read when the event is sent, so it is the player's level at the end of the ad.
    /// </summary>
    private void TrackAdFinished(string eventName, string placement) =>
        Aggregator.TrackEvent(eventName, new() { ["placement"] = placement, ["user_level"] = UserLevel });
}
