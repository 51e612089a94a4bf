/*
 * Carries the progress of one event from an old to a new value, and grows when
 * GameEventAnimationsManager merges later gains of the same level into it.
 */
using Norvale.GameLogicModules;
using Norvale.Screens.Final.GameEventsAnimations.Enums;

namespace Norvale.Screens.Final.GameEventsAnimations;

/// <summary>Points for the running event, on the way to one of its rewards.</summary>
public sealed class SimpleEventsProgressGameEventAnimationInfo(
    ActivatedSimpleEventData eventData, int oldRewardProgressValue, int rewardProgressValue, int rewardUnlockValue) : GameEventAnimationInfoBase
{
    public ActivatedSimpleEventData EventData { get; } = eventData;

    public int OldRewardProgressValue { get; } = oldRewardProgressValue;

    public int RewardProgressValue { get; private set; } = rewardProgressValue;

    public int RewardUnlockValue { get; } = rewardUnlockValue;

    public override GameEventAnimationType GameEventAnimationType => GameEventAnimationType.SimpleEventsProgress;

    public override bool Cumulative => true;

    /// <summary>
    /// Only the end value moves. 3 to 5 merged with 5 to 9 becomes 3 to 9, so events must arrive in
    /// order of play; an info of another class throws.
    /// </summary>
    public override void MergeEventData(GameEventAnimationInfoBase eventInfo) =>
        RewardProgressValue = ((SimpleEventsProgressGameEventAnimationInfo)eventInfo).RewardProgressValue;
}
