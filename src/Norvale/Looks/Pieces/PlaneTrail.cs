/*
 * Moves a plane along a cubic curve while a dotted trail is uncovered from the left behind it.
 * Each time the node is enabled, a tween runs Fly from 0 to 1, which sets the trail's fill and the
 * plane's place and rotation. TrailArt holds the curve's points for both the painting and the
 * flight, so the two agree.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A plane above the game's name. Whenever it comes onto the screen it flies in, and its trail with it.</summary>
public sealed class PlaneTrail : Node
{
    private const float FlightTime = 1.6f;

    private static readonly Art Dotted = new TrailArt();

    private readonly Picture _trail = new(Dotted) { Anchor = Anchor.Fill, FillFrom = FillFrom.Left };
    private readonly Picture _plane = new(Assets.Icon("plane", 80));

    public PlaneTrail()
    {
        (Anchor, Position, Size) = (Anchor.Top, new Vector2(-58, -172), TrailArt.Extent);
        Add(_trail, _plane);
    }

    protected override void OnEnabled() => Tween.Between(0, 1, FlightTime, Fly, Ease.OutQuad);

    private void Fly(float share)
    {
        _trail.Fill = share;
        // The second point, slightly further on, gives the direction of flight. At share 1 it is
        // taken at 1.01, where the formula simply continues past the end.
        SKPoint place = TrailArt.At(share), ahead = TrailArt.At(share + 0.01f);
        // Converts from the art's corner, with y down, to the node's middle, with y up. The 44
        // keeps the plane ahead of the fill's edge: at share 0.5 the curve is at x 217, the plane
        // at 261 and the edge at 238.
        _plane.Position = new Vector2(place.X + 44 - Size.X / 2, Size.Y / 2 - place.Y);
        // The picture itself climbs by 45 degrees.
        _plane.Rotation = MathF.Atan2(place.Y - ahead.Y, ahead.X - place.X) * (180 / MathF.PI) - 32;
    }

    private sealed class TrailArt : Art
    {
        public static readonly Vector2 Extent = new(476, 56);

        /// <summary>
        /// Rise lies above the picture but only pulls the curve, which itself stays inside Extent.
        /// </summary>
        private static readonly SKPoint Start = new(2, 54), Rise = new(130, -30), Sink = new(290, 20), End = new(474, 12);

        public override Vector2 NaturalSize => Extent;

        /// <summary>Where the curve is after a share of its way.</summary>
        public static SKPoint At(float share)
        {
            float rest = 1 - share;
            // The Bézier formula for the same four points that Paint gives to CubicTo; change both
            // together.
            Vector2 place = rest * rest * rest * V(Start) + 3 * rest * rest * share * V(Rise) + 3 * rest * share * share * V(Sink) + share * share * share * V(End);
            return new SKPoint(place.X, place.Y);

            static Vector2 V(SKPoint point) => new(point.X, point.Y);
        }

        protected override void Paint(SKCanvas canvas, Vector2 size)
        {
            using SKPathBuilder curve = new();
            curve.MoveTo(Start);
            curve.CubicTo(Rise, Sink, End);
            using SKPath path = curve.Detach();
            Dots.Draw(canvas, path, Theme.White.Fade(0.85f), 4, 4, 11);
        }
    }
}
