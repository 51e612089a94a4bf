using Norvale.Data;

namespace Norvale.Services.Analytics;

public static class AnalyticsExtensions
{
    public static string GetAnalyticsItemName(this PlayerItem item) => item == PlayerItem.Mile ? "miles" : item.ToLowerName();
}
