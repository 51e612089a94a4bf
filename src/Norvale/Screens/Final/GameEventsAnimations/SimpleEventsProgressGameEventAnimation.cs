/*
 * Plays the points gained in the simple event as a counter and a flight of elements to the event's
 * button, then updates that button's view. When the event's tutorial has not been shown yet, the
 * same sequence goes on to ShowTutorial, which leads to ShowRewards. These two run on dialogs,
 * outside the tween, so they hold back the following animations through the stored callback: false
 * before the tutorial, true after the rewards. The level complete dialog must be active when
 * StartAnimation is called.
 */
using System.Numerics;
using Kiln;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Modules;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Screens.Final.GameEventsAnimations;

/// <summary>The points of the level fly to the event's button. The first time, the event is explained there and shows its rewards.</summary>
public sealed class SimpleEventsProgressGameEventAnimation(GameEventAnimationInfoBase info, IAnimationGameEventView? view)
    : GameEventAnimationBase(info, view)
{
    private const int MaxVfxElementsValue = 3;
    private const float FlightStart = 0.85f, UpdateLead = 0.95f, PauseBeforeTutorial = 0.8f, TutorialStart = 1.2f;

    private static readonly CollectRewardCountersAnimationInfo CountersAnimationInfo = new(0.5f, 0, 0.6f, 1, 0.8f, 0.6f);

    /// <summary>
    /// The cast ties this class to one kind of info; GameEventAnimationFactory chooses it by the
    /// type that this info reports.
    /// </summary>
    private readonly SimpleEventsProgressGameEventAnimationInfo _animationEventInfo = (SimpleEventsProgressGameEventAnimationInfo)info;
    private Action<bool> _continueAnimationSequence = static _ => { };

    private static SimpleEventsLogicModule LogicModule => GameLogic.Instance.SimpleEvents;

    public override Tween StartAnimation(Action<bool> continueAnimationSequence)
    {
        Sequence show = new();
        if (!LogicModule.Info.IsEnabled)
        {
            return show;
        }
        _continueAnimationSequence = continueAnimationSequence;
        bool isFirstTime = !LogicModule.Info.IsTutorialAnimationShowed(_animationEventInfo.EventData);
        // With |= a flag that is already set survives a later call that is not the first time;
        // ShowRewards clears it.
        SimpleEventsCommonData.NeedShowTutorialAnimation |= isFirstTime;
        Node spawnPoint = DialogsManager.Instance.GetActiveDialog<LevelCompleteDialogController>()!.EventsElementsSpawnPointUnderLogo;
        var counter = (CollectRewardCountersVfx)VfxPool.Instance.GetPoolItem(typeof(CollectRewardCountersVfx), spawnPoint, autoRelease: true)!;
        // Merged events count as one gain: 3 to 5 and then 5 to 9 give 6 points. The counter gets
        // all 6, while only 3 elements fly.
        int points = _animationEventInfo.RewardProgressValue - _animationEventInfo.OldRewardProgressValue;
        Vector2 start = spawnPoint.WorldPosition;
        Tween flight = CollectItemsVfxManager.Show(
            SimpleEventsAnimationItemType.DefaultProgressElement,
            start - new Vector2(0, CountersAnimationInfo.ShowOffset),
            LogicModule.ButtonEntryIconView?.WorldCenter ?? Vector2.Zero,
            Math.Min(points, MaxVfxElementsValue),
            out float firstElementTime,
            VfxType.CollectSimpleEventsProgressElements,
            onEveryItemCollected: static () => AudioController.Instance.PlayAudioAction(AudioActionType.SimpleEventsProgressElementsFlyFinish),
            onFirstElementStartFly: static () => AudioController.Instance.PlayAudioAction(AudioActionType.SimpleEventsProgressElementsFly),
            findTarget: static () => LogicModule.ButtonEntryIconView?.WorldCenter ?? Vector2.Zero);
        // Times count from the start of the sequence. The view update begins at 0.85 +
        // firstElementTime - 0.95, so a firstElementTime of 1 puts it at 0.9 seconds, before the
        // flight has ended.
        return show
            .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.PlayerItemsPanelIn))
            .Then(counter.Show(_animationEventInfo.EventData.EventInfo.ProgressElementIcon.Value!, start, -Vector2.UnitY, points, CountersAnimationInfo))
            .At(FlightStart, flight)
            .At(FlightStart + firstElementTime - UpdateLead, UpdateViewAnimation(isFirstTime));
    }

    private Sequence UpdateViewAnimation(bool isTutorialAnimation)
    {
        Sequence update = new Sequence().Then(GameEventView?.UpdateViewState(GameEventInfo));
        if (isTutorialAnimation)
        {
            // ShowTutorial comes 1.2 seconds into the inner sequence, which starts after the pause
            // of 0.8, so 2 seconds after the view update.
            update.Interval(PauseBeforeTutorial)
                .Then(new Sequence().Then((GameEventView as SimpleEventsMainMenuButtonEntryIconView)?.PlayClickAnimation()).At(TutorialStart, ShowTutorial));
        }
        return update;
    }

    private void ShowTutorial()
    {
        // Has to come before the dialog opens, since the tween may end while the player is still
        // reading.
        _continueAnimationSequence(false);
        if (LogicModule.ShowEventTutorialDialog(_animationEventInfo.EventData) is { } tutorial)
        {
            tutorial.OnCloseStart += _ =>
            {
                // Marked only once the player begins to close the tutorial, so an event whose
                // tutorial was never closed still counts as a first time.
                LogicModule.MarkThatTutorialAnimationShowed(_animationEventInfo.EventData);
                ShowRewards().Forget();
            };
        }
        else
        {
            ShowRewards().Forget();
        }
    }

    private async Task ShowRewards()
    {
        SimpleEventsCommonData.NeedShowTutorialAnimation = false;
        try
        {
            if (LogicModule.ShowEventRewardsDialog("tutorial", _animationEventInfo.EventData) is { } rewards)
            {
                await rewards.DialogClosedCompletionSource.Task;
            }
        }
        finally
        {
            // In finally, so that the sequence is released even when the dialog fails or there is
            // none to wait for.
            _continueAnimationSequence(true);
        }
    }
}
