/*
 * Adds shorthands for tweens: a completion callback, a new length in seconds, and tweens of a
 * node's offsets or a label's outline color. With snapping, the offset methods use the static
 * tweenables kept here instead of the node's own.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace QuenMark.Utils;

public static class GlideExtensions
{
    private const float ShortestDuration = 0.001f;

    /// <summary>
    /// Rounds as it writes, so each step lands on whole units: 10.4 is stored as 10.
    /// </summary>
    private static readonly Tweenable<Node, Vector2> WholeUpperRightOffset =
        Tweenable.Of<Node>(node => node.UpperRightOffset, (node, value) => node.UpperRightOffset = Vector2.Round(value));
    private static readonly Tweenable<Node, Vector2> WholeLowerLeftOffset =
        Tweenable.Of<Node>(node => node.LowerLeftOffset, (node, value) => node.LowerLeftOffset = Vector2.Round(value));

    extension<T>(T tween) where T : Tween
    {
        /// <summary>After what the tween calls at its completion already.</summary>
        public T OnCompletion(Action callback) => tween.WhenCompleted(callback);

        /// <summary>Makes it take a number of seconds, in all or for each loop. An endless tween has only loops.</summary>
        public T SetDuration(float duration, bool includeLoops = true)
        {
            // FullDuration covers the loops together. An endless tween has no such total, so its
            // single loop is measured.
            float length = includeLoops && tween.Loops > 0 ? tween.FullDuration : tween.Duration;
            if (!tween.IsOver && length > 0)
            {
                // The speed changes, not the tween's own duration: 2 seconds that shall take 0.5
                // run at speed 4. The lower limit keeps a duration of 0 from dividing by zero.
                tween.Speed = length / MathF.Max(duration, ShortestDuration);
            }
            return tween;
        }
    }

    extension(Node node)
    {
        public ValueTween<Vector2> DOOffsetMax(Vector2 endValue, float duration, bool snapping = false) =>
            node.TweenTo(snapping ? WholeUpperRightOffset : Node.TweenableUpperRightOffset, endValue, duration);

        public ValueTween<Vector2> DOOffsetMin(Vector2 endValue, float duration, bool snapping = false) =>
            node.TweenTo(snapping ? WholeLowerLeftOffset : Node.TweenableLowerLeftOffset, endValue, duration);
    }

    public static ValueTween<SKColor> DoOutlineColor(this Label label, SKColor endColor, float duration) =>
        label.TweenTo(Label.TweenableOutlineColor, endColor, duration);
}
