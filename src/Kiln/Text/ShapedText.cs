using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// Glyphs of one typeface in their order, with how far each leads on and how far it stands off its place; y points up.
/// Lengths are fractions of the type size.
/// </summary>
/// <param name="Starts">Where in the text the characters of each glyph begin.</param>
internal readonly record struct ShapedText(SKTypeface Typeface, ushort[] Glyphs, float[] Advances, Vector2[] Offsets, int[] Starts)
{
    public float Width => Advances.Sum();
}
