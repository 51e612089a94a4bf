using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>"-40%": sits askew on the corner of what is cheaper now.</summary>
public class Sticker : Picture
{
    private static readonly Art Paper = new StickerArt();

    public Sticker(string text, bool isLarge = false) : base(Paper)
    {
        (Size, Rotation) = (new Vector2(isLarge ? 102 : 80), isLarge ? -10 : 12);
        Caption = new Label((isLarge ? Texts.Small : Texts.Chip) with { Color = Theme.White }, text) { Anchor = Anchor.Fill, Margins = new Insets(8, 0) };
        Add(Caption);
    }

    public Label Caption { get; }
}
