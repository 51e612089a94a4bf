/*
 * Checks which node gets a press, drag, click or wheel turn. The tests post input to a headless
 * host at places in world units, step it so that the input takes effect, and then look at counters
 * or at the list told, which the nodes write to. Stage positions are therefore divided by
 * Node.UnitsPerWorld before they are posted. Sheet and Tile are touch areas that report their
 * callbacks in order.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class PointerTests
{
    [Fact]
    public void TheFrontNodeIsHitAndGatesHoldOnEveryLayer()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        Button low = MakeButton("low"), high = MakeButton("high");
        // low sits one level deeper than high, and both cover the centre, so layer, order and
        // gates alone decide between them.
        Node screen = new() { Anchor = Anchor.Fill, Children = { low } };
        host.Stage.Add(screen, high);
        Assert.Equal("high", TapCentre()); // the last sibling
        low.Layer = 1;
        Assert.Equal("low", TapCentre()); // a higher layer before that
        screen.TakesInput = false;
        Assert.Equal("high", TapCentre()); // but a closed gate above it holds also there
        // Set on the node itself, the value wins over the closed gate of its parent.
        low.TakesInput = true;
        Assert.Equal("low", TapCentre()); // unless it opens its own
        low.Layer = -1;
        Assert.Equal("high", TapCentre());
        high.Active = false;
        Assert.Equal("low", TapCentre());
        host.Press(Vector2.Zero);
        // The release lies far outside the button, so the press must not become a click.
        host.Release(new Vector2(4, 4));
        host.Step();
        Assert.Empty(told); // released elsewhere

        Button MakeButton(string name)
        {
            Button button = new() { Size = new Vector2(100) };
            button.Clicked += () => told.Add(name);
            return button;
        }

        string TapCentre()
        {
            host.Press(Vector2.Zero);
            host.Release(Vector2.Zero);
            // Half a second between taps keeps them from counting as a double click.
            host.StepFor(0.5f);
            return told.Take();
        }
    }

    [Fact]
    public void ADoubleClickPressesNothingThatItsFirstHalfHasBrought()
    {
        using HeadlessHost host = new();
        int opened = 0, bought = 0;
        Button buy = new() { Size = new Vector2(100), Active = false }, open = new() { Size = new Vector2(100) };
        Toggle sound = new() { Size = new Vector2(100), Position = new Vector2(200, 0) };
        buy.Clicked += () => bought++;
        // buy appears with the second click on open. It was added later and lies at the same
        // place, so it covers open from then on.
        open.Clicked += () => buy.Active = ++opened == 2;
        host.Stage.Add(open, buy, sound);
        Assert.Equal((1, 0), TapAfter(0, open));
        Assert.Equal((2, 0), TapAfter(0.2f, open)); // the same button again
        // buy has just appeared under the finger, so two quick taps on it are swallowed and the
        // third one counts.
        Assert.Equal((2, 0), TapAfter(0.2f, buy));
        Assert.Equal((2, 0), TapAfter(0.2f, buy));
        Assert.Equal((2, 1), TapAfter(0.2f, buy)); // whoever clicks on and on gets through

        TapAfter(0.2f, sound); // elsewhere
        Assert.True(sound.IsOn);
        // A toggle ignores a second tap after 0.2 seconds, which would undo the first; after 0.4
        // seconds it switches again.
        TapAfter(0.2f, sound);
        Assert.True(sound.IsOn);
        TapAfter(0.4f, sound);
        Assert.False(sound.IsOn);

        (int, int) TapAfter(float seconds, Node node)
        {
            host.StepFor(seconds);
            host.Tap(node);
            host.Step();
            return (opened, bought);
        }
    }

    [Fact]
    public void ALostReleaseBlocksNothing()
    {
        using HeadlessHost host = new();
        int clicks = 0;
        Button button = new() { Size = new Vector2(100) };
        button.Clicked += () => clicks++;
        host.Stage.Add(button);
        host.Press(Vector2.Zero);
        host.Step();
        host.SetPaused(true);
        // Pausing lets go of the pointer without a click, since the release may never arrive.
        Assert.Equal((false, 0), (host.Pointer.IsHeld, clicks));
        host.SetPaused(false);
        host.Press(Vector2.Zero);
        // A second press with no release between stands for a lost one; together they make one
        // click.
        host.Press(Vector2.Zero);
        host.Release();
        host.Step();
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AFastTraceMissesNoTileWithinOneFrame()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        for (int i = 0; i < 6; i++)
        {
            // Six tiles, 60 wide, with centres from -250 to 250 and gaps of 40 between them.
            host.Stage.Add(new Tile($"{(char)('A' + i)}", told) { Size = new Vector2(60), Position = new Vector2(i * 100 - 250, 0) });
        }
        host.Press(new Vector2(-250, 0) / Node.UnitsPerWorld);
        // Fifty moves of 10 units are posted before the single step, so looking at the last place
        // alone would miss the tiles between.
        for (int x = -240; x <= 250; x += 10)
        {
            host.Drag(new Vector2(x, 0) / Node.UnitsPerWorld);
        }
        host.Release();
        host.Step();
        Assert.Equal("A, B, C, D, E, F", told.Take());
    }

    [Fact]
    public void APressBesideEverythingBelongsToTheFirstAreaThatTakesIt()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        host.Stage.Add(new Button { Size = new Vector2(60), Position = new Vector2(-200, 0) });
        host.Stage.Add(new Sheet(told) { Size = new Vector2(100) });
        // The press starts beside everything and crosses the button unnoticed. The sheet, from -50
        // to 50, takes it at -20 and keeps it at 90, beyond its edge.
        Draw(-300, -200, -20, 20, 90);
        Assert.Equal("pressed, -20, 20, 90, let go", told.Take());
        Draw(-200, -20, 20); // that is the button's
        Assert.Equal("", told.Take());

        // Presses at from, drags through the places and releases at the last one, in stage units
        // along the x axis.
        void Draw(float from, params float[] places)
        {
            host.Press(new Vector2(from, 0) / Node.UnitsPerWorld);
            Array.ForEach(places, place => host.Drag(new Vector2(place, 0) / Node.UnitsPerWorld));
            host.Release();
            host.Step();
        }
    }

    /// <summary>Or the next word would miss its first letter.</summary>
    [Fact]
    public void AfterAReleaseThatFailsTheNextPressIsWhole()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        host.Failed = failure => told.Add(failure.Message);
        Tile tile = new("entered", told) { Size = new Vector2(100), Released = static () => throw new InvalidOperationException("broken") };
        host.Stage.Add(tile);
        host.Tap(tile);
        host.Tap(tile);
        host.Step();
        // The failure in the release is reported, yet the click still follows and the second tap
        // enters the tile again.
        Assert.Equal("entered, broken, clicked, entered, broken, clicked", told.Take());
    }

    [Fact]
    public void ADragGoesToTheScrollViewThatWantsItsDirection()
    {
        using HeadlessHost host = new();
        int clicks = 0;
        // Taller than the list, so there is something to scroll, and it fills the view, so drags
        // begin on a button.
        Button button = new() { Size = new Vector2(200, 1000) };
        button.Clicked += () => clicks++;
        ScrollView list = new() { Size = new Vector2(200, 400), Content = new Column { Children = { button } } };
        ScrollView pager = new()
        {
            Size = new Vector2(400),
            IsHorizontal = true,
            Content = new Row { Children = { list, new Node { Size = new Vector2(400) } } },
        };
        host.Stage.Add(pager);
        // Kept from before any scrolling, as the list moves away with the pager.
        Vector2 centre = list.WorldCenter;
        Drag(new Vector2(0, 0.5f));
        // The vertical drag moves the list alone, and the button under it is not clicked.
        Assert.True(list.Offset > 40 && pager.Offset == 0 && clicks == 0);
        Drag(new Vector2(-0.5f, 0));
        Assert.True(pager.Offset > 40 && clicks == 0 && !button.IsDown);
        host.StepFor(3);
        // Brings the list back under centre, once three seconds have let the glide run out.
        pager.Offset = 0;
        host.Press(centre);
        host.Release(centre);
        host.Step();
        Assert.Equal(1, clicks); // what was scrolled can still be pressed

        float offset = list.Offset;
        host.Pointer.PostWheel(-1, list.WorldCenter);
        host.StepFor(2);
        // One notch of the wheel scrolls about 96 units.
        Assert.Equal(96, list.Offset - offset, 8f);
        host.Pointer.PostWheel(-5, list.WorldCenter);
        // Two frames leave the list in the middle of its glide.
        host.Step(2);
        host.Press(centre); // a finger on a gliding list holds it
        host.Step();
        offset = list.Offset;
        host.Step(10);
        Assert.Equal(offset, list.Offset);

        // Moves in five parts with a frame after each, as a finger would, so that the views can
        // tell the direction.
        void Drag(Vector2 way)
        {
            host.Press(centre);
            for (int i = 1; i <= 5; i++)
            {
                host.Drag(centre + way * i / 5);
                host.Step();
            }
            host.Release(centre + way);
            host.Step();
        }
    }

    private sealed class Sheet(List<string> told) : TouchArea
    {
        protected override bool TakesPressFromBeside => true;

        protected override void OnPress(Pointer pointer) => told.Add("pressed");

        protected override void OnDrag(Pointer pointer) => told.Add($"{ToLocal(pointer.Position).X:0}");

        protected override void OnRelease(Pointer pointer) => told.Add("let go");
    }

    private sealed class Tile(string name, List<string> told) : TouchArea
    {
        public Action? Released { get; init; }

        protected override void OnEnter(Pointer pointer) => told.Add(name);

        protected override void OnRelease(Pointer pointer) => Released?.Invoke();

        protected override void OnClick()
        {
            // Tiles without a Released action keep quiet about clicks, so the trace test reads
            // nothing but names.
            if (Released is not null)
            {
                told.Add("clicked");
            }
        }
    }
}
