/*
 * Gives a mechanic's picture on a cell its default behaviour: empty sequences instead of null, so
 * callers can chain any animation unchecked.
 */
using Kiln;

namespace Norvale.Screens;

/// <summary>What a mechanic shows on a cell.</summary>
public abstract class BaseCrosswordMechanicsView : Node
{
    public virtual Tween PlayCreateAnimation() => new Sequence();

    public virtual Tween PlayHideAnimation() => new Sequence();

    public virtual Tween PlayIdleAnimation() => new Sequence();

    public virtual void ResetAnimation()
    {
    }

    public virtual void ResetView()
    {
    }
}
