/*
 * Turns each report into a line of text in one bounded queue, which Calls shows for inspection.
 * The methods of the different services share that queue through Add, and the word at the front of
 * many lines tells which service was meant. Questions that expect an answer take another path:
 * they wait a frame and then call back, with a stored random id for the device or with a failure
 * for attribution.
 */
using System.Collections;
using System.Globalization;
using Kiln;

namespace Platform.Metrics;

/// <summary>Stands in for the services that measure. It sends nothing, and remembers the latest calls.</summary>
public sealed class LocalMetrics : ICloudAnalytics, IAppMetrics, IAttributionService, ISocialNetwork, ICrashReporter
{
    /// <summary>
    /// At this count the oldest call makes room, so call 201 pushes out call 1.
    /// </summary>
    private const int KeptCalls = 200;
    private const string DeviceIdKey = "local_metrics_device_id";

    private readonly Queue<Call> _calls = new();

    /// <summary>The oldest first.</summary>
    public IReadOnlyCollection<string> Calls => [.. _calls.Select(static call => call.ToString())];

    /// <summary>Nobody here attributes anything.</summary>
    public string Id => "";

    public bool IsInitialized { get; private set; }

    public bool IsTest { get; set; }

    public void Initialize() => IsInitialized = true;

    /// <summary>
    /// Returns at once; the listener hears of a failure one frame later, whatever the key and host
    /// are.
    /// </summary>
    public void Start(string key, string host, IAttributionListener listener) => TellNothingIsKnown(listener).Forget();

    public async Task<string> GetAppInstanceId()
    {
        await Wait.Frame(); // a real service never answers inside the call
        return "";
    }

    public void RequestDeviceId(Action<string?, string?> answer) => AnswerFromAnotherThread(answer).Forget();

    public void LogEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) => Add($"cloud {name}", parameters);

    public void LogEvent(string name) => Add($"social {name}");

    public void ReportEvent(string name, IReadOnlyDictionary<string, object?>? parameters = null) => Add($"metrics {name}", parameters);

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => Add($"attribution {name}", values);

    public void SendEventsBuffer() => Add("metrics sends now");

    /// <summary>
    /// The invariant culture keeps the text the same on every system: 1.5 is never written as 1,5.
    /// </summary>
    public void SetProfileAttribute(string name, object value) => Add(string.Create(CultureInfo.InvariantCulture, $"profile {name} = {value}"));

    public void AddToProfileCounter(string name, int delta) => Add($"profile {name} + {delta}");

    public void ReportRevenue(AppRevenue revenue) => Add($"revenue {revenue}");

    public void LogAdRevenue(
        string monetizationNetwork, string mediationNetwork, double revenue, string currency, IReadOnlyDictionary<string, string> parameters) =>
        Add($"{monetizationNetwork} through {mediationNetwork}: {revenue} {currency}", parameters);

    public void SetUserProperty(string name, string value) => Add($"{name} {value}");

    public void SetUserId(string id) => Add($"user {id}");

    public void SetCustomKey(string key, string value) => Add($"{key} = {value}");

    private static async Task AnswerFromAnotherThread(Action<string?, string?> answer)
    {
        await Wait.Frame();
        string id = GetDeviceId();
        // The id is fetched before this step, so only the callback itself runs in the background.
        // Its second argument, the error, is null because an id is there.
        await Host.Current.Background.Run(() => answer(id, null));
    }

    /// <summary>Drawn once for each installation.</summary>
    private static string GetDeviceId()
    {
        Preferences preferences = Host.Current.Preferences;
        if (!preferences.Has(DeviceIdKey))
        {
            // Stored at the first request, so that later requests and later runs find the key and
            // answer with the same 32 hexadecimal digits.
            preferences.SetText(DeviceIdKey, Host.Current.Random.NextGuid().ToString("N"));
        }
        return preferences.GetText(DeviceIdKey);
    }

    private static async Task TellNothingIsKnown(IAttributionListener listener)
    {
        await Wait.Frame();
        listener.onConversionDataFail("Nobody here attributes anything.");
    }

    private void Add(string text, IEnumerable? parameters = null)
    {
        // Checked before adding, so the queue never grows beyond KeptCalls.
        if (_calls.Count == KeptCalls)
        {
            _calls.Dequeue();
        }
        // Keeps a reference to the parameters, not a copy: if the caller changes the collection
        // afterwards, Calls shows the changed content.
        _calls.Enqueue(new Call(text, parameters));
    }

    /// <summary>Hardly anybody reads it, so it becomes a text only then.</summary>
    private readonly record struct Call(string Text, IEnumerable? Parameters)
    {
        /// <summary>
        /// A dictionary's entries print as pairs, so the event level_start with level_name 3 reads
        /// "cloud level_start {[level_name, 3]}".
        /// </summary>
        public override string ToString() => Parameters is null ? Text : $"{Text} {{{string.Join(", ", Parameters.Cast<object>())}}}";
    }
}
