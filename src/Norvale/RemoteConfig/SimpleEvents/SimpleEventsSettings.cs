using System.ComponentModel.DataAnnotations;
using Kiln;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>Timed events and the days on which they begin.</summary>
[RemoteConfigSetting("nv_simple_events_settings", LocalePath = "GameEvents")]
public sealed class SimpleEventsSettings : BaseRemoteConfigSettingsGeneric<SimpleEventsSettings>
{
    public const int DaysInWeek = 7;

    [Required] public bool Enabled;

    /// <summary>The time that must be left for a player's first event of a kind to begin.</summary>
    [Required] public TimeSpan FirstEventsActivationMinimumTime;

    /// <summary>For each day; the first entry that fits counts.</summary>
    [Required, MinLength(DaysInWeek), MaxLength(DaysInWeek)]
    public Dictionary<DayOfWeekNameType, List<SimpleEventActivityInfo>> EventsStartCalendar = [];

    /// <summary>By their id.</summary>
    [Required, HasWebFiles] public Dictionary<string, SimpleEventInfo> Events = [];

    protected override bool IsConfigValidInternal(SimpleEventsSettings config, List<string> errors)
    {
        errors.AddRange(config.Events.Where(static pair => !pair.Value.IsComplete).Select(static pair => $"The event {pair.Key} is not complete."));
        return errors.Count == 0;
    }

    protected override void ApplyNewConfigData(SimpleEventsSettings config)
    {
        RefuseUnlessValid(config);
        Enabled = config.Enabled;
        FirstEventsActivationMinimumTime = config.FirstEventsActivationMinimumTime;
        EventsStartCalendar = config.EventsStartCalendar;
        Events = config.Events;
        foreach (DayOfWeekNameType day in EnumExtensions<DayOfWeekNameType>.EnumsArray)
        {
            if (day != DayOfWeekNameType.None && EventsStartCalendar.TryAdd(day, []))
            {
                Host.Current.Log.Write($"The calendar of events has no {day}.", LogKind.Warning);
            }
        }
        foreach (SimpleEventInfo info in Events.Values)
        {
            info.UnlockLevel--;
        }
    }

    protected override Task UpdateInternal()
    {
        this.CollectWebFilesAndStartLoad();
        return Task.CompletedTask;
    }
}
