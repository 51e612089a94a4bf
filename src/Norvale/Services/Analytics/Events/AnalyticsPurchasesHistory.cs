namespace Norvale.Services.Analytics;

/// <summary>The player's purchases, the oldest first.</summary>
public sealed class AnalyticsPurchasesHistory
{
    public List<AnalyticsIapInfo> Purchases { get; set; } = [];
}

/// <param name="RevenueValue">In US dollars.</param>
public sealed record AnalyticsIapInfo(double RevenueValue, DateTime Date);
