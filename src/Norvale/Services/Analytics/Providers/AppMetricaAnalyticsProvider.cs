/*
 * Forwards analytics calls to IAppMetrics. The event overloads all end in Report, which hands over
 * the event and then lets SendEventsBufferManually decide by its name whether the buffer goes out
 * at once. Properties go straight to the profile and do not touch the buffer. TrackIAP takes the
 * proof of purchase out of the receipt and reports it as revenue.
 */
using Newtonsoft.Json;
using Norvale.RemoteConfig;
using Norvale.Services.Logger;
using Platform.Metrics;
using Platform.Store;

namespace Norvale.Services.Analytics;

/// <summary>Reports everything to the app metrics, but drops the value of events that have only one.</summary>
public sealed class AppMetricaAnalyticsProvider(IAppMetrics metrics) : IAnalyticsProvider
{
    public void TrackEvent(string eventName) => Report(eventName, null);

    public void TrackEvent(string eventName, string parameterName, int parameterValue) => TrackEventWithParameter(eventName, parameterName, parameterValue);

    public void TrackEvent(string eventName, string parameterName, float parameterValue) => TrackEventWithParameter(eventName, parameterName, parameterValue);

    public void TrackEvent(string eventName, string parameterName, string parameterValue) => TrackEventWithParameter(eventName, parameterName, parameterValue);

    public void TrackEvent(string eventName, Dictionary<string, object?> parameterValues) => Report(eventName, parameterValues);

    public void TrackValueEvent(string eventName, double value) => Report(eventName, null);

    public void TrackCurrencyValueEvent(string eventName, double value, string currency) => Report(eventName, null);

    public void TrackProperty(string propertyName, string propertyValue) => metrics.SetProfileAttribute(propertyName, propertyValue);

    public void TrackProperty(string propertyName, int propertyValue) => metrics.SetProfileAttribute(propertyName, propertyValue);

    public void TrackProperty(string propertyName, float propertyValue) => metrics.SetProfileAttribute(propertyName, propertyValue);

    public void TrackProperty(string propertyName, double propertyValue) => metrics.SetProfileAttribute(propertyName, propertyValue);

    public void TrackProperty(string propertyName, bool propertyValue) => metrics.SetProfileAttribute(propertyName, propertyValue);

    public void TrackPropertyCounter(string propertyName, int propertyValue) => metrics.AddToProfileCounter(propertyName, propertyValue);

    public void TrackIAP(StorePurchase purchase)
    {
        string? productId = purchase.ProductId.Length > 0 ? purchase.ProductId : null;
        // The receipt is JSON whose Payload is a string that holds JSON again, hence the two
        // passes. Without a payload the inner text is empty, for which Json.NET returns null, and
        // the revenue is then reported with neither json nor signature.
        PayloadAndroid? proof = purchase.Receipt.Length > 0
            ? JsonConvert.DeserializeObject<PayloadAndroid>(JsonConvert.DeserializeObject<Receipt>(purchase.Receipt)?.Payload ?? "")
            : null;
        metrics.ReportRevenue(new AppRevenue(purchase.Price, purchase.Currency, productId, proof?.json, proof?.signature));
    }

    /// <summary>
    /// The value stays an object, so a number reaches the metrics as a number and not as text.
    /// </summary>
    private void TrackEventWithParameter(string eventName, string parameterName, object parameterValue) =>
        Report(eventName, new Dictionary<string, object?> { [parameterName] = parameterValue });

    private void Report(string eventName, Dictionary<string, object?>? parameters)
    {
        metrics.ReportEvent(eventName, parameters);
        // Must follow ReportEvent, or the buffer would leave without the event that caused the
        // sending.
        SendEventsBufferManually(eventName);
    }

    /// <summary>The configuration names families of events that may not wait.</summary>
    private void SendEventsBufferManually(string eventName)
    {
        // Each entry is the beginning of a name, compared by exact case: "level_" would cover
        // "level_start" but not "Level_start". Until the settings are there, events stay in the
        // buffer.
        if (GameSettings.IsNull || !GameSettings.Instance.AnalyticsSettings.ManualEvents.Exists(start => eventName.StartsWith(start, StringComparison.Ordinal)))
        {
            return;
        }
        metrics.SendEventsBuffer();
        if (GameSettings.Instance.SystemSettings.IsCheatPanelEnabled)
        {
            LoggerManager.Log($"{eventName} was sent at once.");
        }
    }

    /// <summary>
    /// Json.NET fills both records by the names of their parameters, so renaming one would leave it
    /// null.
    /// </summary>
    private sealed record Receipt(string? Store, string? TransactionID, string? Payload);

    private sealed record PayloadAndroid(string? json, string? signature);
}
