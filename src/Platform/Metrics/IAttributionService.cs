namespace Platform.Metrics;

/// <summary>Finds out which advertisement brought a player, and the revenue from that player.</summary>
public interface IAttributionService
{
    /// <summary>What the service knows this installation by; empty until it is started.</summary>
    string Id { get; }

    /// <summary>Everything that this installation does, its purchases included, is a test.</summary>
    bool IsTest { set; }

    /// <summary>From here on, the service watches purchases by itself, and accepts reports of ad revenue.</summary>
    /// <param name="key">The key of the game's account.</param>
    /// <param name="host">Where the service lives.</param>
    /// <param name="listener">Called in the game's own thread.</param>
    void Start(string key, string host, IAttributionListener listener);

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);

    void LogAdRevenue(
        string monetizationNetwork, string mediationNetwork, double revenue, string currency, IReadOnlyDictionary<string, string> parameters);
}
