using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Lettering as a picture, for logos and headlines with several rims: a label would draw them all in every frame.</summary>
public sealed class TextArt : Art
{
    private readonly TextStyle _style;
    private readonly TextShape _shape;
    private readonly TextRim[] _rims;
    private readonly float? _radius;

    /// <param name="radius">Of the arc that the letters stand on; null puts them on a straight line.</param>
    /// <param name="rims">Back to front.</param>
    public TextArt(string text, TextStyle style, float? radius, params TextRim[] rims)
    {
        (_style, _radius, _rims) = (style, radius, rims);
        Func<float, float>? arc = radius is { } r ? x => MathF.Sqrt(r * r - x * x) - r : null;
        _shape = new TextShape(TextPiece.Plain(text), style, new Vector2(float.PositiveInfinity), 0.5f, arc);
        Margin = rims.Max(static rim => rim.Width + rim.Drop + rim.Depth + 3 * rim.Blur) - (arc?.Invoke(_shape.Size.X / 2) ?? 0);
    }

    public override Vector2 NaturalSize => _shape.Size;

    protected internal override float Margin { get; }

    protected internal override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        int before = canvas.Save();
        canvas.Scale(size.X / NaturalSize.X, size.Y / NaturalSize.Y);
        float cap = _style.Size * _style.CapHeight;
        canvas.Translate(0, (_style.Size + cap) / 2);
        using SKPaint paint = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
        foreach (TextRim rim in _rims)
        {
            using SKMaskFilter? blur = rim.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, rim.Blur) : null;
            (paint.Color, paint.StrokeWidth, paint.MaskFilter) = (rim.Color, 2 * rim.Width, blur);
            for (float depth = rim.Depth; depth >= 0; depth -= 2)
            {
                canvas.DrawText(_shape.Blob!, 0, rim.Drop + depth, paint);
            }
        }
        using SKShader? gradient = MakeGradient(cap);
        (paint.Color, paint.StrokeWidth, paint.MaskFilter, paint.Shader) = (_style.Color, _style.Size * _style.Boldness, null, gradient);
        canvas.DrawText(_shape.Blob!, 0, 0, paint);
        canvas.RestoreToCount(before);
    }

    /// <summary>It bends with the letters.</summary>
    private SKShader? MakeGradient(float cap)
    {
        if (_style.Gradient is not { } colors || _radius is not { } radius)
        {
            return _style.Gradient?.Across(new SKRect(0, -cap, NaturalSize.X, 0));
        }
        SKPoint centre = new(NaturalSize.X / 2, radius);
        return SKShader.CreateRadialGradient(
            centre, radius + cap, [colors.BottomLeft, colors.TopLeft], [radius / (radius + cap), 1], SKShaderTileMode.Clamp);
    }
}

/// <summary>One layer behind letters.</summary>
/// <param name="Width">How far it stands out around them.</param>
/// <param name="Drop">How far down it lies.</param>
/// <param name="Depth">How far down it goes on, like the side of a thick letter.</param>
public readonly record struct TextRim(SKColor Color, float Width, float Drop = 0, float Depth = 0, float Blur = 0);
