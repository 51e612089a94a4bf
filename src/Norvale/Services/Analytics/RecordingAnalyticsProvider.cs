/*
 * Turns each analytics call into an AnalyticsRecord, which Add keeps in a limited queue and writes
 * to the log if there is one. Calls for the collector, whether made directly or through BiEvents,
 * arrive in SendCustomEvent, which records them and passes them on to biProvider. Ordinary events,
 * properties, progress and purchases end in Add and do not reach biProvider.
 */
using Norvale.Services.Logger;
using Platform.Store;
using Quenmark.BiAnalytics;

namespace Norvale.Services.Analytics;

/// <summary>Keeps the latest calls in memory and writes them to the developers' log. It sends nothing.</summary>
/// <param name="biProvider">Gets what is for the maker's own collector alone.</param>
public sealed class RecordingAnalyticsProvider(IBiProvider? biProvider = null) : IAnalyticsProvider, IBiProvider
{
    private const int KeptRecords = 1000;

    /// <summary>
    /// Records shows this queue itself and not a copy, so it changes with later calls, and a loop
    /// over it must end before the next one is recorded.
    /// </summary>
    private readonly Queue<AnalyticsRecord> _records = new();

    /// <summary>
    /// Created at the first read and then kept. It is bound to SendCustomEvent of this object, so
    /// its events are recorded here before biProvider gets them.
    /// </summary>
    public BiEvents BiEvents => field ??= new BiEvents(SendCustomEvent);

    /// <summary>The oldest first.</summary>
    public IReadOnlyCollection<AnalyticsRecord> Records => _records;

    public void Initialize()
    {
    }

    public void Clear() => _records.Clear();

    public void TrackEvent(string eventName) => Add(AnalyticsRecordKind.Event, eventName);

    /// <summary>
    /// A single parameter is wrapped in a map, so the value of an Event record is either a
    /// dictionary or null.
    /// </summary>
    public void TrackEvent(string eventName, string parameterName, int parameterValue) => TrackEvent(eventName, Map(parameterName, parameterValue));

    public void TrackEvent(string eventName, string parameterName, float parameterValue) => TrackEvent(eventName, Map(parameterName, parameterValue));

    public void TrackEvent(string eventName, string parameterName, string parameterValue) => TrackEvent(eventName, Map(parameterName, parameterValue));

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

    public void TrackPropertyCounter(string propertyName, int propertyValue) =>
        Add(AnalyticsRecordKind.PropertyCounter, propertyName, propertyValue);

    /// <summary>
    /// Progress has no event name, so the locale takes its place: "en" and level 5 give a record
    /// with the name "en" and the value 5.
    /// </summary>
    public void TrackProgressionStart(string locale, int levelId) => Add(AnalyticsRecordKind.ProgressionStart, locale, levelId);

    public void TrackProgressionComplete(string locale, int levelId) => Add(AnalyticsRecordKind.ProgressionComplete, locale, levelId);

    /// <summary>
    /// The whole purchase is kept as the value, not only its product.
    /// </summary>
    public void TrackIAP(StorePurchase purchase) => Add(AnalyticsRecordKind.Purchase, purchase.ProductId, purchase);

    public void SendCustomEvent(string eventName, Dictionary<string, object?>? eventData)
    {
        // Recorded first, so the call is kept even if biProvider throws or is null.
        Add(AnalyticsRecordKind.BiEvent, eventName, eventData);
        biProvider?.SendCustomEvent(eventName, eventData);
    }

    public void UpdateTestValidatorButtonState() => biProvider?.UpdateTestValidatorButtonState();

    private static Dictionary<string, object?> Map(string name, object value) => new() { [name] = value };

    /// <summary>
    /// Progress, purchases and collector events share the log placement of ordinary events.
    /// </summary>
    private static LoggerPlacements.PlacementType PlacementOf(AnalyticsRecordKind kind) =>
        kind is AnalyticsRecordKind.Property or AnalyticsRecordKind.PropertyCounter
            ? LoggerPlacements.PlacementType.ReportProperty
            : LoggerPlacements.PlacementType.ReportEvent;

    private void Add(AnalyticsRecordKind kind, string name, object? value = null)
    {
        // Testing for equality is enough, because records enter only here and one at a time: the
        // 1001st call removes the first and the count stays at 1000.
        if (_records.Count == KeptRecords)
        {
            _records.Dequeue();
        }
        AnalyticsRecord record = new(kind, name, value);
        _records.Enqueue(record);
        // The record is already in the queue here, so calls made before the logger exists are
        // missing from the log but not from Records.
        if (!LoggerManager.IsNull)
        {
            LoggerManager.Instance.CreateLog(PlacementOf(kind))?.Append(record).ShowToLog("Norvale-Analytics");
        }
    }
}
