using Kiln;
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
        return now.InRange(data.Start, data.End);
    }

    /// <summary>Until the clock on the wall shows this time: an hour more or less when summer time ends or begins before.</summary>
    public TimeSpan GetTimeUntil(DateTime time)
    {
        TimeZoneInfo zone = Host.Current.Clock.Calendar.LocalTimeZone;
        DateTime now = timeManager.Time(local: true, utc: true);
        if (zone.IsAmbiguousTime(time) && time - zone.GetAmbiguousTimeOffsets(time).Max() - now is { Ticks: > 0 } untilFirst)
        {
            return untilFirst;
        }
        return time - zone.GetUtcOffset(time) - now;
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
                if (now < start + next.Duration && IsEventActiveByBaseChecks(next, start))
                {
                    (entry, startTime) = (next, start);
                    return GetTimeUntil(start);
                }
            }
        }
        (entry, startTime) = (null, DateTime.MinValue);
        return TimeSpan.Zero;
    }

    private List<SimpleEventActivityInfo> GetEntries(DayOfWeekNameType day) => settings.EventsStartCalendar.GetValueOrDefault(day) ?? [];

    private bool IsEventAvailableForActivation(SimpleEventActivityInfo entry, DateTime now) =>
        IsEventActiveByBaseChecks(entry, now) && IsEventActiveByTime(now, now.Date, entry);

    private bool IsEventActiveByBaseChecks(SimpleEventActivityInfo entry, DateTime forTime) =>
        entry.CanBegin
        && settings.Events.TryGetValue(entry.EventId, out SimpleEventInfo? info)
        && info.WebFilesContainer?.AllDataLoaded() == true
        && levelData.ChaptersUnlockedLevelId >= info.UnlockLevel
        && !EventIsSame(moduleData.ActivatedEventData, entry, forTime)
        && !EventIsSame(moduleData.FinishedEventData, entry, forTime)
        && !IsFirstEventActivationAndTimeNotEnough(info, entry, forTime);

    /// <summary>
    /// Whoever is in an event, or has finished it, does not get it again while its time lasts. Others can still join it on a later
    /// day, which has an entry of its own. An event that began further east, or by a fast clock, goes on when its time comes.
    /// </summary>
    private bool EventIsSame(ActivatedSimpleEventData? data, SimpleEventActivityInfo entry, DateTime forTime)
    {
        GetCurrentTimeInfo(out DateTime now, out _);
        DateTime start = forTime.Date + entry.StartTime;
        if (data?.EventConfigId != entry.EventId || now >= data.End || start >= data.End || start + entry.Duration <= data.Start)
        {
            return false;
        }
        bool goesOnThen = now < data.Start && data.Start <= forTime && !data.AreAllRewardsReached;
        return !goesOnThen;
    }

    /// <summary>A player who is new to a kind of event needs time to reach its first reward.</summary>
    private bool IsFirstEventActivationAndTimeNotEnough(SimpleEventInfo info, SimpleEventActivityInfo entry, DateTime forTime) =>
        !moduleData.CommonData.EventsIdOfCompletedFirstRewardUnlockTutorial.Contains(info.GetEventTaskComponent().GetId())
        && GetTimeUntil(forTime.Date + entry.StartTime + entry.Duration) < settings.FirstEventsActivationMinimumTime;
}
