/*
 * Makes a slider work as an on/off switch, turned by a click or a drag. Turn flips CurrentState,
 * then a sequence moves Value to 0 or 1, changes the label halfway and ends in OnStateChange,
 * which allows the next turn and calls the callback given to Init. SwitchOnOffSetting adds sounds
 * and applies the state to its sound group. OnOffView is independent of both and cross-fades two
 * nodes.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Services.Audio;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>A slider with two ends, for on and off, and a label that names the end it is at.</summary>
public class UISwitch : Slider
{
    private static readonly Tweenable<Slider, float> TweenableValue =
        Tweenable.Of<Slider>(static slider => slider.Value, static (slider, value) => slider.Value = value);

    private readonly LocalizedComponent _labelValue = new();
    private Action<bool>? _onStateChange;
    /// <summary>
    /// Not null while the switch is moving, which makes it the lock that Turn checks.
    /// </summary>
    private Sequence? _sequence;
    /// <summary>
    /// Set by a drag and cleared by a press, so that a click which ends a drag does not turn the
    /// switch a second time.
    /// </summary>
    private bool _isBeginDraw;
    /// <summary>
    /// Where the pointer was at the press or the last drag event; movement is measured from step to
    /// step, not from the press.
    /// </summary>
    private float _pointerX;

    public required Label LabelValue
    {
        init => value.Add(_labelValue);
    }

    public required string OnKey { get; init; }

    public required string OffKey { get; init; }

    /// <summary>Seconds from one end to the other.</summary>
    public float TweenSpeed { get; init; } = 0.25f;

    public bool CurrentState { get; private set; }

    /// <summary>Shows a state without telling anybody.</summary>
    public void Init(bool state, Action<bool> onStateChange)
    {
        (CurrentState, Value, _onStateChange) = (state, state ? 1 : 0, onStateChange);
        ShowKey();
    }

    /// <summary>To the other end, unless it is still on its way.</summary>
    public virtual void Turn()
    {
        // A turn asked for during the movement is dropped, not queued.
        if (_sequence is not null)
        {
            return;
        }
        // Flipped before the movement starts, so CurrentState names the end it is heading for.
        // With the default TweenSpeed the label follows after 0.125 seconds and the callback after
        // 0.25.
        CurrentState = !CurrentState;
        _sequence = new Sequence()
            .Then(this.TweenTo(TweenableValue, CurrentState ? 1 : 0, TweenSpeed))
            .At(TweenSpeed / 2, ShowKey)
            .WhenCompleted(OnStateChange);
    }

    protected virtual void OnStateChange()
    {
        // Cleared before the callback, so that the callback itself may call Turn.
        _sequence = null;
        _onStateChange?.Invoke(CurrentState);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Before Init the state is false, so the label starts with OffKey.
        ShowKey();
    }

    protected override void OnPress(Pointer pointer) => (_isBeginDraw, _pointerX) = (false, pointer.Position.X);

    /// <summary>A movement towards the other end is enough.</summary>
    protected override void OnDrag(Pointer pointer)
    {
        float movement = pointer.Position.X - _pointerX;
        (_isBeginDraw, _pointerX) = (true, pointer.Position.X);
        // Turns when direction and state disagree. While on, a step of -3 gives false != true and
        // turns it off; a step of +3 gives true != true and changes nothing.
        if (movement > 0 != CurrentState)
        {
            Turn();
        }
    }

    protected override void OnDragLost(Pointer pointer)
    {
    }

    protected override void OnClick()
    {
        if (!_isBeginDraw)
        {
            Turn();
        }
    }

    private void ShowKey() => _labelValue.SetKey(CurrentState ? OnKey : OffKey);
}

/// <summary>Switches a group of sounds.</summary>
public sealed class SwitchOnOffSetting : UISwitch
{
    public required SoundGroup AudioMixerGroup { get; init; }

    public void ReInit(bool state, Action<bool> onStateChange)
    {
        // Init leaves the sound group alone, so the state is applied to it separately; the
        // callback is not called.
        Init(state, onStateChange);
        AudioMixerGroup.OnOff(state);
    }

    public override void Turn()
    {
        AudioController.Instance.PlayAudioAction(AudioActionType.SettingsSwitch);
        base.Turn();
    }

    protected override void OnStateChange()
    {
        // The group is switched first, so the sound and the callback already meet the new state.
        AudioMixerGroup.OnOff(CurrentState);
        AudioController.Instance.PlayAudioAction(AudioActionType.SettingsSwitch);
        base.OnStateChange();
    }
}

/// <summary>Fades between the look of on and the look of off.</summary>
public sealed class OnOffView : Node
{
    private const float FadeTime = 0.5f;

    private readonly Node _on, _off;

    public OnOffView(Node on, Node off)
    {
        (_on, _off) = (on, off);
        Add(on, off);
    }

    public void ChangeAnimation(bool state)
    {
        Fade(_on, state);
        Fade(_off, !state);
    }

    private static void Fade(Node look, bool isShown)
    {
        // Ends fades left from an earlier change, which would otherwise work against the new one.
        look.KillTweens();
        // The curves keep the two looks from overlapping much: halfway through a full change, the
        // old one has about 0.03 of its alpha left and the new one has reached about 0.03.
        look.FadeTo(isShown ? 1 : 0, FadeTime, isShown ? Ease.InQuint : Ease.OutQuint);
    }
}
