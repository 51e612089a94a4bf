/*
 * Fades and scales one picture on a cell, and remembers the tween it started last. Both play
 * methods finish that tween through ResetAnimation before they set their start values, so two
 * tweens of this class do not pull at the icon together. ResetView does the same and leaves the
 * icon fully visible at normal size.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Screens;

/// <summary>One picture in the middle of the cell.</summary>
public class BaseAnimCrosswordMechanicsView : BaseCrosswordMechanicsView
{
    private const float CreateIconDuration = 1, HideIconDuration = 1.5f, OverScaleValue = 1.3f;

    private Tween? _animation;

    /// <param name="share">How much of the cell it fills.</param>
    public BaseAnimCrosswordMechanicsView(Art icon, float share)
    {
        // A share of 0.8 gives a margin of 0.1, so the icon spans 0.1 to 0.9 on both axes.
        Vector2 margin = new((1 - share) / 2);
        Anchor = Anchor.Fill;
        Add(Icon = new Picture(icon) { Anchor = new Anchor(margin, Vector2.One - margin) });
    }

    /// <summary>It grows larger than it is before it settles.</summary>
    public bool OverScale { get; init; }

    protected Picture Icon { get; }

    public override Tween PlayCreateAnimation()
    {
        ResetAnimation();
        (Icon.Alpha, Icon.Scale) = (0, Vector2.Zero);
        Sequence create = new Sequence()
            .Then(Icon.FadeTo(1, CreateIconDuration))
            .With(Icon.ScaleTo(OverScale ? OverScaleValue : 1, CreateIconDuration));
        // With OverScale it takes 1 second to reach 1.3 and half a second to return to 1.
        return _animation = OverScale ? create.Then(Icon.ScaleTo(1, CreateIconDuration / 2)) : create;
    }

    public override Tween PlayHideAnimation()
    {
        ResetAnimation();
        Icon.Alpha = 1;
        return _animation = Icon.FadeTo(0, HideIconDuration);
    }

    /// <summary>
    /// The field is emptied before Complete runs, so a completion handler that calls back in here
    /// finds null and does not complete the same tween twice.
    /// </summary>
    public override void ResetAnimation()
    {
        (Tween? last, _animation) = (_animation, null);
        last?.Complete();
    }

    public override void ResetView()
    {
        ResetAnimation();
        (Icon.Alpha, Icon.Scale) = (1, Vector2.One);
    }
}
