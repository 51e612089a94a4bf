namespace Platform.Metrics;

/// <summary>Measures how the program is used.</summary>
public interface IAppMetrics
{
    /// <param name="answer">Called with the id, or with what went wrong. That may be on any thread, and more than once.</param>
    void RequestDeviceId(Action<string?, string?> answer);

    void ReportEvent(string name, IReadOnlyDictionary<string, object?>? parameters = null);

    /// <summary>Sends the events that are waiting to travel together.</summary>
    void SendEventsBuffer();

    /// <param name="value">A text, a number or a bool.</param>
    void SetProfileAttribute(string name, object value);

    /// <summary>Adds to a number that the service keeps.</summary>
    void AddToProfileCounter(string name, int delta);

    void ReportRevenue(AppRevenue revenue);
}
