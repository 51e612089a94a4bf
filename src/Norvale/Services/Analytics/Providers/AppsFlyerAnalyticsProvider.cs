/*
 * Passes event names, without their values, to IAttributionService when the settings list them.
 * Initialize starts InitAppsflyer and does not wait for it; that task waits for GameSettings,
 * starts the service and then raises the flag behind Initialized. BIAnalyticsProvider waits for
 * this flag before it asks for the service's id.
 */
using Kiln;
using Norvale.RemoteConfig;
using Platform.Metrics;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

/// <summary>Reports the names of a few events, which the configuration lists, to the attribution service.</summary>
public sealed class AppsFlyerAnalyticsProvider(IAttributionService attribution, IAttributionListener listener) : IAnalyticsProvider
{
    private static readonly HostLocal<bool> IsStarted = new();
    /// <summary>
    /// Every SendEvent gets this same instance, so nothing may be added to it.
    /// </summary>
    private static readonly Dictionary<string, string> NoValues = [];

    /// <summary>The service knows this installation from now on.</summary>
    public static bool Initialized => IsStarted.Value;

    private static GameSettings GameSettings => GameSettings.Instance;

    public void Initialize()
    {
        if (!ApplicationHelper.IsQuitting)
        {
            InitAppsflyer().Forget();
        }
    }

    public void TrackEvent(string eventName) => TrackAppsFlyerEvent(eventName);

    public void TrackEvent(string eventName, string parameterName, int parameterValue) => TrackAppsFlyerEvent(eventName);

    public void TrackEvent(string eventName, string parameterName, float parameterValue) => TrackAppsFlyerEvent(eventName);

    public void TrackEvent(string eventName, string parameterName, string parameterValue) => TrackAppsFlyerEvent(eventName);

    public void TrackEvent(string eventName, Dictionary<string, object?> parameterValues) => TrackAppsFlyerEvent(eventName);

    public void TrackValueEvent(string eventName, double value) => TrackAppsFlyerEvent(eventName);

    public void TrackCurrencyValueEvent(string eventName, double value, string currency) => TrackAppsFlyerEvent(eventName);

    private async Task InitAppsflyer()
    {
        await Wait.Until(static () => !GameSettings.IsNull);
        // Comes before Start, so the service already knows at its start whether this is a test
        // device. Later changes arrive through OnUpdate.
        SetNewConfigValues();
        AttributionSettings settings = AttributionSettings.Load();
        attribution.Start(settings.AppsFlyerId, settings.ApiHost, listener);
        GameSettings.OnUpdate += SetNewConfigValues;
        // Set last, because whoever waits for Initialized relies on a service that has been
        // started.
        IsStarted.Value = true;
    }

    private void SetNewConfigValues() => attribution.IsTest = GameSettings.SystemSettings.IsTestDevice;

    private void TrackAppsFlyerEvent(string eventName)
    {
        // An event that comes before the settings is dropped, not kept for later.
        if (GameSettings.IsNull)
        {
            return;
        }
        AnalyticsSettings settings = GameSettings.AnalyticsSettings;
        // AppsFlyerEvents needs the whole name, while AppsFlyerMultiEvents needs only its
        // beginning: "level_" would let "level_5" through.
        if (settings.AppsFlyerEvents.Contains(eventName)
            || settings.AppsFlyerMultiEvents.Exists(start => eventName.StartsWith(start, StringComparison.Ordinal)))
        {
            attribution.SendEvent(eventName, NoValues);
        }
    }
}
