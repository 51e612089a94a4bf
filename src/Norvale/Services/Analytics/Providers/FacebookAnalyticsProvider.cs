using Norvale.RemoteConfig;
using Platform.Metrics;

namespace Norvale.Services.Analytics;

/// <summary>Reports plain events to the social network, if the configuration has a name for them there.</summary>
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
