/*
 * Draws a ring of light with 36 wedge-shaped beams around it, all controlled by Strength, which
 * TweenableStrength lets a tween drive. Draw does nothing at zero; otherwise it paints the glow
 * first, then the short coral beams, then the long sun-coloured ones. Only the beams change length
 * with Strength.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Sunbeams that grow behind the letter wheel with each word found in a row.</summary>
public class ComboRim : Node
{
    public static readonly Tweenable<ComboRim, float> TweenableStrength =
        Tweenable.Of<ComboRim>(static rim => rim.Strength, static (rim, value) => rim.Strength = value);

    private const int Beams = 36;
    /// <summary>
    /// HalfBeam is in radians, about 3.6 degrees, so a beam covers some 7 of the 10 degrees between
    /// neighbours and leaves a gap.
    /// </summary>
    private const float GlowWidth = 90, HalfBeam = 0.062f;

    private static readonly Art Glow = new RingGlowArt();

    public ComboRim() => Size = new Vector2(400);

    /// <summary>0: nothing shows. 1: full.</summary>
    public float Strength
    {
        get;
        set => Set(ref field, Math.Clamp(value, 0, 1));
    }

    protected override void Draw(Pen pen)
    {
        if (Strength == 0)
        {
            return;
        }
        // The first factor lets beams grow out of nothing instead of starting at 14: strength 0.05
        // gives 0.5 * 15.3 = 7.65. From 0.1 on only the second counts, up to 40 at full strength.
        float radius = Size.X / 2, length = MathF.Min(1, Strength * 10) * (14 + 26 * Strength);
        pen.Draw(Glow, Bounds.Grow(GlowWidth));
        DrawBeams(pen, radius, length, isLong: false, Theme.Coral);
        DrawBeams(pen, radius, length, isLong: true, Theme.Sun);
    }

    private static void DrawBeams(Pen pen, float radius, float length, bool isLong, SKColor color)
    {
        using SKPathBuilder builder = new();
        // The foot starts 6 inside the radius, so no gap opens at the rim.
        float foot = radius - 6, tip = radius + length * (isLong ? 1 : 0.62f);
        // Even numbers are long beams and odd ones short, so the two calls interleave without
        // sharing an angle.
        for (int i = isLong ? 0 : 1; i < Beams; i += 2)
        {
            float angle = i * MathF.Tau / Beams;
            builder.AddPoly([At(angle - HalfBeam, foot), At(angle, tip), At(angle + HalfBeam, foot)], close: true);
        }
        using SKPath beams = builder.Detach();
        pen.Canvas.DrawPath(beams, pen.Fill(color));
    }

    /// <summary>
    /// Sine goes to x and cosine to y, so angle 0 lies on the y axis.
    /// </summary>
    private static SKPoint At(float angle, float reach) => new(reach * MathF.Sin(angle), reach * MathF.Cos(angle));

    private sealed class RingGlowArt : Art
    {
        protected override void Paint(SKCanvas canvas, Vector2 size)
        {
            float radius = size.X / 2;
            SKPoint centre = new(radius, radius);
            using SKShader ring = SKShader.CreateRadialGradient(
                centre, radius, [Theme.Sun.Fade(0), Theme.Sun.Fade(0.52f), Theme.Sun.Fade(0)], [0.6f, 0.68f, 1], SKShaderTileMode.Clamp);
            using SKPaint paint = new() { IsAntialias = true, Shader = ring };
            canvas.DrawCircle(centre, radius, paint);
        }
    }
}
