/*
 * Keeps two running totals in the data service, one for rewarded ads and one for the interstitial
 * at level completion. SubscribeToEvents starts a wait for the ads manager and then hooks both ad
 * sources, whose handlers raise the stored totals. Only the rewarded total has a change event and
 * goes on to analytics.
 */
using Ads.Enums;
using Kiln;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;

namespace Norvale.Services.EventsCounter;

/// <summary>Counts the ads that the player has seen.</summary>
public sealed class AdsGameEventsCounter : BaseGameEventsCounter
{
    private const string CounterRootKey = "AdsGameEventsCounter";
    private const string RewardedSuccessShowCountSaveKey = CounterRootKey + "_RewardedSuccessShowCountSaveKey";
    private const string InterstitialOnLevelCompleteSuccessShowCountSaveKey = CounterRootKey + "_" + AdConst.FullscreenLevelComplete;

    private static readonly HostLocal<Action?> RewardedCountListeners = new();

    public static event Action OnRewardedSuccessShowCountChanged
    {
        add => RewardedCountListeners.Value += value;
        remove => RewardedCountListeners.Value -= value;
    }

    public int RewardedSuccessShowCount => DataService.GetInt(RewardedSuccessShowCountSaveKey);

    public int InterstitialOnLevelCompleteSuccessShowCount => DataService.GetInt(InterstitialOnLevelCompleteSuccessShowCountSaveKey);

    /// <summary>
    /// Returns before the hooks are in place. A second call would add the handlers again and count
    /// each ad twice.
    /// </summary>
    public override void SubscribeToEvents() => SubscribeForAdsShowCount().Forget();

    private async Task SubscribeForAdsShowCount()
    {
        // The placements and the rewarded ad are read only once the manager exists and is
        // initialized.
        await Wait.Until(static () => !AdsManager.IsNull && AdsManager.Instance.IsInitialized);
        AdsManager.Instance.Placements[AdConst.FullscreenLevelComplete].OnResult += OnLevelCompleteResult;
        AdsManager.Instance.Rewarded!.OnRevenueEvent += OnRewardedRevenue;
    }

    private void OnLevelCompleteResult(AdResults result)
    {
        if (result == AdResults.Success)
        {
            DataService.SetInt(InterstitialOnLevelCompleteSuccessShowCountSaveKey, InterstitialOnLevelCompleteSuccessShowCount + 1);
        }
    }

    private void OnRewardedRevenue(AdTypes adType, double revenue)
    {
        // Counts on the revenue event and ignores the amount. The total is stored first, so
        // listeners and analytics read the new number: 4 becomes 5 before either runs.
        DataService.SetInt(RewardedSuccessShowCountSaveKey, RewardedSuccessShowCount + 1);
        RewardedCountListeners.Value?.Invoke();
        AnalyticsController.Instance.SetFinishedRewardedVideosTotalCount(RewardedSuccessShowCount);
    }
}
