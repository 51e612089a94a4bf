/*
 * Shows an event's chain of rewards under a header, with either the current progress or a notice
 * that the event is over. Initialize must set _data before ShowDialog, which pays the reached
 * rewards, fills labels and status, starts the tiles from what was last seen, and only then saves
 * the new progress as seen. While open, the dialog listens for language and event changes.
 * CloseDialog finishes a running animation and stops listening; ReleasePoolItem releases the
 * tiles' views and the timers. _isOldEventLastShow is fixed on opening and steers both the
 * animation and the button's text.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Time;

namespace Norvale.Dialogs;

/// <summary>The ten rewards of an event. Opening it pays what was reached; then it shows what has happened since the last time.</summary>
public sealed partial class SimpleEventsChainOfTilesRewardsDialogController : CardDialogController
{
    private const float ListenersDelay = 0.6f, HeaderRoom = 252;

    /// <summary>With the space that dialogs leave between their parts.</summary>
    private const float StatusHeight = 80;

    private static readonly Vector2 BelowCounters = new(0, -18);

    private readonly SimpleEventsHeaderView _header = new();
    private readonly Pill _activeEventTimer = Pills.Timer("");
    private readonly TimersCombinator _activeEventTimerView;
    private readonly Label _nextEventTimer = new(Texts.Body) { Position = new Vector2(0, -24) };
    private readonly TimersCombinator _nextEventTimerView;
    private readonly Label _eventTaskDescription = new(Texts.Body) { Position = new Vector2(0, 20), MaxWidth = Theme.ContentWidth };
    private readonly Label _eventFinishedLabel = new(Texts.Row) { MaxWidth = Theme.ContentWidth };
    /// <summary>
    /// Holds the bar, the icon and the numbers, so that one switch of Active hides all three.
    /// </summary>
    private readonly Node _currentTileProgressRect;
    private readonly Picture _eventProgressElementIcon = new() { Size = new Vector2(60), Position = new Vector2(-238, 0), Fit = PictureFit.Inside };
    private readonly ProgressBar _currentTileProgress = Bars.Progress(388);
    private readonly Label _currentTileProgressLabel = new(Texts.Small) { Anchor = Anchor.Right, Pivot = new Vector2(1, 0.5f) };
    private readonly SimpleEventsChainOfTilesView _rewardsTilesViews = new();
    private readonly PushButton _bottomButton = Buttons.Main("");
    private ActivatedSimpleEventData _data = null!;
    /// <summary>
    /// Set only when progress has grown since the last look; null again once it was forced to its
    /// end.
    /// </summary>
    private Sequence? _showAnimation;

    /// <summary>The event is over, has rewards left to give, and the next one runs already.</summary>
    private bool _isOldEventLastShow;

    public SimpleEventsChainOfTilesRewardsDialogController()
    {
        _activeEventTimerView = TimersCombinator.ForOffer(_activeEventTimer.Caption, _activeEventTimer);
        _nextEventTimerView = TimersCombinator.ForOffer(_nextEventTimer, _nextEventTimer, LocalizationKeys.DialogSimpleEventsFinishedTimerDescriptionKey);
        _currentTileProgress.Position = new Vector2(-30, 0);
        _currentTileProgressRect = new Node
        {
            Size = new Vector2(Theme.ContentWidth, Bars.Height),
            Position = new Vector2(0, -30),
            Children = { _currentTileProgress, _eventProgressElementIcon, _currentTileProgressLabel },
        };
        PushButton info = Buttons.Small("info", 64);
        (info.Anchor, info.Position) = (Anchor.BottomRight, new Vector2(-72, 44));
        _header.Add(info, _activeEventTimer, _activeEventTimerView, _nextEventTimerView);
        (_activeEventTimer.Anchor, _activeEventTimer.Position) = (Anchor.Bottom, new Vector2(0, 2));
        _eventFinishedLabel.Saying(LocalizationKeys.DialogSimpleEventsFinishedTitleKey);
        Card = DialogCard.WithRibbon("");
        (Card.Padding, Card.Position) = (Card.Padding with { Top = HeaderRoom }, BelowCounters);
        Card.Add(_header);
        _header.SiblingIndex = 1; // below the ribbon
        // A node of fixed height holds both versions of the status, running and finished, so the
        // tiles below keep their place when one gives way to the other.
        Card.Add(
            new Node
            {
                Size = new Vector2(Theme.ContentWidth, StatusHeight),
                Children = { _eventTaskDescription, _currentTileProgressRect, _eventFinishedLabel, _nextEventTimer },
            },
            _rewardsTilesViews,
            _bottomButton);
        AddBehindCard(new RewardCounters("event_rewards"));
        info.Clicked += OnInfoButtonClick;
        _bottomButton.Clicked += OnBottomButtonClick;
    }

    private static SimpleEventsLogicModule LogicModule => GameLogic.Instance.SimpleEvents;

    private static SimpleEventsLogicModulePublicInfo Info => LogicModule.Info;

    /// <summary>The player can still do something for it.</summary>
    private bool IsRunning => _data == Info.ActivatedEvenData && Info.IsEventActiveLightCheck;

    public override object GetKey() => DialogType.SimpleEventsChainOfTilesRewardsDialog;

    public void Initialize(ActivatedSimpleEventData data) => _data = data;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        ScreensRouter.Instance.PlayerItemPanelsSorter.IsInCorner = true;
        // Taken before the rewards are paid on the next line, since afterwards nothing may be left
        // unawarded and the flag would come out false.
        _isOldEventLastShow = _data == Info.FinishedEventData && Info.AnyRewardIsUnlockedButNotAwardedInFinishedEventAndStartedNewEvent;
        // The indexes of the steps paid just now, by which the tiles know which of them to
        // complete.
        List<int> paid = LogicModule.HandleAccumulatedProgress(_data, ListenersDelay);
        UpdateDialogLabels();
        UpdateDialogMainPartViews();
        // Has to come before the saving below, because it reads the progress seen last time; with
        // the new value there would be nothing to animate.
        UpdateTilesViews(paid);
        if (_data == Info.CurrentEventData) // of the next one, the player has seen nothing here
        {
            LogicModule.SaveNewAccumulatedProgressUiValueForDialog();
            LogicModule.SaveNewAccumulatedProgressUiValueForButton();
        }
        // Each ShowDialog adds these handlers once and CloseDialog removes them; left in place,
        // they would run twice after the next opening.
        Localization.Instance.Controller.OnLanguageChange += UpdateDialogLabels;
        LogicModule.OnEventActivated += OnEventsChanged;
        LogicModule.OnEventFinished += OnEventsChanged;
    }

    public override void CloseDialog(bool withAnimation)
    {
        TryForceStopDialogShowAnimations();
        Localization.Instance.Controller.OnLanguageChange -= UpdateDialogLabels;
        LogicModule.OnEventActivated -= OnEventsChanged;
        LogicModule.OnEventFinished -= OnEventsChanged;
        base.CloseDialog(withAnimation);
    }

    public override void ReleasePoolItem()
    {
        // A tile adds reward views on each Initialize without clearing the old ones, so a dialog
        // shown again would otherwise hold both sets.
        Array.ForEach(_rewardsTilesViews.Tiles, static tile => tile.Release());
        _activeEventTimerView.Release();
        _nextEventTimerView.Release();
        ScreensRouter.Instance.PlayerItemPanelsSorter.IsInCorner = false;
        base.ReleasePoolItem();
    }

    /// <summary>
    /// Refreshes texts and status only; the tiles and their animation go on as they were.
    /// </summary>
    private void OnEventsChanged()
    {
        UpdateDialogLabels();
        UpdateDialogMainPartViews();
    }

    /// <summary>
    /// Also the handler for a language change, so it reads the texts anew each time. The cast
    /// requires the event to have a rewards component of this kind.
    /// </summary>
    private void UpdateDialogLabels()
    {
        var look = (SimpleEventsChainOfTilesRewardsDialogInfoComponent)_data.EventInfo.GetRewardsDialogComponent();
        Card.Title.Text = look.Title.GetCurrentLanguageText(canReturnDefault: false);
        _eventTaskDescription.Text = look.EventTaskDescription.GetCurrentLanguageText(canReturnDefault: false);
        _bottomButton.Caption!.Text = Localization.Instance.Controller.Get(
            _isOldEventLastShow ? LocalizationKeys.DialogSimpleEventsFinishedNewEventStartedCloseKey
            : IsRunning ? LocalizationKeys.DialogSimpleEventsActiveContinueKey
            : LocalizationKeys.DialogSimpleEventsFinishedCloseKey);
    }

    private void UpdateDialogMainPartViews()
    {
        var look = (SimpleEventsChainOfTilesRewardsDialogInfoComponent)_data.EventInfo.GetRewardsDialogComponent();
        _header.UpdateView(look);
        _eventProgressElementIcon.Art = look.ProgressElementIcon.Value;
        // A timer that was started again has lost its listeners.
        _activeEventTimerView.Release();
        _nextEventTimerView.Release();
        bool isRunning = IsRunning;
        _activeEventTimer.Active = _currentTileProgressRect.Active = _eventTaskDescription.Active = isRunning;
        _eventFinishedLabel.Active = !isRunning;
        ITimer? next = isRunning ? null : LogicModule.NextEventWaitingTimer;
        // A missing timer makes this comparison false, so next is known to exist when the timer
        // view is started below.
        _nextEventTimer.Active = next?.TotalTime > TimeSpan.Zero;
        // Moves up to make room for the timer beneath it, which sits at -24, or stays in the
        // middle when it is alone.
        _eventFinishedLabel.Position = new Vector2(0, _nextEventTimer.Active ? 22 : 0);
        if (_nextEventTimer.Active)
        {
            _nextEventTimerView.Initialize(next!, play: true);
        }
        if (isRunning)
        {
            if (LogicModule.ActiveEventTimer is { } timer)
            {
                _activeEventTimerView.Initialize(timer, play: true);
            }
            // Shows the present progress at once, unlike the tiles: 3 of 15 points give the text
            // 3/15 and a value of 0.2.
            SimpleEventsProgressAnimationInfo progress = Info.ButtonProgressAnimationInfo(_data, onlyProgress: true);
            _currentTileProgressLabel.Text = $"{progress.NewProgressValue}/{progress.MaxProgressValue}";
            _currentTileProgress.Value = (float)progress.NewProgressValue / progress.MaxProgressValue;
        }
    }

    private void OnInfoButtonClick()
    {
        // Finishes the animation first, so it does not go on behind the tutorial.
        TryForceStopDialogShowAnimations();
        LogicModule.ShowEventTutorialDialog(_data);
    }

    /// <summary>From the main screen, it leads straight into a level.</summary>
    private void OnBottomButtonClick()
    {
        // Closing comes first and does not depend on the event; the rest happens only while the
        // event runs and the main screen is the current one.
        CloseDialog();
        if (!IsRunning || ScreensRouter.Instance.CurrentScreen != AppScreenType.Main)
        {
            return;
        }
        DialogsManager.Instance.CloseAllActiveDialogs(force: true);
        // Set before the game screen is asked for, so the source is in place when the level opens.
        AnalyticsController.LevelOpenSource = LogicModule.GetEventTaskTypeBiAnalyticsSourceName(_data);
        AudioController.Instance.TransitBackgroundMusic(ScreenTransitionType.MainToGame);
        ScreensRouter.Instance.ShowGameScreen(null, animated: true, forceReinit: false);
    }

    /// <summary>Skips to the end of everything that still has to play.</summary>
    private void TryForceStopDialogShowAnimations()
    {
        if (_showAnimation is not { } running)
        {
            return;
        }
        // Cleared before Complete, so a step that leads back here during it finds nothing to stop.
        _showAnimation = null;
        // Runs the remaining steps too, and some of them start flights; that is why the flights
        // are completed after it and not before.
        running.Complete(withSteps: true);
        Array.ForEach(_rewardsTilesViews.Tiles, static tile => tile.CompleteFlights());
        PlayerInventory.Instance.CloudPlayerData.Coins.UpdateCoinsViews();
    }
}
