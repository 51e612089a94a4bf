/*
 * Draws the pin in its natural units with the origin at the centre of the hole, and scales that to
 * the box. Drop makes both the paper outline and the smaller colored body inside it.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>A map pin that points down: the pointer of the wheel of fortune.</summary>
public sealed class PinArt : Art
{
    /// <summary>The pivot of a picture that swings around the hole.</summary>
    public static readonly Vector2 Axis = new(0.5f, 1 - 44 / 130f);

    private const float Rim = 8;

    public override Vector2 NaturalSize => new(88, 130);

    protected override float Margin => Shadows.Normal.Drop + Shadows.Normal.Reach;

    /// <summary>Because it swings.</summary>
    protected override bool IsDetailed => true;

    protected override void Paint(SKCanvas canvas, Vector2 size)
    {
        canvas.Save();
        canvas.Scale(size.X / NaturalSize.X, size.Y / NaturalSize.Y);
        // Half the width for both axes, as the round head touches the top and both sides.
        canvas.Translate(NaturalSize.X / 2, NaturalSize.X / 2);
        using SKPath outside = Drop(Rim), inside = Drop(0);
        Shadows.Normal.Draw(canvas, outside);
        using SKPaint paint = new() { IsAntialias = true, Color = Theme.PaperLight };
        canvas.DrawPath(outside, paint);
        using SKShader shades = SKShader.CreateLinearGradient(
            new SKPoint(0, -36), new SKPoint(0, 68), [Theme.Coral, Theme.DarkCoral], SKShaderTileMode.Clamp);
        paint.Shader = shades;
        canvas.DrawPath(inside, paint);
        // While a shader is set, the paint's color doesn't show.
        paint.Shader = null;
        paint.Color = Theme.CoralShadow;
        canvas.DrawCircle(0, 0, 13, paint);
        paint.Color = Theme.PaperLight;
        // Smaller and 2 lower than the dark disc, so a dark crescent remains at the top and the
        // hole looks sunken.
        canvas.DrawCircle(0, 2, 12, paint);
        canvas.Restore();
    }

    /// <summary>
    /// Grown by 8, the radius is 44 and the tip 86, which fills the natural 88 by 130 exactly. The
    /// tip grows faster, so that the rim doesn't get thin there. The caller disposes the path.
    /// </summary>
    private static SKPath Drop(float grown)
    {
        (float radius, float tip) = (36 + grown, 74 + 1.5f * grown);
        using SKPathBuilder drop = new();
        drop.MoveTo(0, tip);
        drop.CubicTo(-10, 46, -radius, 28, -radius, 0);
        // Clockwise leads from the left side over the top to the right.
        drop.ArcTo(radius, radius, 0, SKPathArcSize.Large, SKPathDirection.Clockwise, radius, 0);
        drop.CubicTo(radius, 28, 10, 46, 0, tip);
        drop.Close();
        return drop.Detach();
    }
}
