/*
 * Stands in the list of analytics providers and keeps each report as a record of kind, name and
 * value, in the order heard. The overloads for events and properties all end in Add, and a record
 * turns itself into one line of text that tests compare. It also takes the collector's own events,
 * which it can pass on to another collector so that a running game goes on as before.
 */
using System.Collections;
using System.Globalization;
using Norvale.Services.Analytics;
using Platform.Store;
using Quenmark.BiAnalytics;

namespace Norvale.Tests;

/// <summary>Remembers everything that the game reports.</summary>
/// <param name="biProvider">Gets what is for the maker's own collector alone.</param>
internal sealed class RecordingAnalyticsProvider(IBiProvider? biProvider = null) : IAnalyticsProvider, IBiProvider
{
    private readonly List<AnalyticsRecord> _records = [];

    /// <summary>
    /// Made at first use, since an initializer could not refer to the instance method
    /// SendCustomEvent. Events sent through it end up in this recorder.
    /// </summary>
    public BiEvents BiEvents => field ??= new BiEvents(SendCustomEvent);

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<AnalyticsRecord> Records => _records;

    /// <summary>Hears what the running game reports from now on.</summary>
    public static RecordingAnalyticsProvider Join()
    {
        // Takes the collector in use before the recorder enters the list, so that forwarded events
        // still reach it.
        RecordingAnalyticsProvider recorder = new(AnalyticsController.Instance.BiProvider);
        AnalyticsController.Instance.Providers.Insert(0, recorder);
        return recorder;
    }

    public void Initialize()
    {
    }

    public void Clear() => _records.Clear();

    public void TrackEvent(string eventName) => Add(AnalyticsRecordKind.Event, eventName);

    /// <summary>
    /// A single parameter is wrapped in a map, so its line looks the same as that of an event with
    /// a whole map: "name {parameter: value}".
    /// </summary>
    public void TrackEvent(string eventName, string parameterName, int parameterValue) => TrackEvent(eventName, Map(parameterName, parameterValue));

    public void TrackEvent(string eventName, string parameterName, float parameterValue) => TrackEvent(eventName, Map(parameterName, parameterValue));

    public void TrackEvent(string eventName, string parameterName, string parameterValue) => TrackEvent(eventName, Map(parameterName, parameterValue));

    /// <summary>
    /// The map is kept, not copied, so a change the caller makes to it later would show in the
    /// record.
    /// </summary>
    public void TrackEvent(string eventName, Dictionary<string, object?> parameterValues) =>
        Add(AnalyticsRecordKind.Event, eventName, parameterValues);

    public void TrackValueEvent(string eventName, double value) => TrackEvent(eventName, Map("value", value));

    public void TrackCurrencyValueEvent(string eventName, double value, string currency) =>
        TrackEvent(eventName, new() { ["value"] = value, ["currency"] = currency });

    public void TrackProperty(string propertyName, string propertyValue) => Add(AnalyticsRecordKind.Property, propertyName, propertyValue);

    public void TrackProperty(string propertyName, int propertyValue) => Add(AnalyticsRecordKind.Property, propertyName, propertyValue);

    public void TrackProperty(string propertyName, float propertyValue) => Add(AnalyticsRecordKind.Property, propertyName, propertyValue);

    public void TrackProperty(string propertyName, double propertyValue) => Add(AnalyticsRecordKind.Property, propertyName, propertyValue);

    public void TrackProperty(string propertyName, bool propertyValue) => Add(AnalyticsRecordKind.Property, propertyName, propertyValue);

    /// <summary>
    /// The value is the amount as given; nothing is added up here. The line reads like that of a
    /// plain property, and only the kind differs.
    /// </summary>
    public void TrackPropertyCounter(string propertyName, int propertyValue) =>
        Add(AnalyticsRecordKind.PropertyCounter, propertyName, propertyValue);

    public void TrackProgressionStart(string locale, int levelId) => Add(AnalyticsRecordKind.ProgressionStart, locale, levelId);

    public void TrackProgressionComplete(string locale, int levelId) => Add(AnalyticsRecordKind.ProgressionComplete, locale, levelId);

    /// <summary>
    /// The line begins with the product id, followed by the purchase's own text.
    /// </summary>
    public void TrackIAP(StorePurchase purchase) => Add(AnalyticsRecordKind.Purchase, purchase.ProductId, purchase);

    public void SendCustomEvent(string eventName, Dictionary<string, object?>? eventData)
    {
        // Recorded first, so the event is kept even if the other collector throws.
        Add(AnalyticsRecordKind.BiEvent, eventName, eventData);
        biProvider?.SendCustomEvent(eventName, eventData);
    }

    public void UpdateTestValidatorButtonState() => biProvider?.UpdateTestValidatorButtonState();

    private static Dictionary<string, object?> Map(string name, object value) => new() { [name] = value };

    private void Add(AnalyticsRecordKind kind, string name, object? value = null) => _records.Add(new AnalyticsRecord(kind, name, value));
}

/// <summary>One call that a provider heard.</summary>
/// <param name="Value">What came with the name: null, one value, or a map.</param>
internal readonly record struct AnalyticsRecord(AnalyticsRecordKind Kind, string Name, object? Value)
{
    /// <summary>
    /// Without a value the line is the bare name, with no space after it. An empty map still gives
    /// "name {}".
    /// </summary>
    public override string ToString() => Value is null ? Name : $"{Name} {Describe(Value)}";

    /// <summary>
    /// Calls itself for the values in maps and lists, which gives lines such as "placements {Start:
    /// {set: {bought: coins}}}". The order of the cases matters: a string and a map are both
    /// IEnumerable and would otherwise be written as lists. Numbers use the invariant culture, so
    /// 2.5 has a point on any machine.
    /// </summary>
    private static string Describe(object? value) => value switch
    {
        null => "none",
        string text => text,
        Dictionary<string, object?> map => $"{{{string.Join(", ", map.Select(static entry => $"{entry.Key}: {Describe(entry.Value)}"))}}}",
        IEnumerable list => $"[{string.Join(", ", list.Cast<object?>().Select(Describe))}]",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };
}

/// <summary>
/// The kind is not part of a record's text, so tests that compare lines cannot tell an event from a
/// property of the same name and value.
/// </summary>
internal enum AnalyticsRecordKind
{
    Event,

    /// <summary>For the maker's own collector alone.</summary>
    BiEvent,
    Property,
    PropertyCounter,
    ProgressionStart,
    ProgressionComplete,
    Purchase,
}
