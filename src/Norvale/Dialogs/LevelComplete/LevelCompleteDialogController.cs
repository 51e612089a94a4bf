/*
 * Prepares the end-of-level dialog each time it is taken from its pool, fades it in, and then
 * plays the celebration that ends in a way on. InitializePoolItem fills the texts, progress bar
 * and rewards and puts back the state that an earlier showing changed. PlayShowDialogAnimation and
 * OnDialogOpened both branch on ShowNewChapter, so it must be set before the dialog is shown. In
 * the usual case a placement may open its own dialog first, and the celebration waits until that
 * one closes. The longer animation is kept in _showAnimationSequence, which the skip button
 * completes and the picture callback consults.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs.BackgroundCard;
using Norvale.Dialogs.Reward;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>Celebrates a level, shows how far the journey has come, and leads on.</summary>
public sealed partial class LevelCompleteDialogController : BaseDialogController
{
    private const float ShowTime = 0.6f, HideTime = 0.5f;

    private readonly Node _rootCanvasGroup = new() { Anchor = Anchor.Fill };
    private readonly Node _headerCanvasGroup = new RewardCounters("final_screen_coins_button", coversOthers: false);
    private readonly Scrim _scrim = new();
    private readonly HurryArea _hurryArea = new();
    private readonly Confetti _confetti = new();
    private readonly DialogCard _dialogCanvasGroup = DialogCard.WithRibbon("");
    private readonly Label _levelLabel = new(Texts.Row);
    private readonly LevelCompleteProgressbarView _progressbarView = new();
    private readonly Row _rewards = new();
    private readonly FinalScreenRewardedButton _rewardedButton = new();
    private readonly PlayGameButton _nextLevelButton = new() { Size = new Vector2(Theme.ContentWidth, 132) };
    private readonly Button _skipButton;

    /// <summary>The ribbon of a hard level stands out of its button.</summary>
    private readonly Node _hardSkinRoom = new() { Size = new Vector2(1) };
    private readonly SimpleEventsMainMenuButtonEntryIconView _eventButton = new() { Anchor = Anchor.Top, Position = new Vector2(284, -90) };
    private readonly BackgroundCardView _backgroundCardView = new();
    /// <summary>
    /// Null until a sequence has been assigned. Readers therefore compare IsPlaying with true, and
    /// null counts as not playing.
    /// </summary>
    private Sequence? _showAnimationSequence;

    public LevelCompleteDialogController()
    {
        _skipButton = new Button
        {
            Anchor = Anchor.Bottom,
            Position = new Vector2(0, 90),
            Size = new Vector2(200, 72),
            TakesInput = true, // while the dialog itself is busy
            Children = { new Label(Texts.Row with { Color = Theme.White }) { Anchor = Anchor.Fill }.Saying(LocalizationKeys.DialogFinalSkipAnimationKey) },
        };
        _dialogCanvasGroup.Add(_levelLabel, _progressbarView, _rewards, _rewardedButton, _hardSkinRoom, _nextLevelButton);
        _dialogCanvasGroup.Paper.Add(EventsElementsSpawnPointUnderLogo);
        _rootCanvasGroup.Add(_confetti, _headerCanvasGroup, _eventButton, _dialogCanvasGroup, _skipButton);
        // ToDictionary throws on a duplicate key, so each view put into this array needs a
        // GameEventType of its own.
        _gameEventViews = new IAnimationGameEventView[] { _eventButton }.ToDictionary(static view => view.GameEventType);
        Add(_scrim, _hurryArea, _rootCanvasGroup, _backgroundCardView);
        Traits.Add(new LowPassComponent());
        _skipButton.Add(new OnClickSound(AudioActionType.ButtonClickInDialogs));
        // Handlers are attached here and not in InitializePoolItem, which runs again on the same
        // instance and would add them a second time.
        _nextLevelButton.Clicked += CloseDialogWithLoadingDialog;
        _skipButton.Clicked += SkipAnimation;
    }

    public bool ShowDialogAnimationIsPlaying => _showAnimationSequence?.IsPlaying == true;

    /// <summary>Shows what the level has earned for an event, where it covers nothing.</summary>
    public Node EventsElementsSpawnPointUnderLogo { get; } = new() { Anchor = Anchor.Bottom };

    /// <summary>Only shows that a new chapter has begun.</summary>
    public bool ShowNewChapter { get; set; }

    private static ChaptersLogicModule Chapters => GameLogic.Instance.Chapters;

    public override object GetKey() => DialogType.LevelComplete;

    public override bool IsCancelable() => false;

    public override void InitializePoolItem()
    {
        base.InitializePoolItem();
        // Needs the game screen to exist still: the level's number and words are read from it, and
        // a missing screen would throw here.
        LevelInfo level = ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)!.LevelInfo;
        var texts = Localization.Instance.Controller;
        // The phrases come as one text separated by semicolons. Three phrases give a length of 3,
        // and Next(3) picks index 0, 1 or 2.
        string[] compliments = texts.Get(LocalizationKeys.DialogFinalDelightPhrasesKey).Split(';');
        _dialogCanvasGroup.Title.Text = compliments[Host.Current.Random.Next(compliments.Length)];
        // LevelId counts from zero, so the level with id 11 is announced as 12.
        _levelLabel.Text = texts.GetFormatted(LocalizationKeys.DialogFinalLevelCompletedKey, level.LevelId + 1);
        // The bar and the rewards row share this one record, so they agree on whether a gift was
        // earned.
        LevelCompleteProgressbarData progress = GameLogic.Instance.LevelCompleteProgressbar.GetProgressbarData();
        _progressbarView.InitializeView(progress);
        ShowRewards(level, progress);
        // Their places are kept from the start, so that nothing moves when they come.
        bool leadsToNextLevel = CalculateDialogShowAnimationType() == DialogShowAnimationType.DefaultProgressUp;
        (_rewardedButton.Active, _rewardedButton.Alpha) = (CanShowRewardedButton && leadsToNextLevel, 0);
        (_nextLevelButton.Active, _nextLevelButton.Alpha) = (leadsToNextLevel, 0);
        _nextLevelButton.ResetCurrentButtonSkin();
        // Reads the Active state set just above, so it has to come after it. The spacer is wanted
        // only when the rewarded button stands over a next-level button in its hard skin.
        _hardSkinRoom.Active = _rewardedButton.Active && PlayGameButton.HardSkinIsActive;
        // Completed at once, so the card appears already unrolled as far as the rewards; the
        // buttons below come later.
        _dialogCanvasGroup.UnrollTo(_rewards).Complete();
        _skipButton.Active = false;
        // Closing leaves the root and the scrim at 0, and a pooled dialog would come back
        // invisible without this.
        _headerCanvasGroup.Alpha = _rootCanvasGroup.Alpha = _scrim.Alpha = 1;
        // Clears the picture of an earlier showing before a new one is requested. When there is no
        // request, the card stays in this state.
        _backgroundCardView.SetNotLoadedBackgroundState();
        if (!Chapters.ItsLastAvailableChapterAndStage(1))
        {
            ChaptersDataProvider.Instance.GetStageBackgroundSpriteFromCallback(Chapters.GetNextStage(), CardBackgroundImageCallback);
        }
    }

    /// <summary>Everything that is still to come happens now.</summary>
    public void SkipAnimation()
    {
        _showAnimationSequence?.Complete(withSteps: true);
        // The click is reported even when there was no sequence to complete.
        AnalyticsController.Instance.TrackSkipAnimationClick();
    }

    /// <summary>The next level is ready below: clouds come and take the dialog with them.</summary>
    public void CloseDialogWithLoadingDialog()
    {
        // Input is locked first, so that a second click cannot start another closing while the
        // clouds arrive.
        SetInteractable(false);
        // Without a loading dialog there is nothing to hide behind, and the dialog fades out in
        // the ordinary way.
        if (DialogsManager.Instance.ShowLoadingDialog() is not { } clouds)
        {
            CloseDialog(withAnimation: true);
            return;
        }
        clouds.OnOpen += _ =>
        {
            clouds.CloseDialog();
            // Hidden at once while the clouds cover it. The closing animation below still runs its
            // course, but fades from 0 to 0 and shows nothing.
            _rootCanvasGroup.Alpha = _scrim.Alpha = 0;
            CloseDialog(withAnimation: true);
        };
    }

    public override void OnDialogOpened()
    {
        base.OnDialogOpened();
        // Input stays locked while the celebration plays; the skip button has its own TakesInput
        // and still answers.
        SetInteractable(false);
        if (ShowNewChapter)
        {
            PlayNewChapterStageShowAnimation(0);
        }
        else
        {
            // Nobody awaits this task, so the method catches and reports its own failures.
            PlayAnimationsAfterPlacementsAsync().Forget();
        }
    }

    protected override Tween PlayShowDialogAnimation(Action onShowComplete)
    {
        if (ShowNewChapter)
        {
            // Nothing of the dialog is seen on this path: an interval of 1 takes the place of the
            // fade before completion is reported.
            _rootCanvasGroup.Alpha = _scrim.Alpha = 0;
            return _hurryArea.Show = new Sequence().Interval(1).Then(onShowComplete);
        }
        (_dialogCanvasGroup.Alpha, _dialogCanvasGroup.Scale, _scrim.Alpha) = (0, new Vector2(Theme.DialogOpenScale), 0);
        return _hurryArea.Show = new Sequence()
            .Then(_dialogCanvasGroup.FadeTo(1, ShowTime))
            .With(_dialogCanvasGroup.ScaleTo(1, ShowTime, Theme.DialogOpenEase))
            .With(_scrim.FadeTo(1, Theme.ScrimTime))
            .WhenStarted(() =>
            {
                // Runs when the sequence starts, not when it is built. PlayCloseDialogAnimation
                // takes the low-pass off again.
                EnableMusicLowpass();
                AudioController.Instance.PlayAudioAction(AudioActionType.FinalDialogShow);
            })
            .WhenCompleted(onShowComplete);
    }

    protected override Tween? PlayCloseDialogAnimation(Action onCloseComplete)
    {
        DisableMusicLowPass();
        // onCloseComplete comes after 0.5 s of fading and 0.3 s of rest, so 0.8 s after closing
        // began.
        return _hurryArea.Show = new Sequence()
            .Then(_rootCanvasGroup.FadeTo(0, HideTime))
            .With(_scrim.FadeTo(0, HideTime))
            .Interval(0.3f)
            .Then(onCloseComplete);
    }

    private async Task PlayAnimationsAfterPlacementsAsync()
    {
        try
        {
            if (PlacementsHelper.ActivateOnFromGameScreenToFinalScreenTransition() is { } offer)
            {
                // Waits for the placement's dialog to close, so that the celebration does not play
                // underneath it.
                await offer.DialogClosedCompletionSource.Task;
            }
            ConstructDialogAnimationAndPlay();
        }
        catch (Exception failure)
        {
            Host.Current.Failed(failure);
            // The dialog is not cancelable and its input has been locked since OnDialogOpened, so
            // a failure must still leave the player a way to go on.
            ShowWayOn();
        }
    }

    /// <summary>The miles for its words, and the gift if it has earned one.</summary>
    private void ShowRewards(LevelInfo level, LevelCompleteProgressbarData progress)
    {
        // For example, 8 words at 2 miles each give 16, shown as "+16" after any gift items. Only
        // a gift whose RewardLevel equals the level just completed is added.
        int miles = level.Words.Count * GameSettings.Instance.GameplaySettings.AmountOfMilesPerWord;
        IEnumerable<(PlayerItem Item, int Amount)> gift = progress.Rewards
            .Where(reward => reward.RewardLevel == progress.CurrentCompletedLevel)
            .SelectMany(static reward => reward.Reward.Rewards)
            .Select(static item => (item.Type, item.Amount));
        // The row still holds the cells of the previous showing when the dialog is reused.
        _rewards.DestroyChildren();
        _rewards.Add(RewardCell.Line([.. gift.Append((Item: PlayerItem.Mile, Amount: miles))
            .Select(static reward => (GameSettingsService.Get.PlayerItemsMap[reward.Item].IconName, $"+{reward.Amount}"))]));
    }

    private void CardBackgroundImageCallback(Art picture)
    {
        // The picture may arrive at any time after the request. While the sequence plays the card
        // is left alone, so it does not change in mid-animation.
        if (_showAnimationSequence?.IsPlaying != true)
        {
            _backgroundCardView.SetImage(picture);
        }
    }
}
