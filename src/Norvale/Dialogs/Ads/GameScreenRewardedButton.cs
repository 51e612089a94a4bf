/*
 * Offers the player coins for watching an ad on the game screen and keeps the button in step with
 * the level's limit. A tap arrives in OnRewardedClick, which refuses it, opens a one-time
 * confirmation dialog, or passes it to the base class through BaseClick. The outcome comes back to
 * RewardCallback, which hands out the rewards and counts the use. The flags for what the player
 * has already seen and clicked live in the shared GameSettings object, not here, so they outlast
 * this button.
 */
using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Tutorials;

namespace Norvale.Dialogs;

/// <summary>Stands beside the letter wheel: some coins for an ad, a few times on each level. The first time it explains itself.</summary>
public sealed class GameScreenRewardedButton : RewardedButton, IRewardedCallback, IEventClick
{
    /// <summary>
    /// The confirmation dialog reports its "show" step under the same text and RewardCallback the
    /// "close" step, so change both places together.
    /// </summary>
    private const string VideoTutorial = "rewarded_tutor_video";

    private static readonly Vector2 FingertipPlace = new(-46, 4);

    private readonly Pill _amount = Pills.Chip("", "coin");

    /// <summary>The ad was started from the explanation.</summary>
    private bool _isTutorial;

    public GameScreenRewardedButton() : base(Placement.RewardedGameScreen, Tone.Sun, new Vector2(96), Theme.CardRadius, 6)
    {
        RewardedCallback = this;
        Icon = new Picture(Assets.Icon("video", 60));
        Content.Padding = new Insets(0, 0, 0, 14);
        (_amount.Anchor, _amount.Position) = (Anchor.Bottom, new Vector2(0, -4));
        Add(_amount);
        Traits.Add(new GameScreenRewardedButtonTutorialLogic { ShowOnlyOnce = true, AutocloseAfterSec = TutorialTemplates.PointingTime }.PointingAt(this, FingertipPlace));
        Traits.Add(TutorialTemplates.DeadlockHelp(TutorialType.DeadlineRewardedCoinsButton, this, FingertipPlace));
    }

    public event Action? EventClick;

    /// <summary>
    /// Once this turns false, UpdateView hides the button and a tap only brings a notification.
    /// </summary>
    public override bool IsUseAvailable => Settings.AreRewardedAllowed;

    private static GameScreenRewardedButtonSettings Settings => GameSettings.Instance.GameScreenRewardedButtonSettings;

    /// <summary>
    /// The level is the unlocked id plus one and both limits are inclusive. With limits 10 and 12,
    /// an unlocked id of 9 gives level 10 and passes, while 12 gives 13 and fails. The first
    /// recorded click ends the tutorial whatever the level.
    /// </summary>
    private bool IsTutorialSystemAvailable
    {
        get
        {
            int level = GameLevelData.Current.ChaptersUnlockedLevelId + 1;
            TutorialInfo tutorial = Settings.Tutorial;
            bool isLevel = level >= tutorial.MinTutorialLevelId && level <= tutorial.MaxTutorialLevelId;
            return IsEnable && Settings.AreRewardedAllowed && isLevel && !Settings.IsRewardedClicked;
        }
    }

    private bool IsClickTutorialAvailable => Settings.Tutorial.ShowClickTutorial && IsTutorialSystemAvailable;

    private static bool IsConfirmationDialogAvailable => !Settings.IsConfirmationDialogShown && Settings.Tutorial.ShowConfirmationDialogTutorial;

    /// <summary>Hidden once the level has no more to give.</summary>
    public void UpdateView()
    {
        // The chip shows the first coin entry only; a reward list without coins gives "+0".
        _amount.Caption.Text = $"+{Settings.Rewards.Find(static reward => reward.Type == PlayerItem.Coins)?.Amount ?? 0}";
        // Only alpha and input change, and Active is left alone, so the subscription from
        // OnEnabled stays and a later settings update can bring the button back.
        Alpha = IsUseAvailable ? 1 : 0;
        TakesInput = IsUseAvailable ? null : false;
    }

