using System.Numerics;

namespace Kiln;

/// <summary>Looks like another node wherever that goes, in the place that it had at first. It takes no input.</summary>
public sealed class Reflection : Node
{
    private readonly Node _original;

    public Reflection(Node original)
    {
        _original = original;
        (Anchor, Pivot, Size) = (original.Anchor, original.Pivot, original.Size);
        (Position, Scale, Rotation) = (original.Position, original.Scale, original.Rotation);
        TakesInput = false;
    }

    private protected override void DrawChildren(Pen pen, in Matrix3x2 world, float alpha)
    {
        if (_original.IsLive && Matrix3x2.Invert(_original.LocalMatrix(), out Matrix3x2 back))
        {
            _original.DrawTree(pen, back * world, alpha);
        }
    }
}
