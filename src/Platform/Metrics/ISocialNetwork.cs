namespace Platform.Metrics;

/// <summary>Counts what players do who came from its advertisements.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    void Initialize();

    void LogEvent(string name);
}
