using System.Numerics;
using Kiln;
using Norvale.Looks;
using SkiaSharp;

namespace Norvale.Screens;

/// <summary>
/// A picture that fills whatever window there is. The country of a panorama goes on to both sides of its frame: a wide window shows
/// more of it. A picture that ends at its frame stands in the middle there, before itself.
/// </summary>
public sealed class LandscapeArt : Art
{
    /// <summary>The width of a panorama, in widths of its frame.</summary>
    private const float PanoramaWidth = 4560 / 1080f;

    /// <summary>From this width for each height on, a picture that ends at its frame would lose too much of its height.</summary>
    private const float WideShape = 3 / 4f;

    private static readonly Vector2 SmallCopy = new(135, 240);

    private readonly Art _picture;
    private readonly Lazy<(Art Left, Art Right)> _clouds;
    private readonly Lazy<bool> _isPanorama;
    private Art? _soft;

    public LandscapeArt(Art picture)
    {
        // The size is asked at once, because a damaged file shows only then.
        (_picture, NaturalSize) = (picture, picture.NaturalSize);
        _clouds = new(() => MakeClouds(picture));
        _isPanorama = new(() => ReachesBeyondItsFrame(picture));
    }

    public override Vector2 NaturalSize { get; }

    protected override bool IsDetailed => true;

    protected override bool IsCropped => true;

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
        int before = canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        Vector2 stretch = size / NaturalSize;
        if (stretch.X > stretch.Y && _isPanorama.Value)
        {
            PaintCentered(canvas, size, MathF.Max(stretch.Y, stretch.X / PanoramaWidth));
        }
        else if (size.X > size.Y * WideShape)
        {
            PaintSurroundings(canvas, size);
            float half = NaturalSize.X * stretch.Y / 2;
            canvas.ClipRect(new SKRect(size.X / 2 - half, 0, size.X / 2 + half, size.Y)); // it may draw a little beyond its frame
            PaintCentered(canvas, size, stretch.Y);
        }
        else
        {
            PaintCentered(canvas, size, MathF.Max(stretch.X, stretch.Y));
        }
        canvas.RestoreToCount(before);
    }

    private void PaintCentered(SKCanvas canvas, Vector2 size, float scale)
    {
        Vector2 whole = NaturalSize * scale, corner = (size - whole) / 2;
        canvas.Translate(corner.X, corner.Y);
        _picture.Draw(canvas, whole);
    }

    /// <summary>The picture itself, larger, out of focus and a little darker. From a small copy, because nobody sees the difference.</summary>
    private void PaintSurroundings(SKCanvas canvas, Vector2 size)
    {
        using SKSurface copy = SKSurface.Create(new SKImageInfo((int)SmallCopy.X, (int)SmallCopy.Y));
        _picture.Draw(copy.Canvas, SmallCopy);
        using SKImage image = copy.Snapshot();
        float softness = size.X / 40;
        using SKImageFilter blur = SKImageFilter.CreateBlur(softness, softness);
        using SKColorFilter shade = SKColorFilter.CreateBlendMode(new SKColor(0xFFB8B8B8), SKBlendMode.Modulate);
        using SKPaint paint = new() { ImageFilter = blur, ColorFilter = shade };
        // Its edges, where it fades, stay outside.
        Vector2 half = NaturalSize * ((size.X / 2 + 3 * softness) / NaturalSize.X), center = size / 2;
        SKRect place = new(center.X - half.X, center.Y - half.Y, center.X + half.X, center.Y + half.Y);
        canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>A tiny copy of the whole panorama tells whether there is any.</summary>
    private static bool ReachesBeyondItsFrame(Art picture)
    {
        using SKBitmap copy = new(38, 16);
        using SKCanvas canvas = new(copy);
        Vector2 frame = new(copy.Width / PanoramaWidth, copy.Height);
        canvas.Translate((copy.Width - frame.X) / 2, 0);
        picture.Draw(canvas, frame);
        return copy.Pixels.All(static pixel => pixel.Alpha > 127);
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
