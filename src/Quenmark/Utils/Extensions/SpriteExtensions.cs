using Kiln;
using SkiaSharp;

namespace QuenMark.Utils;

public static class SpriteExtensions
{
    /// <summary>Shows the art in its own size.</summary>
    public static void SetNativeSprite(this Picture picture, Art art) => (picture.Art, picture.FitsContent) = (art, true);

    /// <summary>Of its own color only; what lies in the node does not fade.</summary>
    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color.SetAlpha(alpha);

    public static SKColor SetAlpha(this SKColor color, float alpha) => color.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));
}
