using Kiln;

namespace Platform.Metrics;

/// <summary>Stands in for the services that measure. It sends nothing, and remembers the latest calls.</summary>
public sealed class LocalMetrics : ICloudAnalytics, IAppMetrics, IAttributionService, ICrashReporter
{
    private const int KeptCalls = 200;
    private const string DeviceIdKey = "local_metrics_device_id";

    private static readonly HostLocal<LocalMetrics> One = new(static () => new LocalMetrics());

    private readonly Queue<string> _calls = new();

    private LocalMetrics()
    {
    }

    public static LocalMetrics Current => One.Value;

    /// <summary>The oldest first.</summary>
    public IReadOnlyCollection<string> Calls => _calls;

    /// <summary>Nobody here attributes anything.</summary>
    public string Id => "";

    public async Task<string> GetAppInstanceId()
    {
        await Wait.Frame(); // a real service never answers inside the call
        return "";
    }

    public void RequestDeviceId(Action<string?, string?> answer) => AnswerFromAnotherThread(answer).Forget();

    public void LogEvent(string name, IReadOnlyDictionary<string, object> parameters) => Add($"{name} {Describe(parameters)}");

    public void LogAdRevenue(
        string monetizationNetwork, string mediationNetwork, double revenue, string currency, IReadOnlyDictionary<string, string> parameters) =>
        Add($"{monetizationNetwork} through {mediationNetwork}: {revenue} {currency} {Describe(parameters)}");

    public void SetUserProperty(string name, string value) => Add($"{name} {value}");

    public void SetUserId(string id) => Add($"user {id}");

    public void SetCustomKey(string key, string value) => Add($"{key} = {value}");

    private static async Task AnswerFromAnotherThread(Action<string?, string?> answer)
    {
        await Wait.Frame();
        string id = GetDeviceId();
        await Task.Run(() => answer(id, null));
    }

    /// <summary>Drawn once for each installation.</summary>
    private static string GetDeviceId()
    {
        Preferences preferences = Host.Current.Preferences;
        if (!preferences.Has(DeviceIdKey))
        {
            preferences.SetText(DeviceIdKey, Host.Current.Random.NextGuid().ToString("N"));
        }
        return preferences.GetText(DeviceIdKey);
    }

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
