using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Nine parts of other art: corners keep their size, sides stretch along, the middle fills the rest.</summary>
internal sealed class SlicedArt(Art art, Insets border) : Art
{
    public override Vector2 NaturalSize => art.NaturalSize;

    protected internal override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        Vector2 natural = art.NaturalSize;
        // In a box too small for them the corners shrink, or they would overlap.
        float shrink = MathF.Min(1, MathF.Min(size.X / border.Size.X, size.Y / border.Size.Y));
        ReadOnlySpan<float> fromX = [0, border.Left, natural.X - border.Right, natural.X];
        ReadOnlySpan<float> fromY = [0, border.Top, natural.Y - border.Bottom, natural.Y];
        ReadOnlySpan<float> toX = [0, border.Left * shrink, size.X - border.Right * shrink, size.X];
        ReadOnlySpan<float> toY = [0, border.Top * shrink, size.Y - border.Bottom * shrink, size.Y];
        for (int i = 0; i < 9; i++)
        {
            (int x, int y) = (i % 3, i / 3);
            SKRect from = new(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]), to = new(toX[x], toY[y], toX[x + 1], toY[y + 1]);
            if (from.Width <= 0 || from.Height <= 0 || to.Width <= 0 || to.Height <= 0)
            {
                continue;
            }
            int before = canvas.Save();
            canvas.ClipRect(to); // on whole pixels, so that neighbours neither overlap nor leave a gap
            canvas.Translate(to.Left, to.Top);
            canvas.Scale(to.Width / from.Width, to.Height / from.Height);
            canvas.Translate(-from.Left, -from.Top);
            art.DrawAnew(canvas, natural, null);
            canvas.RestoreToCount(before);
        }
    }
}
