using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

internal static class Pixels
{
    /// <summary>Art of one color, so that a test knows what it looks at.</summary>
    public static PlateArt Plain(SKColor color) => new() { Top = color, Radius = 0 };

    extension(HeadlessHost host)
    {
        /// <summary>The color on the screen, from the upper left corner.</summary>
        public SKColor Pixel(int x, int y)
        {
            using SKBitmap pixel = new(1, 1);
            host.Canvas.Surface!.ReadPixels(pixel.Info, pixel.GetPixels(), pixel.RowBytes, x, y);
            return pixel.GetPixel(0, 0);
        }

        /// <summary>The color at a place of the stage, measured from its centre.</summary>
        public SKColor Pixel(Vector2 place) => host.Pixel((int)(host.Pixels.X / 2 + place.X), (int)(host.Pixels.Y / 2 - place.Y));

        /// <summary>The rectangle around everything that is not black.</summary>
        public SKRectI FindInk()
        {
            (int width, int height) = ((int)host.Pixels.X, (int)host.Pixels.Y);
            using SKBitmap screen = new(width, height);
            host.Canvas.Surface!.ReadPixels(screen.Info, screen.GetPixels(), screen.RowBytes, 0, 0);
            SKRectI ink = new(width, height, 0, 0);
            for (int y = 0; y < height; y++)
            {
                for (int x = 0; x < width; x++)
                {
                    if ((uint)screen.GetPixel(x, y) != (uint)SKColors.Black)
                    {
                        ink = new SKRectI(Math.Min(ink.Left, x), Math.Min(ink.Top, y), Math.Max(ink.Right, x + 1), Math.Max(ink.Bottom, y + 1));
                    }
                }
            }
            return ink;
        }
    }
}
