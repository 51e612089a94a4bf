/*
 * Builds two rows of buttons: a toggle with name and count for each log kind, then scroll, look,
 * copy and clear. Toggles write to the shared settings, while copy and clear call the actions
 * handed in. Show goes the other way and sets toggles and counts from the settings and the
 * messages, so the settings decide what is on.
 */
using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>The bar above the list: which kinds it shows, how many there are of each, and the actions.</summary>
public sealed class SettingsPaneHeaderController : Column
{
    private static readonly Art Off = Plates.Flat(Theme.Rgb(0xA9A294), Theme.SmallRadius);
    private static readonly Art On = Plates.Flat(Theme.White, Theme.SmallRadius);

    private readonly ConsoleSettingsModel _settings;
    /// <summary>
    /// Filled once in the constructor; Show finds here the controls to refresh for each kind.
    /// </summary>
    private readonly Dictionary<LogKind, (Toggle Switch, Label Count)> _kinds = [];
    private readonly Toggle _scroll;
    private readonly Toggle _pane;

    public SettingsPaneHeaderController(ConsoleSettingsModel settings, Action clear, Action copy)
    {
        _settings = settings;
        Spacing = 8;
        Row kinds = new() { Spacing = 8 };
        foreach (LogKind kind in Enum.GetValues<LogKind>())
        {
            Label count = new(Texts.Small);
            Toggle toggle = Fill(new Toggle(), new Column { Children = { new Label(Texts.Caption, LogReceiver.NameOf(kind)) { Color = Theme.Ink }, count } });
            toggle.Changed += isOn => settings.SetVisible(kind, isOn);
            kinds.Add(toggle);
            _kinds[kind] = (toggle, count);
        }
        _scroll = Fill(new Toggle(), new Label(Texts.Small, "Scroll"));
        _scroll.Changed += isOn => settings.IsScrollEnabled = isOn;
        _pane = Fill(new Toggle(), new Label(Texts.Small, "Look"));
        _pane.Changed += isOn => settings.IsSettingsPaneVisible = isOn;
        Button copyButton = Fill(new Button(), new Label(Texts.Small, "Copy")), clearButton = Fill(new Button(), new Label(Texts.Small, "Clear"));
        copyButton.Clicked += copy;
        clearButton.Clicked += clear;
        Add(kinds, new Row { Spacing = 8, Children = { _scroll, _pane, copyButton, clearButton } });
    }

    public void Show(IReadOnlyCollection<LogEntry> messages)
    {
        foreach ((LogKind kind, (Toggle toggle, Label count)) in _kinds)
        {
            toggle.IsOn = _settings.IsVisible(kind);
            // Counts the messages given without regard to visibility, so a kind that is switched
            // off still tells how many it has.
            count.Text = messages.Count(message => message.Kind == kind).ToString(CultureInfo.InvariantCulture);
        }
        (_scroll.IsOn, _pane.IsOn) = (_settings.IsScrollEnabled, _settings.IsSettingsPaneVisible);
    }

    /// <summary>
    /// A toggle rests on the Off face and changes to On; a plain button has no such state and wears
    /// On throughout. The button comes back in its own type, so that callers can attach handlers to
    /// it.
    /// </summary>
    private static T Fill<T>(T button, Node content) where T : Button
    {
        (button.Size, button.Face) = (new Vector2(128, 64), button is Toggle ? Off : On);
        (button as Toggle)?.OnFace = On;
        button.Add(content);
        return button;
    }
}
