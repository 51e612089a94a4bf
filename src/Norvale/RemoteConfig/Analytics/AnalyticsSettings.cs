using System.ComponentModel.DataAnnotations;
using Kiln;
using Newtonsoft.Json;

namespace Norvale.RemoteConfig;

/// <summary>Which moments are reported to the analytics services, and under which names.</summary>
[RemoteConfigSetting("nv_analytics_settings")]
public sealed class AnalyticsSettings : BaseRemoteConfigSettingsGeneric<AnalyticsSettings>
{
    /// <summary>Numbers of sessions. Without a list, no session is reported.</summary>
    public List<int>? SessionNumberEvents;

    /// <summary>In seconds; the same holds for it.</summary>
    public List<int>? TotalLifeTimeEvents;

    /// <summary>Numbers of levels.</summary>
    public List<int> LevelCompleteEvents = [];

    public List<FacebookEventMappingInfo> FacebookEventsMapping = [];

    /// <summary>Names of the events that the attribution service gets.</summary>
    public List<string> AppsFlyerEvents = [];

    /// <summary>The same for whole families: how their names begin.</summary>
    public List<string> AppsFlyerMultiEvents = [];

    public List<RevenueEventsInfo> RevenueEvents = [];

    public TimeRevenueEventInfo TimeRevenueEvent = new();

    public List<CombinedEventInfo> CombinedEvents = [];

    public TimeSpan AnalyticsManualEventsBufferSendCooldownTime;

    /// <summary>How the names of events begin that are sent at once.</summary>
    public List<string> ManualEvents = [];

    /// <summary>The service's name of an event by the game's own.</summary>
    [JsonIgnore]
    public Dictionary<string, string> FacebookEventMappingDictionary { get; } = [];

    protected override Task UpdateInternal()
    {
        FacebookEventMappingDictionary.Clear();
        foreach (FacebookEventMappingInfo mapping in FacebookEventsMapping)
        {
            if (string.IsNullOrEmpty(mapping.AppEvent))
            {
                Host.Current.Log.Write($"The event '{mapping.FacebookEvent}' stands for nothing.", LogKind.Warning);
            }
            else
            {
                FacebookEventMappingDictionary[mapping.AppEvent] = mapping.FacebookEvent ?? "";
            }
        }
        return Task.CompletedTask;
    }
}

/// <summary>An event for the moment when several things have become true.</summary>
public sealed class CombinedEventInfo
{
    [Required, MinLength(1)] public string EventName = "";

    [Required, MinLength(1)] public SettingsComponentMapGeneric<IAnalyticsCombinedEventConditionComponent> Conditions = [];
}

public sealed class FacebookEventMappingInfo
{
    public string? AppEvent;
    public string? FacebookEvent;
}

/// <summary>An event for the moment when a player's ads have earned a given amount of dollars.</summary>
public sealed class RevenueEventsInfo
{
    [Required] public float Revenue;
    [Required, MinLength(1)] public string Event = "";
}

/// <summary>An event that reports the revenue of each period.</summary>
public sealed class TimeRevenueEventInfo
{
    /// <summary>Below 1 there is no such event.</summary>
    public int DelayHours;

    /// <summary>Without a name there is none either.</summary>
    public string EventName = "";
}
