/*
 * Builds one sample screen with pieces of every common kind, for tests that look for faults and
 * measure colors. The constructor places everything from top to bottom, with small helpers for the
 * row of cells and the scrolling list. Buttons and the bar that tests need to press or measure are
 * kept as properties.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Tests;

/// <summary>A screen as the game has them: a head, a ribbon, a ticket, cells, praise, a list that scrolls, buttons in all states.</summary>
internal sealed class PieceScreen : Node
{
    public PieceScreen()
    {
        Anchor = Anchor.Fill;
        Counter coins = new("coin", hasPlus: true) { Anchor = Anchor.TopLeft, Position = new Vector2(132, -64) };
        coins.Amount.Text = "1,240";
        PushButton settings = Buttons.Small("settings");
        (settings.Anchor, settings.Position) = (Anchor.TopRight, new Vector2(-60, -64));
        // Reads from the current host, so a host has to exist before this screen is created.
        Art scenery = Host.Current.Packaged.LoadArt("Textures/egypt-1")!;
        // Added first, so that it lies behind everything else.
        Add(new Picture(scenery.Blurred(3)) { Anchor = Anchor.Fill, Fit = PictureFit.Cover }, coins, settings);
        // Offsets grow upwards: the ribbon at 476 is near the top, the toast at -550 near the
        // bottom.
        Add(Place(Ribbon.ForScreen("Harbour sale"), 0, 476));
        Add(Place(MakeCells("TRAVEL"), 0, 370));
        Add(Place(MakeList(), 0, 90));
        Bar.Value = 0.6f;
        Add(Place(new Picture(Plates.Card) { Size = new Vector2(600, 84), Children = { Bar } }, 0, -160));
        Add(Place(Main, 0, -290));
        Disabled.IsInteractable = false;
        Locked.IsLocked = true;
        Add(Place(new Row { Spacing = 24, Children = { Pressed, Disabled, Locked } }, 0, -430));
        Add(Place(Pills.Toast("Already found"), 0, -550));
    }

    /// <summary>
    /// Property initializers run before the body of the constructor, which is why it can already
    /// place these pieces.
    /// </summary>
    public PushButton Main { get; } = Buttons.Main("Next level", "play");

    public PushButton Pressed { get; } = Buttons.Price("Play", Tone.Coral);

    public PushButton Disabled { get; } = Buttons.Price("Get");

    public PushButton Locked { get; } = Buttons.Price("Open");

    public ProgressBar Bar { get; } = Bars.Progress();

    /// <summary>
    /// Hands the node back, so that placing and adding fit into one expression.
    /// </summary>
    private static Node Place(Node node, float x, float y)
    {
        node.Position = new Vector2(x, y);
        return node;
    }

    private static Row MakeCells(string word)
    {
        Row cells = new() { Spacing = 6 };
        for (int i = 0; i < word.Length; i++)
        {
            // The first four letters count as found: TRAV gets the found look, E and L the hinted
            // one.
            bool isFound = i < 4;
            cells.Add(new Picture(isFound ? Plates.FoundCell : Plates.HintedCell)
            {
                Size = new Vector2(70),
                Children = { new Label(Texts.Cell(70, isFound ? Theme.White : Theme.HintedLetter), $"{word[i]}") { Position = new Vector2(0, 2) } },
            });
        }
        return cells;
    }

    private static Node MakeList()
    {
        Column rows = new() { Spacing = 14, Padding = new Insets(0, 14) };
        foreach (string amount in (string[])["250", "800", "2,000", "5,000"])
        {
            Ticket row = new(new Vector2(600, 108), stub: 208, notch: 11);
            row.Main.Add(new Row
            {
                Anchor = Anchor.Left,
                Pivot = new Vector2(0, 0.5f),
                Position = new Vector2(26, 0),
                Spacing = 20,
                Children = { new Picture(Assets.Icon("coins-stack", 80)), new Label(Texts.Title, amount), Pills.Tag("+15%") },
            });
            row.Stub.Add(Buttons.Price("$1.99"));
            rows.Add(row);
        }
        // Four rows of 108 with three gaps of 14 take 474 even without padding, more than the
        // height of 360, so the list really has something to scroll.
        ScrollView list = new() { Size = new Vector2(640, 360), FadeLength = 60, Content = rows };
        // The scroll bar is a sibling of the list and not part of its content, so it stays in
        // place while the rows move.
        return new Node { Size = list.Size, Children = { list, Bars.Scroll(list) } };
    }
}
