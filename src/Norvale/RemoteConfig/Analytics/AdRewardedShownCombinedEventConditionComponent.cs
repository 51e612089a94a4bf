/*
 * Compares the game's count of successfully shown rewarded ads with a configured threshold; a
 * count equal to the threshold already completes the condition.
 */
using Norvale.Services.EventsCounter;

namespace Norvale.RemoteConfig;

/// <summary>The player has watched this many rewarded ads.</summary>
[SettingsComponentSerializing("AdRewardedShownCondition")]
public sealed class AdRewardedShownCombinedEventConditionComponent : IAnalyticsCombinedEventConditionComponent
{
    public int Count;

    public bool IsConditionCompleted() => GameEventsCounter.Instance.Ads.RewardedSuccessShowCount >= Count;
}
