using System.Numerics;
using Kiln;

namespace QuenMark.Utils;

/// <summary>How large an ad banner is on the canvas.</summary>
/// <param name="size">In units that do not depend on the screen's density.</param>
public sealed class BannerSizeHelper(Vector2 size)
{
    private readonly ScreenDpiProvider _dpi = new();

    public Vector2 GetSizeInPoints(Node canvas) => GetSizeInPoints(canvas.Size.X, canvas.Size.Y);

    public Vector2 GetSizeInPoints(Box canvas) => GetSizeInPoints(canvas.Size.X, canvas.Size.Y);

    public Vector2 GetSizeInPoints(float canvasWidth, float canvasHeight)
    {
        Vector2 screen = Host.Current.Pixels;
        float height = GetHeight(MathF.Max(canvasWidth, canvasHeight) / MathF.Max(screen.X, screen.Y));
        return new Vector2(size.X * height / size.Y, height);
    }

    /// <param name="pixelScaler">Canvas units in a pixel.</param>
    public float GetHeight(float pixelScaler) => _dpi.DpToPixel(size.Y) * pixelScaler;
}
