/*
 * Ties a thumb to a ScrollView in both directions, with the view's NormalizedPosition as the only
 * record of where it stands. ThumbBox is worked out from the view at each reading; OnPress notes
 * where the thumb was taken, and OnDrag turns the finger's place back into a position.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Shows which part of a scroll view's content is seen, and moves it when it is dragged. With nothing to scroll it hides.</summary>
public class ScrollBar : TouchArea
{
    private const float ShortestThumb = 48;

    /// <summary>
    /// Distance from the thumb's start to the finger along the bar, set by OnPress for the drags
    /// that follow.
    /// </summary>
    private float _grabbed;
    private Box _shown;

    public required ScrollView View { get; init; }

    public required Art Groove { get; init; }

    public required Art Thumb { get; init; }

    private float Length => View.IsHorizontal ? Size.X : Size.Y;

    private Box ThumbBox
    {
        get
        {
            float window = View.IsHorizontal ? View.Size.X : View.Size.Y;
            // The thumb's share of the bar is the window's share of the content. Bar 400, window
            // 300 and largest offset 900 give 400 * 300 / 1200 = 100. Very long content stops at
            // ShortestThumb, and a bar shorter than that is filled.
            float length = MathF.Min(Length, MathF.Max(ShortestThumb, Length * window / (window + View.LargestOffset)));
            float start = (Length - length) * View.NormalizedPosition;
            return View.IsHorizontal
                ? new Box(Bounds.Min + new Vector2(start, 0), Size with { X = length })
                : new Box(Bounds.Min + new Vector2(0, start), Size with { Y = length });
        }
    }

    protected override bool Covers(Vector2 point) => View.LargestOffset > 0 && Bounds.Grow(Pointer.FingerWidth / 4).Contains(point);

    protected internal override bool TakesDrag(Vector2 movement) => true;

    protected internal override void OnPress(Pointer pointer)
    {
        float place = Along(pointer), start = Along(ThumbBox.Min), length = Along(ThumbBox.Max) - start;
        // A press beside the thumb takes it by its middle, so the OnDrag below brings it under the
        // finger, as far as the ends allow.
        _grabbed = place >= start && place <= start + length ? place - start : length / 2;
        OnDrag(pointer);
    }

    protected internal override void OnDrag(Pointer pointer)
    {
        float free = Length - (Along(ThumbBox.Max) - Along(ThumbBox.Min));
        // Bar 400 and thumb 100 leave 300 free: a finger at 170, grabbed at 20, gives 150 / 300 =
        // 0.5. A thumb that fills the bar leaves nothing to divide by.
        View.NormalizedPosition = free > 0 ? Math.Clamp((Along(pointer) - _grabbed - Along(Bounds.Min)) / free, 0, 1) : 0;
    }

    /// <summary>The list may have scrolled or grown.</summary>
    protected internal override void OnLateFrame(float seconds) => Set(ref _shown, ThumbBox);

    protected override void Draw(Pen pen)
    {
        if (View.LargestOffset > 0)
        {
            pen.Draw(Groove, Bounds);
            pen.DrawResizing(Thumb, ThumbBox);
        }
    }

    private float Along(Pointer pointer) => Along(ToLocal(pointer.Position));

    private float Along(Vector2 point) => View.IsHorizontal ? point.X : point.Y;
}
