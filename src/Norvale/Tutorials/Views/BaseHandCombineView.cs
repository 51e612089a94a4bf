/*
 * Puts a hand's fingertip on the point that the setting gives. Place sets position, scale and
 * rotation afresh; a target to look at, if there is one, replaces the rotation through TurnTo.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Tutorials;

/// <summary>A hand whose fingertip is at the node's place. Without a turn it points to the left.</summary>
public abstract class BaseHandCombineView : CombineView
{
    private const float LeastLength = 1e-5f;

    protected BaseHandCombineView() => Add(new Node { Rotation = 90, Children = { Hand } });

    /// <summary>Upright, about its fingertip.</summary>
    protected Node Hand { get; } = new() { Children = { new Picture(Assets.Icon("hand", 128)) { Position = new Vector2(30, -52) } } };

    public override void Place()
    {
        TutorialSetting setting = TutorialSetting;
        setting.GetPointInfo(out Vector2 point, out float rotation, out Vector2 lookAt);
        WorldPosition = point;
        // TurnTo multiplies the scale, so it must start anew here, or the mirroring would flip
        // back at the next call.
        Scale = setting.CopyTutorialScaleToHand ? setting.Node.Scale : Vector2.One;
        Rotation = rotation;
        if (lookAt.Length() >= LeastLength)
        {
            TurnTo(point - lookAt);
        }
    }

    private void TurnTo(Vector2 away)
    {
        // Equal points give 0 instead of a division by zero. For (-3, 4) the angle is acos(-0.6),
        // about 127 degrees, and being above 90 it also mirrors the hand.
        float angle = away.Length() < LeastLength ? 0 : MathF.Acos(Math.Clamp(away.X / away.Length(), -1, 1)) * (180 / MathF.PI);
        Rotation = away.Y >= 0 ? angle : -angle;
        if (angle > 90)
        {
            Scale *= new Vector2(1, -1);
        }
    }
}
