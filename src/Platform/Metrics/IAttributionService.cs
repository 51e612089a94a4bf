namespace Platform.Metrics;

/// <summary>Finds out which advertisement brought a player, and what that player brings.</summary>
public interface IAttributionService
{
    /// <summary>What the service knows this installation by; empty until it is started.</summary>
    string Id { get; }

    void LogAdRevenue(
        string monetizationNetwork, string mediationNetwork, double revenue, string currency, IReadOnlyDictionary<string, string> parameters);
}
