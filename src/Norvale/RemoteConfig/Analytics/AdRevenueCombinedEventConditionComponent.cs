using Norvale.Services.Analytics;

namespace Norvale.RemoteConfig;

/// <summary>The player's ads have earned this many US dollars.</summary>
[SettingsComponentSerializing("AdRevenueCondition")]
public sealed class AdRevenueCombinedEventConditionComponent : IAnalyticsCombinedEventConditionComponent
{
    public double Total;

    public bool IsConditionCompleted() => Total <= RevenueInfo.Instance.TotalAdRevenue;
}
