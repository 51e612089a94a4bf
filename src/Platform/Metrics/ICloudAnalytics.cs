namespace Platform.Metrics;

/// <summary>The analytics service of the cloud.</summary>
public interface ICloudAnalytics
{
    /// <summary>Events that the service itself knows.</summary>
    const string LevelStartEvent = "level_start", LevelEndEvent = "level_end";

    /// <summary>Their parameters.</summary>
    const string LevelNameParameter = "level_name", ValueParameter = "value", CurrencyParameter = "currency";

    /// <summary>What the service knows this installation by. It may refuse to tell.</summary>
    Task<string> GetAppInstanceId();

    /// <param name="parameters">Texts and numbers, in the order in which they are reported.</param>
    void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters = null);

    void SetUserProperty(string name, string value);
}
