using Kiln;
using QuenMark.Utils.KilnData;

namespace QuenMark.Utils;

/// <summary>Keeps its node clear of notches and round corners. It looks at them each time it comes on.</summary>
public abstract class BaseSafeAreaComponent : Trait
{
    /// <summary>The sides to keep clear of.</summary>
    public Direction Direction { get; init; }

    /// <summary>Canvas units between the node and the safe area.</summary>
    public float Offset { get; init; }

    protected virtual void Calculate()
    {
    }

    /// <summary>The margin of one side; nothing for sides that it does not keep clear of.</summary>
    protected bool TryGetInset(Direction side, out float inset)
    {
        IScreenHelper area = CanvasScaler.Instance.SafeArea;
        inset = side switch
        {
            Direction.Up => area.OffsetTop,
            Direction.Down => area.OffsetBottom,
            Direction.Left => area.OffsetLeft,
            Direction.Right => area.OffsetRight,
            _ => 0,
        };
        return Direction.HasFlag(side);
    }

    protected override void OnEnabled() => Calculate();
}
