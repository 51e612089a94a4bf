namespace Platform.Metrics;

/// <summary>Measures how the program is used.</summary>
public interface IAppMetrics
{
    /// <param name="answer">Called with the id, or with what went wrong. That may be on any thread, and more than once.</param>
    void RequestDeviceId(Action<string?, string?> answer);
}
