/*
 * Stacks a clear plate with a faint frame and a caption on a dark board of fixed size.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>The dark board with the shop's name, which hangs before its awning.</summary>
public sealed class ShopSign : Picture
{
    private const float Inset = 7;

    private static readonly Art Board = new PlateArt { Top = Theme.Ink, Radius = 24, Shadow = Shadows.Normal };
    private static readonly Art Line = new PlateArt { Top = SkiaSharp.SKColor.Empty, FrameColor = Theme.White.Fade(0.28f), FrameWidth = 2.5f, Radius = 18 };

    public ShopSign() : base(Board)
    {
        Size = new Vector2(200, 76);
        Add(
            new Picture(Line) { Anchor = Anchor.Fill, LowerLeftOffset = new Vector2(Inset), UpperRightOffset = new Vector2(-Inset) },
            Caption);
    }

    /// <summary>
    /// Initialized before the constructor body runs, so Add can take it. Its 164 of the sign's 200
    /// leave 18 on either side when centred, clear of the line's inset of 7.
    /// </summary>
    public Label Caption { get; } = new(Texts.Title) { Color = Theme.Paper, MaxWidth = 164 };
}
