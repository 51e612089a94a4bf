using System.Numerics;
using Kiln;
using Norvale.Looks;
using SkiaSharp;

namespace Norvale.Screens;

/// <summary>A picture that fills whatever window there is: what does not fit is cut off on both sides.</summary>
public sealed class LandscapeArt(Art picture) : Art
{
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
        Task.Run(() =>
        {
            Clouds.Left.Prepare(size, pixelScale);
            Clouds.Right.Prepare(size, pixelScale);
        }).Forget();
    }

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        Vector2 stretch = size / NaturalSize;
        Vector2 whole = NaturalSize * MathF.Max(stretch.X, stretch.Y);
        Vector2 corner = (size - whole) / 2;
        int before = canvas.Save();
        canvas.ClipRect(new SKRect(0, 0, size.X, size.Y));
        canvas.Translate(corner.X, corner.Y);
        picture.Draw(canvas, whole);
        canvas.RestoreToCount(before);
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
