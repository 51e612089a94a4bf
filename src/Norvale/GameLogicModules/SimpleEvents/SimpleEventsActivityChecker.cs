namespace Norvale.GameLogicModules;

/// <summary>Whether the remembered event still runs, and what the player knows of its kind.</summary>
public sealed class SimpleEventsActivityChecker(SimpleEventsLogicModuleData moduleData, SimpleEventsCalendar calendar)
{
    public bool HasEventData => moduleData.CurrentEventData is not null;

    /// <summary>It ends before its time when all its rewards are earned.</summary>
    public bool IsEventActive => moduleData.ActivatedEventData is { AreAllRewardsReached: false } data && calendar.IsEventActiveByTime(data);

    public bool IsTutorialLevelCompleted => moduleData.CurrentEventData is { } data && IsTutorialCompletedForEvent(data);

    public bool IsTutorialCompletedForEvent(ActivatedSimpleEventData data) =>
        moduleData.CommonData.EventsIdOfCompletedFirstRewardUnlockTutorial.Contains(data.TaskId);

    public bool IsTutorialAnimationShowed(ActivatedSimpleEventData? data) =>
        data is null || moduleData.CommonData.EventsIdOfCompletedFirstRewardUnlockTutorialAndShowedTutorialAnimation.Contains(data.TaskId);
}
