/*
 * Draws the label's text first, then a slightly slanted line over it that reaches beyond both
 * ends.
 */
using Kiln;

namespace Norvale.Looks;

/// <summary>What something cost before: struck out.</summary>
public class OldPrice(string price) : Label(Texts.Body, price)
{
    protected override void Draw(Pen pen)
    {
        base.Draw(pen);
        Box box = Bounds.Grow(7);
        pen.Canvas.DrawLine(box.Min.X, -3, box.Max.X, 3, pen.Stroke(Theme.Coral, 3));
    }
}
