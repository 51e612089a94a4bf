/*
 * Pops a card up from a smaller, invisible state. OnStartAnimation has to come first, since the
 * tween only names the ends.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>How the card of a dialog pops up.</summary>
public sealed class DialogCardAnimation : BaseDialogElementAnimation
{
    public override void OnStartAnimation() => (Node.Alpha, Node.Scale) = (0, new Vector2(Theme.DialogOpenScale));

    /// <summary>
    /// Growth and fade start together but last differently, and both times come from the theme, not
    /// from AnimationDurationScaler.
    /// </summary>
    public override Tween GetTweenAnimation() => new Sequence()
        .Then(Node.ScaleTo(1, Theme.DialogOpenTime, Theme.DialogOpenEase))
        .With(Node.FadeTo(1, Theme.DialogCloseTime));
}
