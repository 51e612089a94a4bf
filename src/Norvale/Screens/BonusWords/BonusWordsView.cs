/*
 * Shows the progress of the current bonus word task as a ring and a label on a button that opens
 * the bonus words dialog. The numbers come from GameLogic's BonusWords module; the view keeps only
 * what the ring shows now. When a word arrives, PlayPulseAnimation swells the button, updates the
 * progress at the peak and shrinks it again. A received reward, or the view being enabled, sets
 * the progress without animation.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Tutorials;

namespace Norvale.Screens;

/// <summary>The suitcase for bonus words: they fly into it, and it shows how full it is.</summary>
public sealed class BonusWordsView : Node, IEventClick
{
    private const float PulseScale = 1.3f, PulseTime = 0.3f, SecondsForWhole = 1.2f;

    private readonly PushButton _pulseAnimationRectContainer = Buttons.Round("bonus-words");
    private readonly ProgressRing _progressBar = new() { Position = new Vector2(0, 3) };
    private readonly Pill _progressBarLabel = Pills.Chip("");
    /// <summary>
    /// Not null while a pulse is on its way; OnEnabled reads this to leave the update to the pulse.
    /// </summary>
    private Tween? _pulseAnimation;

    public BonusWordsView()
    {
        Size = new Vector2(96);
        (_progressBarLabel.Anchor, _progressBarLabel.Position) = (Anchor.Bottom, new Vector2(0, -8));
        _pulseAnimationRectContainer.Front.Add(_progressBar);
        _pulseAnimationRectContainer.Add(_progressBarLabel);
        Add(_pulseAnimationRectContainer);
        _pulseAnimationRectContainer.Clicked += OnClick;
        Traits.Add(new BonusWordsButtonTutorialLogic().Explaining(this, fingertip: new Vector2(46, 4)));
    }

    public event Action? EventClick;

    /// <summary>Where the letters fly.</summary>
    public Node CollectBonusWordsTargetRect => _pulseAnimationRectContainer;

    private static BonusWordsLogicModule LogicModule => GameLogic.Instance.BonusWords;

    /// <summary>
    /// Cuts off rather than rounds, so 0.999 gives 99 and the full hundred never shows too early.
    /// </summary>
    public static string GetTaskPercentText(float fraction) => Numbers.WritePercent((int)(fraction * 100));

    public static string GetTaskIsReadyText() =>
        Localization.Instance.Controller.Get(LocalizationKeys.GameScreenButtonBonusWordsProgressReadyKey);

    public Tween PlayPulseAnimation(bool withSound)
    {
        _pulseAnimation?.Kill(); // it alone: the view may be fading in
        Sequence pulse = new Sequence { Target = this };
        if (withSound)
        {
            pulse.Then(static () => AudioController.Instance.PlayAudioAction(AudioActionType.BonusWordFlyFinish));
        }
        // The update sits between the two scalings, so the ring starts to fill when the button is
        // largest. The pulse does not wait for the ring, which may still be filling when the
        // button is back at its size.
        return _pulseAnimation = pulse
            .Then(_pulseAnimationRectContainer.ScaleTo(PulseScale, PulseTime))
            .Then(() => UpdateViews(withAnimation: true))
            .Then(_pulseAnimationRectContainer.ScaleTo(1, PulseTime))
            .WhenEnded(() => _pulseAnimation = null);
    }

    /// <summary>
    /// Has no parameters so that it can be subscribed to OnRewardReceived, and removed again as the
    /// same method.
    /// </summary>
    public void UpdateViewsWithoutAnimation() => UpdateViews(withAnimation: false);

    public void UpdateViews(bool withAnimation)
    {
        BonusWordsTaskData task = LogicModule.CurrentTask;
        float from = _progressBar.Value, to = MathF.Min(1, task.Progress);
        // A ring that is already full on a completed task has nothing to animate, and going on
        // would play the completion sound again with each further word.
        if (!withAnimation || (from >= 1 && task.IsCompleted))
        {
            _progressBar.Value = to;
            Say(task.IsCompleted ? GetTaskIsReadyText() : GetTaskPercentText(to));
            return;
        }
        // The time grows with the distance: from 0.25 to 0.75 takes 0.6 seconds. When the ring has
        // to go back, as for a new task, the distance counts as zero and so does the time.
        float seconds = MathF.Max(0, to - from) * SecondsForWhole;
        _progressBar.TweenTo(ProgressRing.TweenableValue, to, seconds);
        // The label runs over the same range and time as the ring, so both agree. The ready text
        // and its sound wait for the end.
        Tween.Between(from, to, seconds, fraction => Say(GetTaskPercentText(fraction))).WhenCompleted(() =>
        {
            if (task.IsCompleted)
            {
                AudioController.Instance.PlayAudioAction(AudioActionType.BonusWordTaskComplete);
                Say(GetTaskIsReadyText());
            }
        });
    }

    /// <summary>
    /// Killing the pulse alone could leave the button at a size between 1 and 1.3, so the scale is
    /// set back by hand.
    /// </summary>
    public void ResetAnimations()
    {
        _pulseAnimation?.Kill();
        _pulseAnimationRectContainer.Scale = Vector2.One;
    }

    /// <summary>
    /// Rewards that came while the view was disabled were not heard, so the progress is read afresh
    /// here. During a pulse that is left out, or the ring would jump to its goal before the
    /// animated update.
    /// </summary>
    protected override void OnEnabled()
    {
        LogicModule.OnRewardReceived += UpdateViewsWithoutAnimation;
        if (_pulseAnimation is null)
        {
            UpdateViewsWithoutAnimation();
        }
    }

    protected override void OnDisabled() => LogicModule.OnRewardReceived -= UpdateViewsWithoutAnimation;

    private void Say(string progress) => _progressBarLabel.Caption.Text = progress;

    private void OnClick()
    {
        // The dialog is requested first, so listeners of EventClick run after that call.
        DialogsManager.Instance.ShowBonusWordsDialog("button_click");
        EventClick?.Invoke();
    }
}
