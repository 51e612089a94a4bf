/*
 * Stacks an open arrow picture over a closed one and unlocks by fading in the upper one, while the
 * container of both jumps forward and back.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Dialogs;

/// <summary>Leads from one reward to the next, and lights up when that one is opened.</summary>
public sealed class SimpleEventsChainOfTilesArrowView : Node
{
    private const float OffsetTime = 0.25f, BackgroundDelay = 0.1f, BackgroundTime = 0.3f;

    /// <summary>
    /// Applied to the inner container, not to the node, whose position and rotation the chain sets;
    /// so the leap of 8 follows the direction in which the arrow is turned.
    /// </summary>
    private static readonly Vector2 Offset = new(8, 0);

    private readonly Node _arrowsContainer = new();
    private readonly Picture _unlocked = new(ChainArrowArt.Open);

    public SimpleEventsChainOfTilesArrowView()
    {
        _arrowsContainer.Add(new Picture(ChainArrowArt.Closed), _unlocked);
        Add(_arrowsContainer);
    }

    public void Initialize(bool isUnlocked)
    {
        _arrowsContainer.Position = Vector2.Zero;
        _unlocked.Alpha = isUnlocked ? 1 : 0;
    }

    /// <summary>It leaps towards the reward.</summary>
    public Tween PlayUnlockAnimation()
    {
        Initialize(isUnlocked: false);
        return new Sequence()
            .Then(_arrowsContainer.MoveTo(Offset, OffsetTime, Ease.OutQuad).Repeat(2, thereAndBack: true))
            .At(BackgroundDelay, _unlocked.FadeTo(1, BackgroundTime));
    }
}
