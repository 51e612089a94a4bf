namespace Platform.Metrics;

/// <summary>Learns what players do who came through its advertisements.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    void Initialize();

    void LogEvent(string name);
}
