namespace Platform.Metrics;

/// <summary>Finds out which advertisement brought a player, and what that player brings.</summary>
public interface IAttributionService
{
    void LogAdRevenue(
        string monetizationNetwork, string mediationNetwork, double revenue, string currency, IReadOnlyDictionary<string, string> parameters);
}
