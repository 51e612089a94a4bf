/*
 * A toggle whose knob follows IsOn by comparison, not by notice: each late frame checks it against
 * what the knob last showed and starts a slide if they differ. So a change is shown whether it
 * came from a click or from code. On enabling, the knob jumps instead.
 */
using System.Numerics;
using Kiln;
using Norvale.Services.Audio;

namespace Norvale.Looks;

/// <summary>On or off; its knob slides.</summary>
public class Switch : Toggle
{
    private static readonly Art Off = Plates.Flat(Theme.Rgb(0xB9AE97), null);
    private static readonly Art On = new PlateArt { Top = Tone.Sea.Top, Light = Theme.DeepSea };

    private readonly Picture _knob = new(Plates.Knob) { Size = new Vector2(42), Anchor = Anchor.Left, Position = new Vector2(26, 0) };
    private bool _isShownOn;

    public Switch()
    {
        (Size, Face, OnFace) = (new Vector2(96, 52), Off, On);
        Add(_knob);
    }

    public override void Click() => OnClickSound.Around(base.Click, AudioActionType.SettingsSwitch);

    protected override void OnEnabled() => MoveKnob(0);

    protected override void OnLateFrame(float seconds) => MoveKnob(Theme.ReleaseTime);

    protected override bool Covers(Vector2 point) => Bounds.Grow(6).Contains(point);

    private void MoveKnob(float seconds)
    {
        if (_isShownOn == IsOn)
        {
            return;
        }
        // Noted before the move, or the next frame would start the slide anew.
        _isShownOn = IsOn;
        _knob.KillTweens();
        // Counted from the left edge: 26 when off, 70 when on at a width of 96.
        Vector2 place = new(IsOn ? Size.X - 26 : 26, 0);
        if (seconds == 0)
        {
            _knob.Position = place;
        }
        else
        {
            _knob.MoveTo(place, seconds);
        }
    }
}
