/*
 * Draws the round look of the event's button: an icon, a fill that rises with the progress, and a
 * status below. In the usual state UpdateViewAdditionalElements hides all statuses through
 * ResetView and then shows one of three: a reward to collect, the time left, or the end of the
 * event. After a completed level SetupViewState puts back the old numbers, and UpdateViewState
 * moves them to the new ones before it returns to the usual state. The second relies on
 * _isLabelAnimated as the first has set it, so they must be called in that order.
 */
using System.Numerics;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Time;

namespace Norvale.Screens;

/// <summary>The event's icon, in which the progress rises. Below it: the time left, gifts to collect, or that the event is over.</summary>
public sealed class SimpleEventsMainMenuButtonRoundIconView : SimpleEventsMainMenuButtonViewBaseGeneric<SimpleEventsRoundIconMainMenuButtonComponent>
{
    /// <summary>Even without progress a little shows, and before the end a little is missing.</summary>
    private const float ProgressBarMinValue = 0.1f, ProgressBarMaxValue = 1;

    private const float UpdateTime = 1, AttentionScale = 1.2f, AttentionTime = 0.3f, IconSize = 72, Rim = 6;

    private static readonly Vector2 ChipPlace = new(0, -10);
    /// <summary>
    /// The radius is smaller by Rim because the fill is inset by Rim on each side, which keeps its
    /// corners in line with the outer ones.
    /// </summary>
    private static readonly Art Water = Plates.Flat(Theme.Water, Theme.WideRadius - Rim);

    private readonly Picture _eventIconBackground = new() { Anchor = Anchor.Fill, Fit = PictureFit.Inside };
    private readonly Picture _progressFillImage = new(Water)
    {
        Anchor = Anchor.Fill,
        LowerLeftOffset = new Vector2(Rim),
        UpperRightOffset = new Vector2(-Rim),
        FillFrom = FillFrom.Bottom,
    };

    private readonly Picture _eventIcon = new() { Size = new Vector2(IconSize), Position = new Vector2(0, 7), Fit = PictureFit.Inside };
    private readonly Pill _timer = Chip(Pills.Chip(new Label(Texts.Chip with { HasEvenDigits = true })));
    private readonly TimersCombinator _timerView;
    private readonly Pill _statusContainer = Chip(Pills.Chip(""));
    private readonly Pill _panelRewardUnlockedContainer = Chip(Pills.FreeChip(""));
    private readonly Pill _panelEventFinishedContainer = Chip(Pills.Chip(""));
    private readonly Picture _markRewardUnlocked = Mark("gift-closed", 48);
    private readonly Picture _markEventFinished = Mark("tick", 44);
    /// <summary>
    /// Decided in SetupViewState and read in UpdateViewState: whether the numbers move or the
    /// button only pulses.
    /// </summary>
    private bool _isLabelAnimated;

    public SimpleEventsMainMenuButtonRoundIconView()
    {
        Anchor = Anchor.Fill;
        _panelRewardUnlockedContainer.Caption.Saying(LocalizationKeys.MainScreenDialogEntryIconSimpleEventsRewardUnlockedKey);
        _panelEventFinishedContainer.Caption.Saying(LocalizationKeys.MainScreenDialogEntryIconSimpleEventsFinishedKey);
        _timerView = TimersCombinator.ForOffer(_timer.Caption, _timer);
        Add(
            _eventIconBackground,
            _progressFillImage,
            _eventIcon,
            _timerView,
            _timer,
            _statusContainer,
            _panelRewardUnlockedContainer,
            _panelEventFinishedContainer,
            _markRewardUnlocked,
            _markEventFinished);
    }

    private static SimpleEventsLogicModule LogicModule => GameLogic.Instance.SimpleEvents;

    private static SimpleEventsLogicModulePublicInfo Info => LogicModule.Info;

    /// <summary>Before the progress of the level that was just completed.</summary>
    public override void SetupViewState(GameEventAnimationInfoBase info)
    {
        var progress = (SimpleEventsProgressGameEventAnimationInfo)info;
        // Asked before the new value is saved on the next line and kept in the field, so the later
        // animation goes by the state before saving.
        _isLabelAnimated = Info.IsNeedAnimateButtonProgressLabel;
        LogicModule.SaveNewAccumulatedProgressUiValueForButton();
        if (_isLabelAnimated)
        {
            // Hides the timer, gift and finish states, so that only the label with the old numbers
            // is seen while the progress plays.
            ResetView();
            _progressFillImage.Fill = CalculateProgressbarValue(progress.OldRewardProgressValue, progress.RewardUnlockValue);
            UpdateRewardProgressLabel(progress.OldRewardProgressValue, progress.RewardUnlockValue);
            _statusContainer.Active = true;
        }
    }

