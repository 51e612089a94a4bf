/*
 * Turns analytics calls into the types that ICloudAnalytics is given, and drops them while
 * IsInitialized is false. Events with no parameter or a fixed set go through Log, while the
 * overload with a free map checks each value itself. Properties all end in the text overload of
 * TrackProperty.
 */
using System.Globalization;
using Norvale.Services.Firebase;
using Platform.Metrics;

namespace Norvale.Services.Analytics;

/// <summary>Reports everything to the cloud's analytics, once the cloud can be used.</summary>
public sealed class FirebaseAnalyticsProvider(ICloudAnalytics analytics) : IAnalyticsProvider
{
    /// <summary>
    /// Calls made before this turns true are not kept for later.
    /// </summary>
    public static bool IsInitialized => FirebaseManager.DependenciesCheckFinished;

    public void TrackEvent(string eventName) => Log(eventName, null);

    /// <summary>
    /// Whole numbers are widened to long and fractions to double, the same forms that the map
    /// overload produces.
    /// </summary>
    public void TrackEvent(string eventName, string parameterName, int parameterValue) => Log(eventName, Map(parameterName, (long)parameterValue));

    public void TrackEvent(string eventName, string parameterName, float parameterValue) => Log(eventName, Map(parameterName, (double)parameterValue));

    public void TrackEvent(string eventName, string parameterName, string parameterValue) => Log(eventName, Map(parameterName, parameterValue));

    /// <summary>The service takes texts and numbers only. With anything else in the map, only the name is reported.</summary>
    public void TrackEvent(string eventName, Dictionary<string, object?> parameterValues)
    {
        if (!IsInitialized)
        {
            return;
        }
        // Keeps the parameters in the order in which the map yields them.
        OrderedDictionary<string, object> parameters = [];
        foreach ((string key, object? value) in parameterValues)
        {
            // 3 becomes 3L and 1.5f becomes 1.5. A bool, a long or a null ends in the last case
            // and counts as unknown.
            object? known = value switch
            {
                string or double => value,
                float number => (double)number,
                int number => (long)number,
                _ => null,
            };
            if (known is null)
            {
                // Returning here means that a partly converted map is never sent.
                analytics.LogEvent(eventName);
                return;
            }
            parameters[key] = known;
        }
        analytics.LogEvent(eventName, parameters);
    }

    public void TrackValueEvent(string eventName, double value) => Log(eventName, Map(ICloudAnalytics.ValueParameter, value));

    public void TrackCurrencyValueEvent(string eventName, double value, string currency) => Log(eventName, new OrderedDictionary<string, object>
    {
        [ICloudAnalytics.ValueParameter] = value,
        [ICloudAnalytics.CurrencyParameter] = currency,
    });

    public void TrackProperty(string propertyName, string propertyValue)
    {
        if (IsInitialized)
        {
            analytics.SetUserProperty(propertyName, propertyValue);
        }
    }

    /// <summary>
    /// SetUserProperty is given text, so numbers are written in the invariant culture first and
    /// look the same on every device.
    /// </summary>
    public void TrackProperty(string propertyName, int propertyValue) => TrackProperty(propertyName, ToText(propertyValue));

    public void TrackProperty(string propertyName, float propertyValue) => TrackProperty(propertyName, ToText(propertyValue));

    public void TrackProperty(string propertyName, double propertyValue) => TrackProperty(propertyName, ToText(propertyValue));

    /// <summary>
    /// Gives "True" or "False", with a capital letter.
    /// </summary>
    public void TrackProperty(string propertyName, bool propertyValue) => TrackProperty(propertyName, propertyValue.ToString());

    /// <summary>
    /// Nothing is added up here: the property is set to the number passed in.
    /// </summary>
    public void TrackPropertyCounter(string propertyName, int propertyValue) => TrackProperty(propertyName, propertyValue);

    /// <summary>
    /// The locale is not reported. Level 7 is logged with the name "Level_7".
    /// </summary>
    public void TrackProgressionStart(string locale, int levelId) => TrackLevel(ICloudAnalytics.LevelStartEvent, levelId);

    public void TrackProgressionComplete(string locale, int levelId) => TrackLevel(ICloudAnalytics.LevelEndEvent, levelId);

    private static string ToText(IFormattable value) => value.ToString(null, CultureInfo.InvariantCulture);

    private static Dictionary<string, object> Map(string name, object value) => new() { [name] = value };

    private void TrackLevel(string eventName, int levelId) => Log(eventName, Map(ICloudAnalytics.LevelNameParameter, $"Level_{levelId}"));

    /// <summary>
    /// With null parameters only the name is logged.
    /// </summary>
    private void Log(string eventName, IReadOnlyDictionary<string, object>? parameters)
    {
        if (IsInitialized)
        {
            analytics.LogEvent(eventName, parameters);
        }
    }
}
