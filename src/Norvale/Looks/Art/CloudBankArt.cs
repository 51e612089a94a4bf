using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>
/// Half a sky of clouds, heap before heap, in the light of the scenery. Its inner side swells over the middle, so that two of
/// them close without a gap.
/// </summary>
/// <param name="sky">Its colors at the top, in the middle and above the horizon.</param>
/// <param name="isRight">Its inner side is the left one.</param>
public sealed class CloudBankArt((SKColor High, SKColor Middle, SKColor Low) sky, bool isRight) : Art
{
    /// <summary>How far the clouds reach over the middle of the screen.</summary>
    public const float Overhang = 150;

    protected override bool IsDetailed => true;

    public static Vector2 SizeOver(Vector2 screen) => new(screen.X * 0.5f + Overhang, screen.Y);

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        if (isRight)
        {
            canvas.Scale(-1, 1, size.X / 2, 0);
        }
        using SKPaint paint = new() { IsAntialias = true };
        SKColor light = sky.Low.Mix(Theme.White, 0.4f);
        float seed = isRight ? 2.6f : 0;
        for (float y = -30; y < size.Y + 110; seed++)
        {
            float depth = Math.Clamp(y / size.Y, 0, 1);
            float radius = 78 + 50 * depth;
            // The light stands where the horizon was; above and below it the clouds lie in the shade of the sky.
            float glow = 1 - 1.7f * MathF.Abs(depth - 0.6f);
            SKColor shade = sky.High.Mix(sky.Middle, 0.2f + 0.8f * glow);
            SKPoint end = new(size.X - Overhang + 50 * MathF.Sin(seed * 2.3f), y);
            DrawHeap(canvas, paint, end, radius, seed, shade.Mix(light, 0.4f + 0.6f * glow), shade.Mix(light, 0.1f + 0.25f * glow));
            y += radius * 1.2f;
        }
    }

    private static void DrawHeap(SKCanvas canvas, SKPaint paint, SKPoint end, float radius, float seed, SKColor lit, SKColor shaded)
    {
        using SKPathBuilder builder = new();
        builder.AddRect(new SKRect(0, end.Y - radius * 0.5f, Math.Max(0, end.X - radius), end.Y + radius * 1.6f));
        float x = end.X;
        for (int i = 0; x > -radius; i++)
        {
            float swell = i == 0 ? 0.5f : MathF.Sin(i * 1.9f + seed * 1.3f);
            builder.AddCircle(x, end.Y - swell * radius * 0.22f, radius * (0.9f + 0.2f * swell));
            x -= radius * (0.86f + 0.3f * MathF.Sin(i * 2.7f + seed));
        }
        using SKPath heap = builder.Detach();
        using SKShader light = SKShader.CreateLinearGradient(
            new SKPoint(0, end.Y - radius * 1.25f), new SKPoint(0, end.Y + radius * 0.8f), [lit, shaded], SKShaderTileMode.Clamp);
        // A veil that reaches a little further makes the edge soft.
        paint.Shader = null;
        paint.Color = lit.Fade(0.24f);
        canvas.Save();
        canvas.Translate(22, -12);
        canvas.DrawPath(heap, paint);
        canvas.Restore();
        paint.Color = Theme.White;
        paint.Shader = light;
        canvas.DrawPath(heap, paint);
    }
}
