using System.Numerics;
using Kiln;
using Norvale.Looks;
using SkiaSharp;

namespace Norvale.Screens;

/// <summary>
/// A picture that fills whatever window there is: what does not fit is cut off on both sides. A wide window would show little
/// more than an enormous sun; there the picture stands in the middle, and its edges go on out of focus beside it.
/// </summary>
public sealed class LandscapeArt(Art picture) : Art
{
    /// <summary>From this width for each height on, a window is wide.</summary>
    private const float WideShape = 4 / 3f;

    /// <summary>How much of a wide window's width the picture takes.</summary>
    private const float ShareOfWidth = 2 / 3f;

    /// <summary>Over this length the picture passes into its soft copy.</summary>
    private const float Passage = 160;

    private const int CopyWidth = 135, CopyHeight = 240, StripWidth = 8;

    private readonly Lazy<(Art Left, Art Right)> _clouds = new(() => MakeClouds(picture));
    private Art? _soft;

    /// <summary>Asked at once, because a damaged file shows only then.</summary>
    public override Vector2 NaturalSize { get; } = picture.NaturalSize;

    protected override bool IsDetailed => true;

    /// <summary>Two halves of a sky full of clouds, in this light.</summary>
    public (Art Left, Art Right) Clouds => _clouds.Value;

    /// <summary>Out of focus. Made once, because it is painted once.</summary>
    public Art Soften(float sigma) => _soft ??= Blurred(sigma);

    /// <summary>Lets another thread paint them: both together take longer than a frame.</summary>
    public void PrepareClouds()
    {
        (Vector2 size, float pixelScale) = (CloudBankArt.SizeOver(Host.Current.Stage.Size), Host.Current.PixelScale);
        Host.Current.Background.Run(() =>
        {
            Clouds.Left.Prepare(size, pixelScale);
            Clouds.Right.Prepare(size, pixelScale);
        }).Forget();
    }

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        Vector2 stretch = size / NaturalSize;
        Vector2 whole = NaturalSize * MathF.Max(stretch.X, stretch.Y);
        int before = canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        if (size.X > size.Y * WideShape)
        {
            whole *= ShareOfWidth;
            // A little above the middle, where towers end.
            canvas.Translate((size.X - whole.X) / 2, (size.Y - whole.Y) * 0.45f);
            PaintSurroundings(canvas, whole);
            PaintFading(canvas, whole);
        }
        else
        {
            canvas.Translate((size.X - whole.X) / 2, (size.Y - whole.Y) / 2);
            picture.Draw(canvas, whole);
        }
        canvas.RestoreToCount(before);
    }

    /// <summary>
    /// Only the outermost strip of the picture goes on, drawn out as far as the window reaches: further in stands what there can be
    /// only one of, like the sun. From a small copy, because nobody sees the difference.
    /// </summary>
    private void PaintSurroundings(SKCanvas canvas, Vector2 size)
    {
        using SKSurface copy = SKSurface.Create(new SKImageInfo(CopyWidth, CopyHeight));
        picture.Draw(copy.Canvas, new Vector2(CopyWidth, CopyHeight));
        using SKImage image = copy.Snapshot();
        using SKImageFilter blur = SKImageFilter.CreateBlur(size.X / 32, size.X / 32);
        using SKPaint paint = new() { ImageFilter = blur };
        canvas.SaveLayer(paint);
        SKSamplingOptions smooth = new(SKFilterMode.Linear);
        canvas.DrawImage(image, new SKRect(0, 0, size.X, size.Y), smooth);
        canvas.Save();
        canvas.Scale(-1, 1);
        canvas.DrawImage(image, new SKRect(0, 0, StripWidth, CopyHeight), new SKRect(0, 0, size.X, size.Y), smooth);
        canvas.Restore();
        canvas.Translate(2 * size.X, 0);
        canvas.Scale(-1, 1);
        canvas.DrawImage(image, new SKRect(CopyWidth - StripWidth, 0, CopyWidth, CopyHeight), new SKRect(0, 0, size.X, size.Y), smooth);
        canvas.Restore();
    }

    private void PaintFading(SKCanvas canvas, Vector2 size)
    {
        float passage = Passage / size.X;
        using SKShader fade = SKShader.CreateLinearGradient(
            default,
            new SKPoint(size.X, 0),
            [SKColors.Transparent, SKColors.White, SKColors.White, SKColors.Transparent],
            [0, passage, 1 - passage, 1],
            SKShaderTileMode.Clamp);
        using SKPaint mask = new() { Shader = fade, BlendMode = SKBlendMode.DstIn };
        canvas.SaveLayer(new SKRect(0, 0, size.X, size.Y), null);
        picture.Draw(canvas, size);
        canvas.DrawPaint(mask); // also over what the picture draws beyond its edges
        canvas.Restore();
    }

    /// <summary>A tiny copy of the picture tells the colors of its sky.</summary>
    private static (Art Left, Art Right) MakeClouds(Art picture)
    {
        using SKBitmap copy = new(9, 16);
        using (SKCanvas canvas = new(copy))
        {
            picture.Draw(canvas, new Vector2(copy.Width, copy.Height));
        }
        (SKColor, SKColor, SKColor) sky = (Mean(1, 1, copy.Width), Mean(4, 1, copy.Width), Mean(5, 3, copy.Width));
        return (new CloudBankArt(sky, isRight: false), new CloudBankArt(sky, isRight: true));

        // Of the lightest pixels only: further down, mountains and towers stand before the sky.
        SKColor Mean(int row, int rows, int count)
        {
            SKColor[] lightest = [.. copy.Pixels.Skip(row * copy.Width).Take(rows * copy.Width)
                .OrderByDescending(static color => color.Red + color.Green + color.Blue).Take(count)];
            return new SKColor(Of(static color => color.Red), Of(static color => color.Green), Of(static color => color.Blue));

            byte Of(Func<SKColor, int> channel) => (byte)lightest.Average(channel);
        }
    }
}
