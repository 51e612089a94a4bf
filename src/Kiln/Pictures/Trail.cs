using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Shows where the node has been: a line that ages from its head to its end.</summary>
public class Trail : Graphic
{
    private const float ShortestStep = 1;

    private readonly List<Step> _steps = [];
    private Vector2? _last;
    private Vector2 _window;

    /// <summary>Seconds until a place is forgotten.</summary>
    public float Lifetime { get; set; } = 0.6f;

    public float Width { get; set; } = 16;

    /// <summary>How wide its end is, in fractions of the width.</summary>
    public float EndWidth { get; init; } = 1;

    /// <summary>Canvas units from one remembered place to the next.</summary>
    public float StepLength { get; set; } = 6;

    /// <summary>A dot at each step instead of a line.</summary>
    public bool IsDotted { get; init; }

    /// <summary>Multiplies the color; 0 is the head, 1 the end.</summary>
    public Gradient Aging { get; set; } = new((0, SKColors.White), (1, SKColors.White.WithAlpha(0)));

    /// <summary>Off, nothing new is added; what is there ages on. Switched on again, it begins a new line.</summary>
    public bool IsEmitting
    {
        get;
        set
        {
            field = value;
            _last = null;
        }
    } = true;

    public void Clear()
    {
        _steps.Clear();
        _last = null;
        Redraw();
    }

    protected internal override void OnDisabled() => Clear();

    protected internal override void OnLateFrame(float seconds)
    {
        if (_window != Stage!.Size)
        {
            _window = Stage.Size;
            Clear(); // everything may stand elsewhere now
        }
        if (IsEmitting)
        {
            Remember(WorldPosition);
        }
        if (_steps.Count == 0)
        {
            return;
        }
        double now = Host.Current.Clock.Time;
        _steps.RemoveAll(step => now - step.Time > Lifetime);
        Redraw();
    }

    protected override void Draw(Pen pen)
    {
        if (_steps.Count == 0)
        {
            return;
        }
        double now = Host.Current.Clock.Time;
        // Neighbours that share an edge add up to exactly one whole there, so a translucent line shows no seams.
        using SKPaint paint = new() { IsAntialias = true, BlendMode = IsDotted ? SKBlendMode.SrcOver : SKBlendMode.Plus };
        using SKPathBuilder piece = new();
        SKCanvas canvas = pen.Canvas;
        Matrix3x2.Invert(WorldMatrix(), out Matrix3x2 inverse);
        Matrix3x2 toLocal = Matrix3x2.CreateScale(UnitsPerWorld) * inverse;
        int before = IsDotted ? canvas.Save() : canvas.SaveLayer(FindBounds(toLocal).Rect, null);
        Vector2 side = default;
        for (int i = 0; i < _steps.Count; i++)
        {
            Step step = _steps[i];
            float age = (float)(now - step.Time) / Lifetime, width = Width * float.Lerp(1, EndWidth, age);
            paint.Color = pen.Fade(ShownColor.Times(Aging.At(age)));
            Vector2 from = Vector2.Transform(step.From, toLocal), to = Vector2.Transform(step.To, toLocal);
            if (IsDotted)
            {
                canvas.DrawCircle(to.X, to.Y, Width / 2, paint);
                continue;
            }
            bool begins = i == 0 || _steps[i - 1].To != step.From;
            Vector2 sideBefore = begins ? Across(to - from, width) : side;
            Vector2 next = i + 1 < _steps.Count && _steps[i + 1].From == step.To ? Vector2.Transform(_steps[i + 1].To, toLocal) : to;
            side = Across(Vector2.Normalize(to - from) + (next == to ? Vector2.Zero : Vector2.Normalize(next - to)), width);
            piece.AddPoly([Point(from + sideBefore), Point(to + side), Point(to - side), Point(from - sideBefore)], close: true);
            using SKPath shape = piece.Detach();
            canvas.DrawPath(shape, paint);
            if (begins)
            {
                RoundOff(canvas, from, sideBefore, width, paint);
            }
            if (next == to)
            {
                RoundOff(canvas, to, -side, width, paint);
            }
        }
        canvas.RestoreToCount(before);

        static SKPoint Point(Vector2 at) => new(at.X, at.Y);
    }

    /// <summary>From the middle of the line to its edge. Where it turns, both pieces take that of the way between theirs.</summary>
    private static Vector2 Across(Vector2 way, float width) => way == Vector2.Zero ? way : Vector2.Normalize(new Vector2(-way.Y, way.X)) * (width / 2);

    /// <summary>Half a disc at an end of the line, clockwise from that side.</summary>
    private static void RoundOff(SKCanvas canvas, Vector2 end, Vector2 side, float width, SKPaint paint)
    {
        SKRect disc = SKRect.Create(end.X - width / 2, end.Y - width / 2, width, width);
        canvas.DrawArc(disc, MathF.Atan2(side.Y, side.X) * 180 / MathF.PI, 180, useCenter: true, paint);
    }

    /// <summary>A layer as large as the window, for each letter that flies, would cost more than everything else in the frame.</summary>
    private Box FindBounds(in Matrix3x2 toLocal)
    {
        Vector2 min = Vector2.Transform(_steps[0].From, toLocal), max = min;
        foreach (Step step in _steps)
        {
            Vector2 to = Vector2.Transform(step.To, toLocal);
            (min, max) = (Vector2.Min(min, to), Vector2.Max(max, to));
        }
        return new Box(min, max - min).Grow(Width);
    }

    private void Remember(Vector2 world)
    {
        double now = Host.Current.Clock.Time;
        _last ??= world;
        float length = MathF.Max(StepLength, ShortestStep) / UnitsPerWorld;
        // Even steps, also where one frame went far.
        for (float left = Vector2.Distance(_last.Value, world); left >= length; left -= length)
        {
            Vector2 next = Vector2.Lerp(_last.Value, world, length / left);
            _steps.Add(new Step(_last.Value, next, now));
            _last = next;
        }
    }

    private readonly record struct Step(Vector2 From, Vector2 To, double Time);
}
