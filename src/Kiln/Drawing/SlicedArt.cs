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
        // Painted as large as it will be seen, so that vector art has sharp corners.
        SKMatrix matrix = canvas.TotalMatrix;
        float scale = new Vector2(matrix.ScaleX, matrix.SkewY).Length();
        Vector2 pixels = Vector2.Max(art.NaturalSize * scale, Vector2.One);
        using SKSurface surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(pixels.X), (int)MathF.Ceiling(pixels.Y)));
        surface.Canvas.Scale(scale);
        art.DrawAnew(surface.Canvas, art.NaturalSize, null);
        using SKImage whole = surface.Snapshot();
        int before = canvas.Save();
        canvas.Scale(1 / scale);
        canvas.DrawImageNinePatch(whole, FindMiddle(pixels, scale), new SKRect(0, 0, size.X * scale, size.Y * scale), SKFilterMode.Linear);
        canvas.RestoreToCount(before);
    }

    /// <summary>Never nothing: a border from outside may be wider than the picture.</summary>
    private SKRectI FindMiddle(Vector2 pixels, float scale)
    {
        (int left, int top) = (Within(border.Left, pixels.X - 1), Within(border.Top, pixels.Y - 1));
        return new SKRectI(
            left, top, Math.Max(left + 1, (int)(pixels.X - border.Right * scale)), Math.Max(top + 1, (int)(pixels.Y - border.Bottom * scale)));

        int Within(float length, float most) => (int)Math.Clamp(MathF.Round(length * scale), 0, most);
    }
}
