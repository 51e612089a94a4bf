using SkiaSharp;

namespace Kiln;

/// <summary>One layer behind letters.</summary>
/// <param name="Width">How far it stands out around them.</param>
/// <param name="Drop">How far down it lies.</param>
/// <param name="Depth">How far down it goes on, like the side of a thick letter.</param>
public readonly record struct TextRim(SKColor Color, float Width, float Drop = 0, float Depth = 0, float Blur = 0);
