namespace Platform.Metrics;

/// <summary>The analytics service of the cloud.</summary>
public interface ICloudAnalytics
{
    /// <param name="parameters">Texts and numbers, in the order in which they are reported.</param>
    void LogEvent(string name, IReadOnlyDictionary<string, object> parameters);
}