    public override void ChangeState(bool isLoaded)
    {
        base.ChangeState(isLoaded);
        if (isLoaded)
        {
            // The tutorial condition includes IsEnable, so an ad that loads after the button
            // appeared needs this second try.
            TryShowClickTutorial();
        }
    }

    /// <summary>
    /// Skips the limit check, EventClick and the dialog of OnRewardedClick; OnConfirm comes this
    /// way because the player has already passed them.
    /// </summary>
    public void BaseClick() => base.OnRewardedClick();

    public void RewardCallback(bool isSuccess, bool fromRewarded)
    {
        if (isSuccess)
        {
            Settings.IsRewardedClicked = true;
            Reward(Settings.Rewards, fromGameScreen: true);
            if (_isTutorial)
            {
                AnalyticsController.Instance.TrackGlobalTutorialStep($"{VideoTutorial}_watched");
                AnalyticsController.Instance.TrackTutorialBi("close", VideoTutorial);
            }
        }
        // Cleared on failure too, so a later ad started by a plain tap is not reported as the
        // tutorial's.
        _isTutorial = false;
        // Reward may just have used up the last attempt, so the limit is read again after it.
        if (!IsUseAvailable)
        {
            ChangeState(false);
        }
    }

    /// <param name="rewards">What the player gets.</param>
    /// <param name="fromGameScreen">Whether it counts towards the level's limit, and flies from here.</param>
    public void Reward(List<StoreContainer> rewards, bool fromGameScreen)
    {
        CollectItemsVfxManager.Instance.Show(rewards, fromGameScreen ? WorldCenter : Vector2.Zero);
        PlayerInventory.Instance.StoreItemsToInventory(rewards, "rewarded_game_screen", "rewarded", "gifts_on_common_level", silence: true);
        if (fromGameScreen)
        {
            // Counted before UpdateView, which reads the limit and would otherwise show the state
            // before this reward.
            Settings.RewardReceived();
            UpdateView();
        }
    }

    protected override void OnRewardedClick()
    {
        if (!IsUseAvailable)
        {
            DialogsHelper.Notification.NoAttempts();
            return;
        }
        // Asked before the click is recorded, because IsRewardedClicked makes this condition
        // false.
        if (IsClickTutorialAvailable)
        {
            EventClick?.Invoke();
        }
        if (IsConfirmationDialogAvailable)
        {
            DialogsManager.Instance.ShowRewardedCoinsButtonConfirmationDialog()?.Confirm += OnConfirm;
            Settings.IsConfirmationDialogShown = true;
            // No ad starts on this tap; it waits for the dialog's Confirm, which leads to
            // OnConfirm.
            return;
        }
        // Read before the click, so the flag tells whether an ad was ready at the tap, whatever
        // the click does to IsEnable. The |= below never clears a click recorded earlier.
        bool hasAd = IsEnable;
        BaseClick();
        Settings.IsRewardedClicked |= hasAd;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GameSettings.OnUpdate += UpdateView;
        // Updates raised while the button was disabled were missed, so the view is brought up to
        // date at once.
        UpdateView();
        TryShowClickTutorial();
        CallAnalyticShowEvent();
    }

    protected override void OnDisabled()
    {
        // The event is static and would otherwise keep calling this button, and keep it in memory,
        // after it is gone.
        GameSettings.OnUpdate -= UpdateView;
        base.OnDisabled();
    }

    private void TryShowClickTutorial()
    {
        if (IsClickTutorialAvailable)
        {
            TutorialsController.Instance.SetEvent(TutorialType.GameScreenRewardedButton);
        }
    }

    private void OnConfirm()
    {
        // Set before the click, so RewardCallback finds it however soon the result comes.
        _isTutorial = true;
        BaseClick();
        Settings.IsRewardedClicked = true;
    }
}
