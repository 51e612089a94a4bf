using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>Several things for one price. Up to four share a line with the price; more make it a large card.</summary>
public class OfferCard : Picture
{
    private const int MostBesidePrice = 4;
    private const float Width = 672, Side = 36, PriceWidth = 188, Gap = 24, HeaderHeight = 80, StickerRoom = 90;

    private readonly bool _isLarge;

    public OfferCard(string title, Row items, PushButton price, OldPrice oldPrice) : base(Plates.Dialog)
    {
        bool isLarge = _isLarge = items.Children.Count > MostBesidePrice;
        Size = new Vector2(Width, isLarge ? 312 : 216);
        Floor = new Picture { Anchor = Anchor.Fill, UpperRightOffset = new Vector2(0, -HeaderHeight) };
        Title = new Label(Texts.Row, title);
        Header = new Row { Spacing = 18, Children = { Title } };
        Row footer = new() { Spacing = Gap, Children = { price } };
        Note = new Row { Spacing = 12 };
        (isLarge ? footer : Note).Add(oldPrice);
        oldPrice.SiblingIndex = 0;
        price.Size = isLarge ? new Vector2(240, 80) : price.Size;
        Add(
            Floor,
            Place(Header, Anchor.TopLeft, new Vector2(Side, -52)),
            Place(items, Anchor.TopLeft, new Vector2(Side, -136)),
            Place(Note, isLarge ? Anchor.BottomLeft : Anchor.TopRight, isLarge ? new Vector2(Side, 64) : new Vector2(-Side, -52)),
            Place(footer, isLarge ? Anchor.BottomRight : Anchor.TopRight, new Vector2(-Side, isLarge ? 64 : -136)));
    }

    /// <summary>Below the title, behind everything else.</summary>
    public Picture Floor { get; }

    public Label Title { get; }

    /// <summary>The title, and a tag if there is one.</summary>
    public Row Header { get; }

    /// <summary>Room for a tag, or for how long it lasts.</summary>
    public Row Note { get; }

    /// <summary>On the upper right corner.</summary>
    public Sticker? Sticker
    {
        init
        {
            if (value is not null)
            {
                (value.Anchor, value.Position) = (Anchor.TopRight, new Vector2(-60, -20));
                Add(value);
                Note.Position -= new Vector2(_isLarge ? 0 : StickerRoom, 0);
            }
        }
    }

    /// <summary>How wide the line of this many things may be.</summary>
    public static float RoomFor(int items) => Width - 2 * Side - (items <= MostBesidePrice ? PriceWidth + Gap : 0);

    private static Row Place(Row row, Anchor corner, Vector2 place)
    {
        (row.Anchor, row.Pivot, row.Position) = (corner, new Vector2(corner.Min.X, 0.5f), place);
        return row;
    }
}
