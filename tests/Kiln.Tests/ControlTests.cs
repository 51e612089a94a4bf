/*
 * Plays the player's fingers and keys on the controls through a HeadlessHost and checks what the
 * controls make of them. A test puts a control on the stage, sends input with Tap, Press, Drag,
 * Release or Type, and steps the host before it looks at the outcome. What a control's event tells
 * goes into _told; Take joins the entries with commas and empties the list, so a later
 * Assert.Empty speaks of what came since. Values that code sets in between must not be told. Press
 * and Drag take world coordinates, hence the ToWorld around points of a control.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

public sealed class ControlTests
{
    private static readonly Art Face = Pixels.Plain(SKColors.White);

    /// <summary>
    /// xUnit makes a new instance for each test, so the list starts empty without being cleared.
    /// </summary>
    private readonly List<string> _told = [];

    [Fact]
    public void OfAGroupOneToggleIsOnAndOnlyThePlayersChangeIsTold()
    {
        using HeadlessHost host = new();
        ToggleGroup tabs = new();
        Toggle first = MakeTab("first", -200), second = MakeTab("second", 200);
        // Set by code, so it is not told, but it gives the tap something to switch off.
        first.IsOn = true;
        host.Tap(second);
        // This tap meets a toggle that is on already: it stays on, and nothing is told.
        host.Tap(second);
        host.Step();
        Assert.Equal("first False, second True", _told.Take());
        Assert.False(first.IsOn);

        Toggle MakeTab(string name, float x)
        {
            Toggle tab = new() { Size = new Vector2(100), Position = new Vector2(x, 0), Group = tabs };
            tab.Changed += isOn => _told.Add($"{name} {isOn}");
            host.Stage.Add(tab);
            return tab;
        }
    }

    [Fact]
    public void ASliderFollowsTheFingerToItsEnd()
    {
        using HeadlessHost host = new();
        Slider slider = new()
        {
            Size = new Vector2(200, 32),
            Bar = new ProgressBar { Groove = Face, Filling = Face },
            Knob = new Node(),
        };
        slider.Changed += value => _told.Add($"{value:0.00}");
        host.Stage.Add(slider);
        slider.Value = 0.1f;
        Assert.Equal(slider.Size, slider.Bar.Size);
        host.Press(slider.ToWorld(Vector2.Zero));
        // The slider reaches 100 to either side of its middle, so 500 is far past the end and
        // still gives 1.00.
        host.Drag(slider.ToWorld(new Vector2(500, 0)));
        host.Release();
        host.Step();
        Assert.Equal("0.50, 1.00", _told.Take());
    }

    /// <summary>
    /// At -560 the control ends at -596 and the window at -640. Three options of 64 need 192, so
    /// the list has no room below it.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(-560)]
    public void AChoiceClosesTheListThatStaysInTheWindow(float y)
    {
        using HeadlessHost host = new();
        DropDown languages = new()
        {
            Size = new Vector2(200, 72),
            Position = new Vector2(0, y),
            Caption = new Label(Styles.Small),
            MakeOption = static text => new Button { Size = new Vector2(200, 64), Children = { new Label(Styles.Small, text) } },
            Options = ["English", "Norsk", "Deutsch"],
        };
        languages.Changed += index => _told.Add($"{index}");
        host.Stage.Add(languages);
        languages.SelectedIndex = 1;
        host.Tap(languages);
        host.Step();
        Label german = host.Stage.FindAll<Label>().Last(label => label.Text == "Deutsch");
        // One unit of the world is 128 pixels: a window 1280 high reaches from -5 to 5.
        Assert.InRange(german.WorldPosition.Y, -5, 5);
        host.Tap(german);
        host.Step();
        Assert.Equal(("2", "Deutsch"), (_told.Take(), languages.Caption.Text));
        Assert.Empty(host.Stage.FindAll<ScrollView>());

        host.Tap(languages);
        host.Step();
        host.Press(new Vector2(2.5f, 4)); // anywhere else
        host.Release();
        host.Step();
        Assert.Empty(host.Stage.FindAll<ScrollView>());
        // Closing the list without a choice tells nothing.
        Assert.Empty(_told);
    }

    [Fact]
    public void AScrollBarShowsAndMovesTheList()
    {
        using HeadlessHost host = new();
        ScrollView list = new() { Size = new Vector2(200, 400), Content = new Node { Size = new Vector2(200, 1600) } };
        ScrollBar bar = new()
        {
            View = list,
            Groove = Face,
            Thumb = Face,
            Size = new Vector2(8, 0),
            Anchor = new Anchor(new Vector2(1, 0), Vector2.One),
        };
        host.Stage.Add(new Node { Size = list.Size, Children = { list, bar } });
        // A thumb in proportion is 400 / 1600 of the bar, 100 long, and has 300 to travel. At the
        // top it spans 100 to 200, so 190 hits it, and from there to -110 is the whole way.
        Vector2 top = bar.ToWorld(new Vector2(0, 190)), bottom = bar.ToWorld(new Vector2(0, -110));
        host.Press(top);
        host.Drag(bottom);
        host.Release();
        host.Step();
        Assert.Equal(0, list.NormalizedPosition, 0.001f);
        list.NormalizedPosition = 1;
        host.Press(bar.ToWorld(Vector2.Zero)); // beside the thumb: it comes there
        host.Step();
        Assert.Equal(0.5f, list.NormalizedPosition, 0.001f);
    }

    [Fact]
    public void AnEntryIsConfirmedOnceAndBackRestoresIt()
    {
        using HeadlessHost host = new();
        TextField field = new(Styles.Small) { Size = new Vector2(300, 72) };
        field.Confirmed += _told.Add;
        host.Keyboard.BackPressed += () => _told.Add("back");
        host.Stage.Add(field);
        host.Tap(field);
        Type(host, "13", Key.Backspace, "2", Key.Enter);
        host.Press(new Vector2(2, 2));
        host.Release();
        host.Step();
        Assert.Equal("12", _told.Take()); // also when the player then goes elsewhere

        host.Tap(field);
        // The field holds "123" when the first Back brings "12" again. That is not confirmed, or
        // "12" would be told before "back".
        Type(host, "3", Key.Back, Key.Back);
        Assert.Equal(("back", "12"), (_told.Take(), field.Text)); // first it leaves the field, then the screen

        host.Tap(field);
        Type(host, "4");
        field.Active = false;
        host.Step();
        Assert.Empty(_told); // whoever hides it is not the player
        Assert.Null(host.Keyboard.Focus);
    }

    [Fact]
    public void SelectedTextIsReplacedCutAndPasted()
    {
        using HeadlessHost host = new();
        TextField field = new(Styles.Small) { Size = new Vector2(300, 72), MaxLength = 12 };
        host.Stage.Add(field);
        host.Tap(field);
        Type(host, "a letter home", Key.Home);
        Assert.Equal("a letter hom", field.Text); // no longer than allowed
        host.Keyboard.Post(Key.Right, selects: true);
        host.Keyboard.Post(Key.Right, selects: true);
        // The cut takes "a " and leaves ten characters; the paste fills the twelve again, so
        // nothing of the last string finds room.
        Type(host, Key.Cut, Key.End, Key.Paste, "\u0007!\n");
        Assert.Equal("letter homa ", field.Text);
        Type(host, Key.SelectAll, "\U0001F600b", Key.Left, Key.Backspace);
        Assert.Equal("b", field.Text); // one character, though it has two halves

        // One character to the eye, but eight chars for the family and two for the accented
        // letter. With "a" that makes 11 of the 12 allowed, and "b" takes the last.
        const string Family = "\U0001F468\u200D\U0001F469\u200D\U0001F467", Accented = "n\u0303";
        field.Text = "";
        Type(host, "a" + Accented + Family, Key.Home, Key.Right, Key.Right, "b");
        Assert.Equal("a" + Accented + "b" + Family, field.Text);
        // Without "a" one char is free, and the accented letter needs two. Its bare "n" must not
        // slip in alone.
        Type(host, Key.Home, Key.Delete, Accented);
        Assert.Equal(Accented + "b" + Family, field.Text); // a letter comes with its accent, or not at all
        Type(host, Key.End, Key.Backspace, Key.Backspace, Key.Backspace);
        Assert.Equal("", field.Text);

        field.Text = "Norvale";
        // Counted from the field's middle: its left edge, the padding, then the width of "Nor",
        // which is the gap before "vale".
        float middle = Styles.Small.Measure("Nor") - field.Size.X / 2 + field.Padding;
        host.Press(field.ToWorld(new Vector2(middle, 0)));
        host.Drag(field.ToWorld(new Vector2(middle + 200, 0)));
        host.Release();
        host.Step();
        Assert.Equal("vale", field.SelectedText);
    }

    [Fact]
    public void TextMayBeLongerThanTheField()
    {
        using HeadlessHost host = new();
        TextField field = new(Styles.Small) { Size = new Vector2(90, 72), MaxLength = 100 };
        host.Stage.Add(field);
        host.Tap(field);
        for (int i = 0; i < 60; i++)
        {
            // Type steps the host each time, so the field is also brought up to date at each
            // length on the way past its width.
            Type(host, $"{i % 7}");
        }
        Type(host, Key.Home, Key.End, Key.Backspace);
        Assert.Equal(59, field.Text.Length);
    }

    /// <summary>
    /// Takes keys and strings mixed, in the order they are typed; anything else fails in the cast.
    /// The host steps once, after the last of them.
    /// </summary>
    private static void Type(HeadlessHost host, params ReadOnlySpan<object> what)
    {
        foreach (object next in what)
        {
            if (next is Key key)
            {
                host.Keyboard.Post(key);
            }
            else
            {
                host.Keyboard.Post((string)next);
            }
        }
        host.Step();
    }
}
