using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Time;
using QuenMark.Utils;

namespace Norvale.GameLogicModules;

/// <summary>Knows which event can begin now, and which one comes next. Days and hours are those where the player is.</summary>
public sealed class SimpleEventsCalendar(
    SimpleEventsSettings settings, SimpleEventsLogicModuleData moduleData, ITimeManager timeManager, GameLevelData levelData)
{
    /// <summary>Only while the event's time lasts.</summary>
    public static bool IsEventActiveByTime(DateTime time, DateTime dayStart, SimpleEventActivityInfo entry) =>
        time.InRange(dayStart + entry.StartTime, dayStart + entry.StartTime + entry.Duration);

    public bool IsEventActiveByTime(ActivatedSimpleEventData data)
    {
        GetCurrentTimeInfo(out DateTime now, out _);
        return IsEventActiveByTime(now, data.ActivationDate.Date, data.ActivationInfo);
    }

    public void GetCurrentTimeInfo(out DateTime now, out DayOfWeekNameType day)
    {
        // Stored with a time zone, midnight would fall on another day after a journey.
        now = DateTime.SpecifyKind(timeManager.Time(local: true, utc: false), DateTimeKind.Unspecified);
        day = now.GetDayName();
    }

    public bool TryGetEventInfoForActivation(out string? eventId, out SimpleEventActivityInfo? entry)
    {
        GetCurrentTimeInfo(out DateTime now, out DayOfWeekNameType day);
        entry = GetEntries(day).Find(one => IsEventAvailableForActivation(one, now));
        eventId = entry?.EventId;
        return !string.IsNullOrEmpty(eventId);
    }

    /// <param name="entry">Null when nothing comes within a week.</param>
    /// <param name="startTime">When it begins. Its time may have begun already.</param>
    /// <returns>The time until then.</returns>
    public TimeSpan CalculateTimeToNearestNextEvent(out SimpleEventActivityInfo? entry, out DateTime startTime)
    {
        GetCurrentTimeInfo(out DateTime now, out _);
        for (int i = 0; i < SimpleEventsSettings.DaysInWeek; i++)
        {
            DateTime day = now.Date.AddDays(i);
            foreach (SimpleEventActivityInfo next in GetEntries(day.GetDayName()))
            {
                DateTime start = day + next.StartTime;
                if (now <= start + next.Duration && IsEventActiveByBaseChecks(next, start))
                {
                    (entry, startTime) = (next, start);
                    return start - now;
                }
            }
        }
        (entry, startTime) = (null, DateTime.MinValue);
        return TimeSpan.Zero;
    }

    /// <summary>
    /// Whoever has finished an event does not get it again while its time lasts. Others can still join it on a later day, which
    /// has an entry of its own.
    /// </summary>
    private static bool EventIsFinished(ActivatedSimpleEventData? finished, SimpleEventActivityInfo entry, DateTime forTime) =>
        EventIsSame(finished, entry, forTime)
        || (finished is not null && finished.EventConfigId == entry.EventId && IsEventActiveByTime(forTime, finished.ActivationDate.Date, finished.ActivationInfo));

    /// <summary>It is the same event if it began on the same day from the same entry.</summary>
    private static bool EventIsSame(ActivatedSimpleEventData? data, SimpleEventActivityInfo entry, DateTime forTime) =>
        data is not null && data.EventConfigId == entry.EventId && data.ActivationDate.Date == forTime.Date && data.ActivationInfo.SameAs(entry);

    private List<SimpleEventActivityInfo> GetEntries(DayOfWeekNameType day) => settings.EventsStartCalendar.GetValueOrDefault(day) ?? [];

    private bool IsEventAvailableForActivation(SimpleEventActivityInfo entry, DateTime now) =>
        IsEventActiveByBaseChecks(entry, now) && IsEventActiveByTime(now, now.Date, entry);

    private bool IsEventActiveByBaseChecks(SimpleEventActivityInfo entry, DateTime forTime) =>
        settings.Events.TryGetValue(entry.EventId, out SimpleEventInfo? info)
        && info.WebFilesContainer?.AllDataLoaded() == true
        && levelData.ChaptersUnlockedLevelId >= info.UnlockLevel
        && !EventIsSame(moduleData.ActivatedEventData, entry, forTime)
        && !EventIsFinished(moduleData.FinishedEventData, entry, forTime)
        && !IsFirstEventActivationAndTimeNotEnough(info, entry, forTime);

    /// <summary>A player who is new to a kind of event needs time to reach its first reward.</summary>
    private bool IsFirstEventActivationAndTimeNotEnough(SimpleEventInfo info, SimpleEventActivityInfo entry, DateTime forTime)
    {
        if (moduleData.CommonData.EventsIdOfCompletedFirstRewardUnlockTutorial.Contains(info.GetEventTaskComponent().GetId()))
        {
            return false;
        }
        GetCurrentTimeInfo(out DateTime now, out _);
        return forTime.Date + entry.StartTime + entry.Duration - now < settings.FirstEventsActivationMinimumTime;
    }
}
