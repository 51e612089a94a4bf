using Norvale.RemoteConfig;
using Platform.Metrics;

namespace Norvale.Services.Analytics;

/// <summary>Tells the social network the plain events for which the configuration has a name there.</summary>
public sealed class FacebookAnalyticsProvider(ISocialNetwork network) : IAnalyticsProvider
{
    public void Initialize()
    {
        if (!network.IsInitialized)
        {
            network.Initialize();
        }
    }

    public void TrackEvent(string eventName)
    {
        if (network.IsInitialized
            && !GameSettings.IsNull
            && GameSettings.Instance.AnalyticsSettings.FacebookEventMappingDictionary.TryGetValue(eventName, out string? name))
        {
            network.LogEvent(name);
        }
    }
}