    public override Tween UpdateViewState(GameEventAnimationInfoBase info)
    {
        var progress = (SimpleEventsProgressGameEventAnimationInfo)info;
        // Nothing was prepared in this case, so the fill and label stay as they are and the button
        // just pulses.
        if (!_isLabelAnimated)
        {
            return PlayAttentionScaleAnimation();
        }
        (int old, int next, int unlock) = (progress.OldRewardProgressValue, progress.RewardProgressValue, progress.RewardUnlockValue);
        // The last whole number on the label. The tween passes through fractions, and comparing
        // with this changes the text and plays the sound once per whole step: from 3 to 5 that is
        // twice, for 4 and 5.
        int shown = old;
        // Fill and label run side by side for the same time, and both stop at the unlock value: 12
        // of 10 ends with a full bar and "10/10". Only then does the last step replace the label
        // with the usual state.
        Sequence update = new Sequence()
            .Then(_progressFillImage.TweenTo(Picture.TweenableFill, CalculateProgressbarValue(next, unlock), UpdateTime))
            .With(Tween.Between(old, Math.Min(next, unlock), UpdateTime, value =>
            {
                if ((int)value != shown)
                {
                    shown = (int)value;
                    UpdateRewardProgressLabel(shown, unlock);
                    AudioController.Instance.PlayAudioAction(AudioActionType.SimpleEventsLabelCounterChange);
                }
            }))
            .Then(() => UpdateViewAdditionalElements(progress.EventData));
        // The pulse is added only when the reward has been reached, and follows the change to the
        // usual state.
        return next >= unlock ? update.Then(PlayAttentionScaleAnimation()) : update;
    }

    public void ResetView()
    {
        // Lets go of the running timer as well as hiding its chip; Initialize is called again when
        // the time is to be shown.
        _timerView.Release();
        foreach (Node state in (ReadOnlySpan<Node>)
            [_timer, _statusContainer, _panelRewardUnlockedContainer, _panelEventFinishedContainer, _markRewardUnlocked, _markEventFinished])
        {
            state.Active = false;
        }
    }

    protected override void UpdateViewAdditionalElements()
    {
        // Without event data the view keeps what it last showed.
        if (Info.CurrentEventData is { } data)
        {
            UpdateViewAdditionalElements(data);
        }
    }

    private static Pill Chip(Pill pill)
    {
        (pill.Anchor, pill.Position) = (Anchor.Bottom, ChipPlace);
        return pill;
    }

    private static Picture Mark(string icon, float size) => new(Assets.Icon(icon, size)) { Anchor = Anchor.TopRight, Position = new Vector2(-12, -10) };

    /// <summary>
    /// Maps the share onto the range from 0.1 to 1: 0 of 10 gives 0.1, 5 of 10 gives 0.55, and 10
    /// or more gives 1. The cast is needed, as whole-number division would turn 5 of 10 into 0.
    /// </summary>
    private static float CalculateProgressbarValue(int value, int max) =>
        ProgressBarMinValue + Math.Clamp((float)value / max, 0, 1) * (ProgressBarMaxValue - ProgressBarMinValue);

    private static float CalculateProgressbarValue(ActivatedSimpleEventData data)
    {
        // A finished event is shown full, whatever progress was reached.
        if (data == Info.FinishedEventData)
        {
            return 1;
        }
        SimpleEventsProgressAnimationInfo progress = Info.ButtonProgressAnimationInfo(data, onlyProgress: true);
        return CalculateProgressbarValue(progress.NewProgressValue, progress.MaxProgressValue);
    }

    private void UpdateViewAdditionalElements(ActivatedSimpleEventData data)
    {
        // Each call starts from a state with everything hidden, so the branches below only have to
        // turn things on.
        ResetView();
        // The cast holds because the surrounding button chooses this view by exactly this
        // component type; data of an event with another look would throw here.
        var look = (SimpleEventsRoundIconMainMenuButtonComponent)data.EventInfo.GetMainMenuButtonComponent();
        (_eventIcon.Art, _eventIconBackground.Art) = (look.Icon.Value, look.Background.Value);
        _progressFillImage.Fill = CalculateProgressbarValue(data);
        // The order sets the priority. A reward not yet collected comes before the time left, even
        // while the event runs. The timer needs this very event to be active and to have a timer;
        // everything else counts as finished.
        if (Info.AnyRewardIsUnlockedButNotAwarded(data))
        {
            _panelRewardUnlockedContainer.Active = _markRewardUnlocked.Active = true;
        }
        else if (data == Info.ActivatedEvenData && Info.IsEventActive && LogicModule.ActiveEventTimer is { } timer)
        {
            _timerView.Initialize(timer, play: true);
            _timer.Active = true;
        }
        else
        {
            _panelEventFinishedContainer.Active = _markEventFinished.Active = true;
        }
    }

    private void UpdateRewardProgressLabel(int value, int max) => _statusContainer.Caption.Text = $"{value}/{max}";

    private Tween PlayAttentionScaleAnimation() => new Sequence()
        .Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.SimpleEventsButtonChangeOnRewardUnlockedState))
        .Then(this.ScaleTo(AttentionScale, AttentionTime).Repeat(2, thereAndBack: true));
}
