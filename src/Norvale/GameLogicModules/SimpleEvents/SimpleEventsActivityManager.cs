using Kiln;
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

    private static readonly TimeSpan TimerStep = TimeSpan.FromSeconds(1);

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
        UpdateEventsActivityStateOnDataChange();
        GameSettings.OnUpdate += UpdateEventsActivityStateOnDataChange;
        GameLevelData.Current.OnLevelCompleted += _ => UpdateEventsActivityStateOnDataChange();
        progressHandler.OnLastRewardUnlock += UpdateEventsActivityStateOnEventFinished;
        Host.Current.FocusChanged += OnFocusChanged;
    }

    public bool TryActivateAnyEvent()
    {
        if (!settings.Enabled || info.IsEventActiveLightCheck)
        {
            return false;
        }
        if (!TryTakeUpFinishedEvent())
        {
            if (!calendar.TryGetEventInfoForActivation(out string? eventId, out SimpleEventActivityInfo? entry))
            {
                return false;
            }
            ActivateEvent(eventId!, entry!);
        }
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
        AnalyticsController.Instance.BiProvider?.SendCustomEvent("event_start", new()
        {
            ["event_duration"] = (int)entry.Duration.TotalHours,
            ["event_name"] = TaskName(data),
            ["event_number"] = ActivationsCount(data),
        });
        TrySetupActiveEvent();
    }

    /// <summary>
    /// Whoever travels west, or puts a fast clock right, comes to the time of an event once more. It goes on with what was earned,
    /// and changes places with the one that ran meanwhile.
    /// </summary>
    private bool TryTakeUpFinishedEvent()
    {
        if (moduleData.FinishedEventData is not { AreAllRewardsReached: false } data || !calendar.IsEventActiveByTime(data))
        {
            return false;
        }
        ActiveEventTimer = null;
        moduleData.FinishedEventData = null;
        MoveActiveEventSaveToFinishedEvent();
        moduleData.ActivatedEventData = data;
        TrySetupActiveEvent();
        return true;
    }

    private void TrySetupActiveEvent()
    {
        if (!settings.Enabled)
        {
            return;
        }
        if (!info.IsEventActiveLightCheck)
        {
            if (moduleData.ActivatedEventData is not null)
            {
                UpdateEventsActivityStateOnEventFinished();
            }
            return;
        }
        if (TryStartActiveEventTimer())
        {
            NextEventWaitingTimer = null;
            progressHandler.StartCollectingEventProgress();
            onActivated();
        }
    }

    private bool TryStartActiveEventTimer()
    {
        TimeSpan time = calendar.GetTimeUntil(moduleData.ActivatedEventData!.End);
        if (IsRight(ActiveEventTimer, time))
        {
            return false;
        }
        ActiveEventTimer = StartTimer(ActiveEventTimerKey, time, OnActiveEventTimerFinish);
        return true;
    }

    private bool TryStartNextEventWaitingTimer()
    {
        if (!settings.Enabled || info.IsEventActiveLightCheck)
        {
            return false;
        }
        TimeSpan time = calendar.CalculateTimeToNearestNextEvent(out SimpleEventActivityInfo? entry, out _);
        if (entry is null || IsRight(NextEventWaitingTimer, time))
        {
            return false;
        }
        NextEventWaitingTimer = StartTimer(NextEventWaitingTimerKey, time, OnNextEventWaitingTimerFinish);
        return true;
    }

    /// <summary>Views listen to a running timer, so it stays while it is right. Frames may have left it some seconds behind.</summary>
    private static bool IsRight(ITimer? timer, TimeSpan time) => timer is not null && (timer.TotalTime - time).Duration() < TimeSpan.FromMinutes(1);

    /// <summary>
    /// The timer starts over, whatever was left of one with this name. It never ends within this call: what happens then may
    /// start it again.
    /// </summary>
    private ITimer StartTimer(string key, TimeSpan time, Action onFinish)
    {
        timersManager.TryCleanTimerSaveData(key);
        ITimer timer = timersManager.CreateOrGetTimer(key, time > TimerStep ? time : TimerStep, TimerStep, 0).AddFinishListener(onFinish);
        timersManager.StartTimer(key);
        return timer;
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
            TrySetupActiveEvent();
        }
        else
        {
            UpdateEventsActivityStateOnEventFinished();
        }
    }

    /// <summary>Somebody may have set the clock back since the timer began. Then it begins again.</summary>
    private void OnNextEventWaitingTimerFinish()
    {
        NextEventWaitingTimer = null;
        UpdateEventsActivityStateOnDataChange();
    }

    /// <summary>The player may have travelled with the game open.</summary>
    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            timersManager.UpdateTimersState();
            UpdateEventsActivityStateOnDataChange();
        }
    }

    private void UpdateEventsActivityStateOnDataChange()
    {
        TryActivateAnyEvent();
        TrySetupActiveEvent();
        if (TryStartNextEventWaitingTimer())
        {
            onFinished(); // an open dialog counts with the timer that was there before
        }
        HandleNextEventNotifications();
    }

    private void UpdateEventsActivityStateOnEventFinished()
    {
        ActiveEventTimer = null;
        progressHandler.StopCollectingEventProgress();
        calendar.GetCurrentTimeInfo(out DateTime now, out _);
        // After a journey west, the last event may still have time here: to go on, or to be known as won.
        if (moduleData.FinishedEventData is not { } last || last.End <= now)
        {
            MoveActiveEventSaveToFinishedEvent();
        }
        TryActivateAnyEvent();
        TryStartNextEventWaitingTimer();
        onFinished();
    }

    /// <summary>The event that was there before is forgotten, and gives what it still owes.</summary>
    private void MoveActiveEventSaveToFinishedEvent()
    {
        if (moduleData.ActivatedEventData is not { } data)
        {
            return;
        }
        if (moduleData.FinishedEventData is { } last)
        {
            logicModule.PayWithoutDialog(last);
        }
        moduleData.FinishedEventData = data;
        moduleData.ActivatedEventData = null;
        TryTrackAnalyticNotCompletedFinishedEvent(data);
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

    /// <summary>A player who has reached all rewards has already been reported. One whose event has yet to begin here will go on.</summary>
    private void TryTrackAnalyticNotCompletedFinishedEvent(ActivatedSimpleEventData data)
    {
        calendar.GetCurrentTimeInfo(out DateTime now, out _);
        int reached = data.EventInfo.RewardsChain.Count(static step => step.IsAnalyticProgressSent);
        if (data.Start <= now && reached < data.EventInfo.RewardsChain.Count)
        {
            AnalyticsHelper.Events.TrackBiSimpleEventFinish(TaskName(data), ActivationsCount(data), reached, "timeout");
        }
    }

    private string TaskName(ActivatedSimpleEventData data) => logicModule.GetEventBiInfo(data).GetEventTaskName();

    private int ActivationsCount(ActivatedSimpleEventData data) => moduleData.CommonData.EventActivationsCountMap.GetValueOrDefault(data.TaskId);
}
