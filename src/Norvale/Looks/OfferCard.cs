using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>Several things for one price. Up to three share a line with the price; more make it a large card.</summary>
public class OfferCard : Picture
{
    private const float Side = 36;

    public OfferCard(string title, string price, params ReadOnlySpan<(string Icon, string Amount)> items) : base(Plates.Dialog)
    {
        bool isLarge = items.Length > 3;
        Size = new Vector2(672, isLarge ? 304 : 208);
        Title = new Label(Texts.Row, title);
        Header = new Row { Spacing = 18, Children = { Title } };
        Items = new Row { Spacing = 10 };
        foreach ((string icon, string amount) in items)
        {
            Items.Add(RewardCell.Small(icon, amount));
        }
        Price = Buttons.LargePrice(price, isLarge ? Tone.Coral : Tone.Sea);
        Footer = new Row { Spacing = 24, Children = { Price } };
        Add(
            Place(Header, Anchor.TopLeft, new Vector2(Side, -52)),
            Place(Items, Anchor.TopLeft, new Vector2(Side, -136)),
            Place(Footer, Anchor.BottomRight, new Vector2(-Side, 56)));
        if (isLarge)
        {
            Price.Size = new Vector2(240, 80);
        }
    }

    public Label Title { get; }

    /// <summary>The title, and a tag if there is one.</summary>
    public Row Header { get; }

    public Row Items { get; }

    /// <summary>The price; an old price or a timer go before it.</summary>
    public Row Footer { get; }

    public PushButton Price { get; }

    private static Row Place(Row row, Anchor corner, Vector2 place)
    {
        (row.Anchor, row.Pivot, row.Position) = (corner, new Vector2(corner.Min.X, 0.5f), place);
        return row;
    }
}
