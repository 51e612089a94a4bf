using Kiln;

namespace Platform.Metrics;

/// <summary>Stands in for the services that measure. It sends nothing, and remembers the latest calls.</summary>
public sealed class LocalMetrics : ICloudAnalytics, IAttributionService, ICrashReporter
{
    private const int KeptCalls = 200;

    private static readonly HostLocal<LocalMetrics> One = new(static () => new LocalMetrics());

    private readonly Queue<string> _calls = new();

    private LocalMetrics()
    {
    }

    public static LocalMetrics Current => One.Value;

    /// <summary>The oldest first.</summary>
    public IReadOnlyCollection<string> Calls => _calls;

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) => Add($"{name} {Describe(parameters)}");

    public void LogAdRevenue(
        string monetizationNetwork, string mediationNetwork, double revenue, string currency, IReadOnlyDictionary<string, string> parameters) =>
        Add($"{monetizationNetwork} through {mediationNetwork}: {revenue} {currency} {Describe(parameters)}");

    public void SetCustomKey(string key, string value) => Add($"{key} = {value}");

    private static string Describe<T>(IReadOnlyDictionary<string, T> parameters) =>
        $"{{{string.Join(", ", parameters.Select(static parameter => $"{parameter.Key}: {parameter.Value}"))}}}";

    private void Add(string call)
    {
        if (_calls.Count == KeptCalls)
        {
            _calls.Dequeue();
        }
        _calls.Enqueue(call);
    }
}
