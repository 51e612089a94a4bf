/*
 * Holds conditions for combined analytics events, each a single configured threshold checked
 * against a running figure. The classes keep no state beyond that threshold: every call reads the
 * figure afresh from a shared service, and a figure equal to the threshold is enough.
 */
using Norvale.Data;
using Norvale.Services.Analytics;
using Norvale.Services.EventsCounter;

namespace Norvale.RemoteConfig;

public interface IAnalyticsCombinedEventConditionComponent : ISettingsComponent
{
    bool IsConditionCompleted();
}

/// <summary>The player has reached a level.</summary>
[SettingsComponentSerializing("CompleteLevelCondition")]
public sealed class CompleteLevelCombinedEventConditionComponent : IAnalyticsCombinedEventConditionComponent
{
    /// <summary>
    /// Compared with the id of the current level, so 5 is met as soon as that id is 5.
    /// </summary>
    public int LevelId;

    public bool IsConditionCompleted() => LevelId <= GameLevelData.Current.GetCurrentGameLevelId();
}

/// <summary>The player has watched this many rewarded ads.</summary>
[SettingsComponentSerializing("AdRewardedShownCondition")]
public sealed class AdRewardedShownCombinedEventConditionComponent : IAnalyticsCombinedEventConditionComponent
{
    public int Count;

    public bool IsConditionCompleted() => GameEventsCounter.Instance.Ads.RewardedSuccessShowCount >= Count;
}

/// <summary>The player's ads have earned this many US dollars.</summary>
[SettingsComponentSerializing("AdRevenueCondition")]
public sealed class AdRevenueCombinedEventConditionComponent : IAnalyticsCombinedEventConditionComponent
{
    public double Total;

    public bool IsConditionCompleted() => Total <= RevenueInfo.Instance.TotalAdRevenue;
}
