using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A letter's paper with an airmail border. Its edge and shadow lie below its box.</summary>
public sealed class AirmailArt : Art
{
    public const float Border = 12;

    /// <summary>Of the paper's lower edge, which stands out below.</summary>
    public const float EdgeHeight = 8;

    private const float Radius = Theme.LargeRadius, StripeWidth = 26;

    private const int MostStripes = 40;

    private static readonly AirmailArt[] Stretching = [.. Enumerable.Range(0, MostStripes).Select(static stripes => new AirmailArt { _stripes = stripes })];
    private static readonly PlateArt Edge = new() { Top = Theme.PaperEdge, Radius = Radius, Shadow = Shadows.Large };
    private static readonly PlateArt Sheet = new() { Top = Theme.PaperLight, Bottom = Theme.Paper, Radius = Radius - Border + 2 };

    /// <summary>On each side of the middle one. Null for as many as fit.</summary>
    private int? _stripes;

    protected override float Margin => Shadows.Large.Drop + Shadows.Large.Reach;

    /// <summary>The same while it grows to a size: its stripes grow too, and none jumps in.</summary>
    public static Art GrowingTo(Vector2 size) => Stretching[CountStripes(size)];

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Translate(0, EdgeHeight);
        Edge.Draw(canvas, size);
        canvas.Restore();
        canvas.Save();
        using SKRoundRect frame = new(new SKRect(0, 0, size.X, size.Y), Radius);
        canvas.ClipRoundRect(frame, antialias: true);
        canvas.Clear(Theme.Rgb(0xFFFDF7));
        DrawStripes(canvas, size);
        canvas.Restore();
        canvas.Translate(Border, Border);
        Sheet.Draw(canvas, size - new Vector2(2 * Border));
        canvas.Translate(-Border, -Border);
    }

    /// <summary>
    /// From the middle outwards, so that both sides end alike. Two corners run along the stripes: the stripes are made a
    /// little wider or narrower, so that a gap lies there and no corner is all of one color.
    /// </summary>
    private void DrawStripes(SKCanvas canvas, Vector2 size)
    {
        using SKPaint paint = new() { IsAntialias = true };
        int reach = _stripes ?? CountStripes(size);
        float width = FindCorner(size) / (2 * reach + 1);
        for (int i = -reach - 1; i <= reach + 1; i++)
        {
            float left = (size.X - size.Y) / 2 + (2 * i - 0.5f) * width;
            paint.Color = i % 2 == 0 ? Theme.Coral : Theme.Sky;
            using SKPathBuilder stripe = new();
            stripe.AddPoly([new(left, 0), new(left + width, 0), new(left + width + size.Y, size.Y), new(left + size.Y, size.Y)], close: true);
            using SKPath path = stripe.Detach();
            canvas.DrawPath(path, paint);
        }
    }

    private static int CountStripes(Vector2 size) => (int)MathF.Round((FindCorner(size) / StripeWidth - 1) / 2);

    private static float FindCorner(Vector2 size) => (size.X + size.Y) / 2 - 32;
}
