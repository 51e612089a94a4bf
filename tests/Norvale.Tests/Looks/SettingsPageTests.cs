/*
 * Puts a switch, a slider, a drop-down, a text field and three buttons on one scrolling page in a
 * dialog, then sends gestures to see which node answers. The constructor builds the stage and
 * steps the host once before a test looks at positions. Choose and Drag turn a gesture into host
 * calls and step after them, so the asserts that follow see its effect. xUnit makes a new instance
 * for each test, so the controls in the fields start fresh.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Tests;

/// <summary>All controls together on one page that scrolls, inside a dialog: none may take what belongs to another.</summary>
public sealed class SettingsPageTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly Switch _sound = new() { IsOn = true };
    private readonly Slider _volume = Bars.Slider(360);
    private readonly DropDown _language = Fields.Choice(220, "English", "Deutsch", "Français");
    private readonly TextField _name = Fields.Text();
    private readonly ScrollView _page;

    public SettingsPageTests()
    {
        Column rows = new()
        {
            Spacing = 16,
            Children =
            {
                new SettingsRow("sound-on", "Sound", _sound),
                _volume,
                new SettingsRow("language", "Language", _language),
                _name,
                Buttons.Refusal("Contact support"),
                Buttons.Refusal("Terms of use"),
                Buttons.Refusal("Privacy policy"),
            },
        };
        _page = new ScrollView { Size = new Vector2(Theme.ContentWidth, 480), FadeLength = 60, Content = rows };
        _host.Stage.Add(new Scrim(), new DialogCard("Settings") { CloseButton = Buttons.Close(), Children = { _page } });
        _host.Step();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EachControlTakesItsOwnGestures()
    {
        _host.Tap(_sound);
        Drag(_volume, new Vector2(1, 0));
        Assert.False(_sound.IsOn);
        Assert.True(_volume.Value > 0.7f && _page.Offset == 0);

        Choose(_language, "Deutsch");
        _host.Tap(_name);
        _host.Keyboard.Post("Ada");
        _host.Keyboard.Post(Key.Enter);
        _host.Step();
        Assert.Equal(("Deutsch", "Ada"), (_language.Caption.Text, _name.Text));
        Assert.Empty(ScreenFaults.Find(_host));
    }

    [Fact]
    public void ADragUpwardsScrollsWhereverItBegins()
    {
        // Drag presses the middle of a node, so a slider that answered the press would leave 0.2.
        _volume.Value = 0.2f;
        foreach (TouchArea area in (TouchArea[])[_sound, _volume, _language, _name])
        {
            _page.Offset = 0;
            Drag(area, new Vector2(0, 1));
            Assert.True(_page.Offset > 60, $"{area} held the page");
            // The pause lets movement left from this drag run out before the next pass sets the
            // offset back to 0.
            _host.StepFor(3);
        }
        Assert.Equal((true, 0.2f, 0), (_sound.IsOn, _volume.Value, _language.SelectedIndex));
        Assert.Single(_host.Stage.FindAll<ScrollView>()); // no list opened
    }

    [Fact]
    public void AnOpenListStaysAboveThePageAndScrollsAlone()
    {
        _language.Options = [.. Enumerable.Range(1, 30).Select(static i => $"Language {i}")];
        _host.Tap(_language);
        _host.Step();
        // The page is a ScrollView too and comes first; the opened list is found last.
        ScrollView list = _host.Stage.FindAll<ScrollView>().Last();
        Drag(list, new Vector2(0, 1));
        Assert.True(list.Offset > 60 && _page.Offset == 0);
        Box window = _host.Stage.WorldBounds, box = list.WorldBounds;
        Assert.True(box.Min.Y >= window.Min.Y && box.Max.Y <= window.Max.Y);
    }

    private void Choose(DropDown from, string option)
    {
        _host.Tap(from);
        _host.Step();
        // The drop-down's caption may show the same text, so the last match is taken, which is the
        // one in the opened list.
        _host.Tap(_host.Stage.FindAll<Label>().Last(label => label.Text == option));
        _host.Step();
    }

    /// <summary>
    /// Presses the centre and moves in five equal parts with a step after each, so the node sees a
    /// movement and not one jump. The way is in world units: (0, 1) passes through 0.2, 0.4, 0.6
    /// and 0.8 before it is released at 1.
    /// </summary>
    private void Drag(Node node, Vector2 way)
    {
        Vector2 start = node.WorldCenter;
        _host.Press(start);
        for (int i = 1; i <= 5; i++)
        {
            _host.Drag(start + way * i / 5);
            _host.Step();
        }
        _host.Release(start + way);
        _host.Step();
    }
}
