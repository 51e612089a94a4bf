namespace Platform.Metrics;

/// <summary>Collects crashes, and what was known when they came.</summary>
public interface ICrashReporter
{
    void SetUserId(string id);

    void SetCustomKey(string key, string value);
}
