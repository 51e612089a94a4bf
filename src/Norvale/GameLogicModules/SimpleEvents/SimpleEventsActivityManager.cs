using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Notifications;
using Norvale.Services.Timer;
using Quenmark.Timer;

namespace Norvale.GameLogicModules;

/// <summary>Begins and ends events: when the game starts, when time is up, after each level, and when the configuration changes.</summary>
public sealed class SimpleEventsActivityManager(
    SimpleEventsSettings settings,
    SimpleEventsLogicModuleData moduleData,
    SimpleEventsCalendar calendar,
    SimpleEventsLogicModulePublicInfo info,
    TimersManager timersManager,
    SimpleEventsRewardsProgressHandler progressHandler,
    Action onActivated,
    Action onFinished,
    SimpleEventsLogicModule logicModule)
{
    public const string ActiveEventTimerKey = "SimpleEventsActiveEventTimer";
    public const string NextEventWaitingTimerKey = "SimpleEventsNextEventWaitingTimer";

    public ITimer? ActiveEventTimer { get; private set; }

    public ITimer? NextEventWaitingTimer { get; private set; }

    public void Initialize()
    {
        InitializeEventsProgressHandler();
        HandleEventsOnGameStart();
    }

    /// <summary>Listens to completed levels before this manager does: their points come first.</summary>
    public void InitializeEventsProgressHandler() => progressHandler.Initialize();

    public void HandleEventsOnGameStart()
    {
        TryActivateAnyEvent();
        TrySetupActiveEvent();
        TryStartNextEventWaitingTimer();
        HandleNextEventNotifications();
        GameSettings.OnUpdate += UpdateEventsActivityStateOnDataChange;
        GameLevelData.Current.OnLevelCompleted += _ => UpdateEventsActivityStateOnDataChange();
        progressHandler.OnLastRewardUnlock += UpdateEventsActivityStateOnEventFinished;
    }

    public bool TryActivateAnyEvent()
    {
        if (!settings.Enabled
            || info.IsEventActiveLightCheck
            || !calendar.TryGetEventInfoForActivation(out string? eventId, out SimpleEventActivityInfo? entry))
        {
            return false;
        }
        ActivateEvent(eventId!, entry!);
        HandleNextEventNotifications();
        return true;
    }

    /// <summary>Rewards were paid. With the last one the event is over, even if its time is not.</summary>
    public void OnRewardsHandle()
    {
        if (moduleData.CurrentEventData is { AreAllRewardsPaid: true } && timersManager.HasTimer(ActiveEventTimerKey))
        {
            timersManager.StopTimer(ActiveEventTimerKey);
        }
    }

    private void ActivateEvent(string eventId, SimpleEventActivityInfo entry)
    {
        calendar.GetCurrentTimeInfo(out DateTime now, out _);
        ActivatedSimpleEventData data = new(eventId, now, entry, settings.Events[eventId].Copy());
        // That of an event whose time is over may not have rung yet. It would end this one.
        ActiveEventTimer = null;
        MoveActiveEventSaveToFinishedEvent();
        moduleData.ActivatedEventData = data;
        moduleData.CommonData.CountEventActivation(data.TaskId);
        moduleData.SaveCommonData();
        TrySetupActiveEvent();
        AnalyticsController.Instance.BiProvider?.SendCustomEvent("event_start", new()
        {
            ["event_duration"] = (int)entry.Duration.TotalHours,
            ["event_name"] = TaskName(data),
            ["event_number"] = ActivationsCount(data),
        });
        onActivated();
    }

    private void TrySetupActiveEvent()
    {
        if (!settings.Enabled)
        {
            return;
        }
        if (info.IsEventActiveLightCheck)
        {
            TryStartActiveEventTimer();
            progressHandler.StartCollectingEventProgress();
        }
        else if (moduleData.ActivatedEventData is not null)
        {
            UpdateEventsActivityStateOnEventFinished();
        }
    }

    private void TryStartActiveEventTimer()
    {
        if (ActiveEventTimer is null)
        {
            calendar.GetCurrentTimeInfo(out DateTime now, out _);
            ActiveEventTimer = MakeTimer(ActiveEventTimerKey, moduleData.ActivatedEventData!.End - now, OnActiveEventTimerFinish);
            timersManager.StartTimer(ActiveEventTimerKey);
        }
    }

    private void TryStartNextEventWaitingTimer()
    {
        if (!settings.Enabled || info.IsEventActiveLightCheck)
        {
            return;
        }
        TimeSpan time = calendar.CalculateTimeToNearestNextEvent(out SimpleEventActivityInfo? entry, out _);
        if (entry is not null)
        {
            NextEventWaitingTimer = MakeTimer(NextEventWaitingTimerKey, time, OnNextEventWaitingTimerFinish);
            timersManager.StartTimer(NextEventWaitingTimerKey);
        }
    }

    /// <summary>The timer starts over, whatever was left of one with this name.</summary>
    private ITimer MakeTimer(string key, TimeSpan period, Action onFinish)
    {
        timersManager.TryCleanTimerSaveData(key);
        return timersManager.CreateOrGetTimer(key, period, TimeSpan.FromSeconds(1), 0).AddFinishListener(onFinish);
    }

    /// <summary>
    /// A clock that was set back since the timer began leaves the event some time. Ended too early, it would make room for a
    /// second one of the same hours, and that one would take the place of its rewards.
    /// </summary>
    private void OnActiveEventTimerFinish()
    {
        ActiveEventTimer = null;
        if (info.IsEventActiveLightCheck)
        {
            TryStartActiveEventTimer();
        }
        else
        {
            UpdateEventsActivityStateOnEventFinished();
        }
    }

    private void OnNextEventWaitingTimerFinish()
    {
        NextEventWaitingTimer = null;
        // Somebody may have set the clock back since the timer began.
        if (!TryActivateAnyEvent() && calendar.CalculateTimeToNearestNextEvent(out _, out _) > TimeSpan.Zero)
        {
            TryStartNextEventWaitingTimer();
        }
    }

    private void UpdateEventsActivityStateOnDataChange()
    {
        TryActivateAnyEvent();
        TryStartNextEventWaitingTimer();
        HandleNextEventNotifications();
    }

    private void UpdateEventsActivityStateOnEventFinished()
    {
        ActiveEventTimer = null;
        progressHandler.StopCollectingEventProgress();
        MoveActiveEventSaveToFinishedEvent();
        TryActivateAnyEvent();
        TryStartNextEventWaitingTimer();
        onFinished();
    }

    private void MoveActiveEventSaveToFinishedEvent()
    {
        if (moduleData.ActivatedEventData is { } data)
        {
            moduleData.FinishedEventData = data;
            moduleData.ActivatedEventData = null;
            TryTrackAnalyticNotCompletedFinishedEvent(data);
        }
    }

    private void HandleNextEventNotifications()
    {
        if (!settings.Enabled)
        {
            return;
        }
        calendar.CalculateTimeToNearestNextEvent(out SimpleEventActivityInfo? entry, out DateTime startTime);
        if (entry is not null)
        {
            TryScheduleNotificationOnNextEventStarting(startTime, entry);
        }
    }

    private void TryScheduleNotificationOnNextEventStarting(DateTime startTime, SimpleEventActivityInfo entry)
    {
        calendar.GetCurrentTimeInfo(out DateTime now, out _);
        if (now >= startTime
            || settings.Events.GetValueOrDefault(entry.EventId)?.EventIsAvailableNotificationId is not { Length: > 0 } notificationId
            || (moduleData.CurrentNextEventNotificationsActivationInfo is { } last
                && last.ActivationDate == startTime
                && last.ActivationInfo.SameAs(entry)))
        {
            return;
        }
        NotificationsController.Instance.EventNotifications(notificationId, startTime);
        moduleData.CurrentNextEventNotificationsActivationInfo = new SimpleEventsNextEventActivationInfo(startTime, entry);
    }

    /// <summary>A player who has reached all rewards has already been reported.</summary>
    private void TryTrackAnalyticNotCompletedFinishedEvent(ActivatedSimpleEventData data)
    {
        int reached = data.EventInfo.RewardsChain.Count(static step => step.IsAnalyticProgressSent);
        if (reached < data.EventInfo.RewardsChain.Count)
        {
            AnalyticsHelper.Events.TrackBiSimpleEventFinish(TaskName(data), ActivationsCount(data), reached, "timeout");
        }
    }

    private string TaskName(ActivatedSimpleEventData data) => logicModule.GetEventBiInfo(data).GetEventTaskName();

    private int ActivationsCount(ActivatedSimpleEventData data) => moduleData.CommonData.EventActivationsCountMap.GetValueOrDefault(data.TaskId);
}
