using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>A face of any outline above a darker edge, with a light and a soft shadow if it is given them.</summary>
public abstract class ShapeArt : Art
{
    private const int Shades = 256;
    private const float LightHeight = 3;

    private SKImage? _shades;

    /// <summary>Its natural size, used when none is given.</summary>
    public Vector2 OwnSize { get; init; }

    public override Vector2 NaturalSize => OwnSize;

    public required SKColor Top { get; init; }

    /// <summary>The face runs from top to bottom into this color.</summary>
    public SKColor? Bottom { get; init; }

    /// <summary>The face runs through these instead, from top to bottom.</summary>
    public Gradient? Colors { get; init; }

    public SKColor EdgeColor { get; init; }

    /// <summary>How much of the edge shows below the face.</summary>
    public float EdgeHeight { get; init; }

    /// <summary>How far a pressed face has sunk. What it left free above itself stays empty.</summary>
    public float SinkDepth { get; init; }

    /// <summary>A thin light along the upper rim.</summary>
    public SKColor Light { get; init; }

    /// <summary>A thin line around it, against a background as light as itself.</summary>
    public SKColor Hairline { get; init; }

    public Shadow? Shadow { get; init; }

    protected internal override float Margin => Shadow is { } shadow ? shadow.Drop + shadow.Reach : 2;

    /// <summary>From the top-left corner, y pointing down.</summary>
    protected abstract SKPath Outline(Vector2 size);

    protected virtual void DrawShadow(SKCanvas canvas, Vector2 size, SKPath outline, Shadow shadow) => shadow.Draw(canvas, outline);

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Translate(0, SinkDepth);
        PaintRaised(canvas, size with { Y = size.Y - SinkDepth });
        canvas.Restore();
    }

    private void PaintRaised(SKCanvas canvas, Vector2 size)
    {
        float edgeHeight = EdgeHeight * UnitFor(size);
        Vector2 faceSize = size with { Y = size.Y - edgeHeight };
        using SKPath face = Outline(faceSize);
        using SKPaint paint = new() { IsAntialias = true };
        if (edgeHeight > 0 || Shadow is not null)
        {
            using SKPath whole = Outline(size);
            if (Shadow is { } shadow)
            {
                DrawShadow(canvas, size, whole, shadow);
            }
            if (Hairline.Alpha > 0)
            {
                DrawHairline(canvas, whole, paint);
            }
            if (edgeHeight > 0)
            {
                DrawEdge(canvas, size, whole, paint);
            }
        }
        using SKShader? shader = FaceShader(faceSize.Y);
        paint.Color = Top;
        paint.Shader = shader;
        DrawFace(canvas, faceSize, face, paint);
        paint.Shader = null;
        if (Light.Alpha > 0)
        {
            DrawLight(canvas, face, paint);
        }
    }

    protected virtual void DrawFace(SKCanvas canvas, Vector2 size, SKPath face, SKPaint paint) => canvas.DrawPath(face, paint);

    /// <summary>What edge, frame and radius are measured in.</summary>
    protected virtual float UnitFor(Vector2 size) => 1;

    private void DrawHairline(SKCanvas canvas, SKPath whole, SKPaint paint)
    {
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 2, Hairline);
        canvas.DrawPath(whole, paint);
        paint.Style = SKPaintStyle.Fill;
    }

    /// <summary>Only its lower half can be seen; the upper one would shine through at the rim of the face.</summary>
    private void DrawEdge(SKCanvas canvas, Vector2 size, SKPath whole, SKPaint paint)
    {
        canvas.Save();
        canvas.ClipRect(new SKRect(-size.X, size.Y / 2, 2 * size.X, 2 * size.Y));
        paint.Color = EdgeColor;
        canvas.DrawPath(whole, paint);
        canvas.Restore();
    }

    /// <summary>What is left of the face above a copy of it that lies a little lower.</summary>
    private void DrawLight(SKCanvas canvas, SKPath face, SKPaint paint)
    {
        canvas.Save();
        canvas.ClipPath(face, antialias: true);
        canvas.Translate(0, LightHeight);
        canvas.ClipPath(face, SKClipOperation.Difference, antialias: true);
        paint.Color = Light;
        SKRect top = face.Bounds;
        canvas.DrawRect(top.Left, top.Top - LightHeight, top.Width, top.Height / 2, paint);
        canvas.Restore();
    }

    /// <summary>A strip of ready shades costs a seventh of a computed gradient, which counts while a dialog grows.</summary>
    private SKShader? FaceShader(float height)
    {
        if (Bottom is null && Colors is null)
        {
            return null;
        }
        _shades ??= MakeShades();
        SKMatrix stretch = SKMatrix.CreateScale(1, height / Shades);
        return _shades.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Nearest), stretch);
    }

    private SKImage MakeShades()
    {
        Gradient colors = Colors ?? new Gradient((0, Top), (1, Bottom ?? Top));
        using SKBitmap strip = new(1, Shades);
        for (int y = 0; y < Shades; y++)
        {
            strip.SetPixel(0, y, colors.At((float)y / (Shades - 1)));
        }
        return SKImage.FromBitmap(strip);
    }
}
