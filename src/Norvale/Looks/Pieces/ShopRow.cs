/*
 * Lays out a ticket with icon, title and caption in Main and the price in Stub. The constructor
 * picks between two forms on each side: with or without a caption, and with or without something
 * below the price. A Sticker is set by the object initializer, so it is added after both.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>One thing that can be bought: a ticket with its price behind the tear line.</summary>
public class ShopRow : Ticket
{
    private const float StubWidth = 208, PriceHeightAboveNote = 60;

    /// <param name="belowPrice">What it was before, or how long it holds.</param>
    public ShopRow(string icon, string title, string caption, PushButton price, Node? belowPrice = null)
        : base(new Vector2(672, 108), StubWidth, notch: 11)
    {
        // Without a caption the title takes the Title style instead of Row, and the caption stays
        // inactive. The caption may be empty but not null.
        bool hasCaption = caption.Length > 0;
        Title = new Label(hasCaption ? Texts.Row : Texts.Title, title);
        Caption = new Label(Texts.Caption, caption) { Active = hasCaption };
        Header = new Row { Spacing = 18, Children = { Title } };
        Price = price;
        // The icon's middle is at 66 and it is 80 wide, so it ends at 106; the text starts at 128.
        Main.Add(
            Icon = new Picture(Assets.Icon(icon, 80)) { Anchor = Anchor.Left, Position = new Vector2(66, 0) }.KeepSize(),
            new Column
            {
                Anchor = Anchor.Fill,
                LowerLeftOffset = new Vector2(128, 0),
                UpperRightOffset = new Vector2(-12, 0),
                Alignment = new Vector2(0, 0.5f),
                Spacing = 12,
                Children = { Header, Caption },
            });
        // A price that stands alone keeps the size the caller gave it.
        if (belowPrice is null)
        {
            Stub.Add(price);
            return;
        }
        // Changes the caller's button: its height becomes 60 to leave room for the note, its width
        // stays. An OldPrice also has its style replaced.
        price.Size = price.Size with { Y = PriceHeightAboveNote };
        (belowPrice as OldPrice)?.Style = Texts.Caption;
        Stub.Add(new Column { Spacing = 2, Position = new Vector2(0, belowPrice is OldPrice ? 3 : -1), Children = { price, belowPrice } });
    }

    public Picture Icon { get; }

    public Label Title { get; }

    public Label Caption { get; }

    /// <summary>The title, and a tag if there is one.</summary>
    public Row Header { get; }

    public PushButton Price { get; }

    /// <summary>On the upper left corner.</summary>
    public Sticker? Sticker
    {
        get;
        init
        {
            field = value;
            if (value is not null)
            {
                (value.Anchor, value.Position) = (Anchor.TopLeft, new Vector2(26, -12));
                Add(value);
            }
        }
    }
}
