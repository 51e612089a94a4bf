/*
 * Moves a node by an offset while it is on, and puts it back when it goes off.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Modules;

public sealed class UIMoveAnimation : BaseUIAnimation
{
    private Vector2 _startPosition;

    /// <summary>Moves by as much as this node stands from its anchor.</summary>
    public required Node MoveAnchore { get; init; }

    protected override Tween GetAnimation() => Node.MoveBy(MoveAnchore.Position, Duration);

    protected override void OnEnabled()
    {
        // Stored before the base starts the tween, or the place to return to could already be a
        // moved one.
        _startPosition = Node.Position;
        base.OnEnabled();
    }

    protected override void OnDisabled()
    {
        Node.Position = _startPosition;
        base.OnDisabled();
    }
}
