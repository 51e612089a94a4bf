using System.Collections.Concurrent;
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A paper ticket with two notches and a tear line between them.</summary>
/// <param name="stub">How wide the part to the right of the tear line is.</param>
public sealed class TicketArt(float stub, float notch = 13) : ShapeArt
{
    private static readonly ConcurrentDictionary<(float, float), TicketArt> Made = [];

    /// <summary>One for all tickets of this form.</summary>
    public static TicketArt Make(float stub, float notch = 13) => Made.GetOrAdd((stub, notch), static form => new TicketArt(form.Item1, form.Item2)
    {
        Top = Theme.PaperLight,
        Bottom = Theme.Paper,
        EdgeColor = Theme.PaperEdge,
        EdgeHeight = 6,
        Shadow = Shadows.Normal,
    });

    protected override SKPath Outline(Vector2 size)
    {
        using SKPathBuilder plate = new(), notches = new();
        plate.AddRoundRect(new SKRect(0, 0, size.X, size.Y), Theme.CardRadius, Theme.CardRadius);
        notches.AddCircle(size.X - stub, 0, notch);
        notches.AddCircle(size.X - stub, size.Y, notch);
        using SKPath whole = plate.Detach(), holes = notches.Detach();
        return whole.Op(holes, SKPathOp.Difference);
    }

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        base.Paint(canvas, size);
        Dots.Draw(canvas, new SKPoint(size.X - stub, notch + 10), new SKPoint(size.X - stub, size.Y - EdgeHeight - notch - 6));
    }
}
