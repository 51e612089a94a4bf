using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>What the rest of the game may ask of the events.</summary>
public sealed class SimpleEventsLogicModulePublicInfo(
    SimpleEventsSettings settings,
    SimpleEventsLogicModuleData moduleData,
    SimpleEventsActivityChecker activityChecker,
    SimpleEventsRewardsHandler rewardsHandler)
{
    public bool IsEnabled => settings.Enabled;

    /// <summary>An event is running, though perhaps not for the level that the player has reached in this language.</summary>
    public bool IsEventActiveLightCheck => IsEnabled && activityChecker.IsEventActive;

    public bool HasCurrentEventData => IsEnabled && CurrentEventData is not null;

    public bool ActivatedEventUnlockedByCurrentLocaleLevel =>
        HasCurrentEventData
        && GameLevelData.Current.ChaptersUnlockedLevelId >= CurrentEventInfo!.UnlockLevel;

    public bool IsEventActive => IsEventActiveLightCheck && ActivatedEventUnlockedByCurrentLocaleLevel;

    /// <summary>The first reward of a kind of event comes as a surprise; from then on the button is there.</summary>
    public bool IsEntryIconActive => ActivatedEventUnlockedByCurrentLocaleLevel && activityChecker.IsTutorialLevelCompleted;

    public bool NeedGenerateAnimationEventForProgressButton => IsEntryIconActive && rewardsHandler.IsNeedAnimateButtonProgressElementFlight();

    public bool IsNeedAnimateButtonProgressLabel => rewardsHandler.IsNeedAnimateButtonProgressLabel();

    public bool AnyRewardIsUnlockedButNotAwardedInFinishedEventAndStartedNewEvent =>
        AnyRewardIsUnlockedButNotAwarded(FinishedEventData) && ActivatedEvenData is not null;

    public ActivatedSimpleEventData? CurrentEventData => moduleData.CurrentEventData;

    public ActivatedSimpleEventData? ActivatedEvenData => moduleData.ActivatedEventData;

    public ActivatedSimpleEventData? FinishedEventData => moduleData.FinishedEventData;

    public SimpleEventInfo? CurrentEventInfo => CurrentEventData?.EventInfo;

    public bool AnyRewardIsUnlockedButNotAwarded(ActivatedSimpleEventData? data) => SimpleEventsRewardsHandler.AnyRewardIsUnlockedButNotAwarded(data);

    public SimpleEventsProgressAnimationInfo ButtonProgressAnimationInfo(ActivatedSimpleEventData data, bool onlyProgress) =>
        SimpleEventsRewardsHandler.GetButtonProgressAnimationInfo(data, onlyProgress);

    public bool IsTutorialAnimationShowed(ActivatedSimpleEventData? data) => activityChecker.IsTutorialAnimationShowed(data);
}
