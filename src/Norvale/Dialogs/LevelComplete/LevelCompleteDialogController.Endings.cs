/*
 * Chooses how the screen of a finished level ends and builds the animation for it.
 * CalculateDialogShowAnimationType picks the ending from the chapter progress, and
 * ConstructDialogAnimationAndPlay puts events, a pause and the progress bar into
 * _showAnimationSequence before it appends the ending's own steps. The default ending unrolls the
 * card down to the next level button. The others fade the screen out and hand over to a chapter
 * dialog, whose OnClose carries on from there. If that dialog does not come, ShowWayOn brings the
 * next level button back.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Audio;
using Norvale.Services.Network;

namespace Norvale.Dialogs;

// Where the road goes on: to the next level, a new stage, or another country.
public sealed partial class LevelCompleteDialogController
{
    private const float PauseBeforeBar = 0.3f, RootFadeTime = 0.7f, NewStageFadeTime = 1, PauseBeforeNewStage = 0.5f, UnrollLead = 0.3f;

    public enum DialogShowAnimationType
    {
        DefaultProgressUp = 1,
        NextChaptersStage = 2,
        NextChapter = 3,
        LastChapter = 4,
    }

    private static RewardedButtonFinalScreenSettings RewardedButtonSettings => GameSettings.Instance.RewardedButtonFinalScreenSettings;

    /// <summary>
    /// All three must hold. With an UnlockLevel of 10, the button is missing at level 9 and
    /// possible from level 10 on.
    /// </summary>
    private static bool CanShowRewardedButton =>
        NetworkSystem.IsInternetAvailable
        && RewardedButtonSettings.Enabled
        && GameLevelData.Current.ChaptersUnlockedLevelId >= RewardedButtonSettings.UnlockLevel;

    public static DialogShowAnimationType CalculateDialogShowAnimationType()
    {
        // The same offset goes into all the chapter queries below, so that they judge the same
        // point of the progress.
        int previous = GameLevelData.ChapterProgressIsActive ? 1 : 0;
        ChapterStageInfo stage = Chapters.GetCurrentStageWithChapter(out ChapterInfo chapter, out int levelsInStage, out int playerLevelInStage, previous);
        // The road goes on only from a full stage: level 4 of 5 gives the default ending, 5 of 5
        // moves on unless all available chapters are completed.
        if (levelsInStage != playerLevelInStage || Chapters.AllAvailableChaptersAreCompleted(previous))
        {
            return DialogShowAnimationType.DefaultProgressUp;
        }
        // Asked before the stage order, which looks only inside the chapter and cannot tell that
        // no further chapter is available.
        if (Chapters.ItsLastAvailableChapterAndStage(previous))
        {
            return DialogShowAnimationType.LastChapter;
        }
        // Of three stages in ascending order, only the third leads to the next chapter; the first
        // two lead to the next stage.
        bool isLastStage = stage == ChaptersLogicModule.GetCorrectStagesOrder(chapter, ascendingOrder: true)[^1];
        return isLastStage ? DialogShowAnimationType.NextChapter : DialogShowAnimationType.NextChaptersStage;
    }

    private void ConstructDialogAnimationAndPlay()
    {
        DialogShowAnimationType type = CalculateDialogShowAnimationType();
        // Has to come before the tutorial flag is read: the call clears the old value, and only
        // the animations it starts can set it anew.
        Sequence events = PlayEventAnimations();
        // Nobody may miss how an event works: a press only leads there, and the rest waits until it is explained.
        bool isExplained = SimpleEventsCommonData.NeedShowTutorialAnimation;
        // With a tutorial, the events run on their own and this sequence waits, paused, until
        // ContinueGameEventAnimations resumes it. Otherwise the events are its first step.
        _showAnimationSequence = new Sequence { IsPaused = isExplained }
            .Then(isExplained ? null : events)
            .Interval(PauseBeforeBar)
            .Then(_progressbarView.PlayProgressbarAnimation());
        // The area gets the sequence that is running now; a paused show takes its place once it is
        // resumed.
        _hurryArea.Show = isExplained ? events : _showAnimationSequence;
        if (type == DialogShowAnimationType.DefaultProgressUp)
        {
            AppendDefaultProgressUpAnimation(_showAnimationSequence);
            return;
        }
        ChaptersDataLoader.Instance.LoadNearestChapters();
        if (type == DialogShowAnimationType.NextChaptersStage)
        {
            AppendNextChaptersStageAnimation(_showAnimationSequence);
        }
        else
        {
            AppendNextChapterAnimation(_showAnimationSequence, type == DialogShowAnimationType.LastChapter);
        }
    }

    private void AppendDefaultProgressUpAnimation(Sequence show)
    {
        _nextLevelButton.Active = true; // new settings may have made this of another ending since the dialog opened
        // Skipping is offered only without a tutorial, with a bar reward or an active event to
        // skip, and from the configured level on.
        _skipButton.Active = !SimpleEventsCommonData.NeedShowTutorialAnimation
            && (_progressbarView.HaveProgressBarRewards || GameLogic.Instance.SimpleEvents.Info.IsEventActive)
            && GameLevelData.Current.ChaptersUnlockedLevelId >= GameSettings.Instance.SkipAnimationSettings.FinalScreenUnlockLevelId;
        // Measured now, while the show ends with the bar: later steps would lengthen Duration and
        // move this point.
        float barTime = show.Duration - LevelCompleteProgressbarView.FillTime;
        // Comes before TryPlayReceiveAnimation, which is called while the anchor for rewards may
        // be active; the anchor is switched off again further down, still during building.
        AppendRewardedButton(show);
        show.With(_progressbarView.TryPlayReceiveAnimation());
        // The moment the next level button appears, after the bar, the rewarded button and any
        // gift.
        float buttonTime = show.Duration;
        show.Then(() => _skipButton.Active = false)
            .Then(_nextLevelButton.ShowCurrentButtonSkin(withAnimation: true))
            .Then(() => SetInteractable(true));
        _rewardedButton.SetReceiveRewardsAnchorActivity(false);
        // The paper is there a little before what comes to stand on it. While a gift opens, it waits for the last button.
        Node first = !_progressbarView.HaveProgressBarRewards ? _nextLevelButton : _rewardedButton.Active ? _rewardedButton : _rewards;
        // Both are placed at absolute times: if the bar's time is 2 seconds, the first unrolling
        // starts at 1.7. Without rewards both aim at the next level button.
        show.At(barTime - UnrollLead, _dialogCanvasGroup.UnrollTo(first))
            .At(buttonTime - UnrollLead, _dialogCanvasGroup.UnrollTo(_nextLevelButton));
    }

    /// <summary>Whatever failed in the show: the button to the next level is there.</summary>
    private void ShowWayOn()
    {
        // Stopped first, so that no remaining step can overwrite the values set below.
        _showAnimationSequence?.Kill();
        _dialogCanvasGroup.UnrollTo(_nextLevelButton).Complete();
        (_skipButton.Active, _nextLevelButton.Active) = (false, true);
        // The show may have stopped halfway through a fade or a scaling, so each value is set to
        // its end state.
        _rootCanvasGroup.Alpha = _dialogCanvasGroup.Alpha = _nextLevelButton.Alpha = 1;
        _nextLevelButton.Scale = _dialogCanvasGroup.Scale = Vector2.One;
        SetInteractable(true);
    }

    /// <summary>A gift that is received meanwhile flies into it.</summary>
    private void AppendRewardedButton(Sequence show)
    {
        _rewardedButton.Active = CanShowRewardedButton;
        if (CanShowRewardedButton)
        {
            _rewardedButton.UpdateView();
            // The anchor is needed only if the increaser is enabled and the bar has a reward to
            // give.
            _rewardedButton.SetReceiveRewardsAnchorActivity(RewardedButtonSettings.IncreaserEnabled && _progressbarView.HaveProgressBarRewards);
            show.With(_rewardedButton.Animate());
        }
    }

    /// <summary>The postcard of the next stage comes out of the bar and grows into the new scenery.</summary>
    private void AppendNextChaptersStageAnimation(Sequence show)
    {
        // Read once while building: it chooses the animation and later tells the next dialog
        // whether the real background is showing.
        bool cardReady = _backgroundCardView.IsCardInActiveState;
        if (cardReady)
        {
            // Taken before the card's growth is appended, so the fades start 0.5 seconds into it:
            // a show of 2 seconds so far gives 2.5, and they end at 2.7.
            float fade = show.Duration + 0.5f;
            show.Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.FinalDialogCardScaleAnimation))
                .Then(_backgroundCardView.GrowFrom(_progressbarView))
                .At(fade, _rootCanvasGroup.FadeTo(0, 0.2f))
                .At(fade, _scrim.FadeTo(0, 0.2f))
                .At(fade, static () => GlobalChapterBackgroundView.Instance.LoadAndSetupCurrentChapterTexture(withAnimation: true, 0.5f));
        }
        else
        {
            // Without a ready card there is nothing to grow, so the screen only fades and the
            // handover reports that the background is not there.
            show.Interval(0.2f).Then(_rootCanvasGroup.FadeTo(0, RootFadeTime));
        }
        show.Then(() => HandOverToNewChapter(cardReady));
    }

    private void AppendNextChapterAnimation(Sequence show, bool lastChapter) => show.Then(_rootCanvasGroup.FadeTo(0, RootFadeTime)).Then(() =>
    {
        if (DialogsManager.Instance.ShowChapterCompleteDialog(openGameScreenOnButtonClick: lastChapter) is not { } chapter)
        {
            ShowWayOn();
        }
        else if (lastChapter)
        {
            // No new scenery follows the last chapter, so this dialog closes itself 0.5 seconds
            // later, even if the game's time scale is zero.
            chapter.OnClose += _ => Tween.DelayedCall(PauseBeforeNewStage, () => CloseDialog(withAnimation: true), ignoresTimeScale: true);
        }
        else
        {
            // Only when the chapter dialog has closed does the new background come in behind it.
            chapter.OnClose += _ => PlayNewChapterStageShowAnimation(PauseBeforeNewStage);
        }
    });

    private void PlayNewChapterStageShowAnimation(float delay)
    {
        _scrim.FadeTo(0, NewStageFadeTime);
        // The out value is known as soon as the call returns, so the last step can use it: a
        // fallback picture does not count as the actual background.
        Tween? change = GlobalChapterBackgroundView.Instance.LoadAndSetupCurrentChapterTexture(out bool isFallback, withAnimation: true, NewStageFadeTime);
        _hurryArea.Show = new Sequence()
            .Interval(delay)
            .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.DialogChapterCompleteShowNewBackground))
            .Then(change)
            .Interval(0.5f)
            .Then(() => HandOverToNewChapter(!isFallback));
    }

    /// <summary>
    /// The ways that lead here have faded the root to 0. So this dialog closes without an animation
    /// after the next one, and ShowWayOn has to make it visible again if there is none.
    /// </summary>
    private void HandOverToNewChapter(bool actualBackgroundIsShowed)
    {
        if (DialogsManager.Instance.ShowNewChapterBackgroundDialog(actualBackgroundIsShowed, isOpenFromMainScreen: false) is { } chapter)
        {
            chapter.OnClose += _ =>
            {
                DisableMusicLowPass();
                CloseDialog(withAnimation: false);
            };
        }
        else
        {
            ShowWayOn();
        }
    }
}
