/*
 * Keeps a log view above the rest of the scene: a small button, and a list with messages, header
 * and settings that the button opens and closes. New messages, changed settings, clicks on the
 * button and clearing draw nothing themselves; they set _isOutdated. OnFrame reads that flag and
 * hands log, settings and colors to the button, and to the parts of the list when it is open.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>The program's log on the screen, above everything.</summary>
public sealed class MobileConsole : Node, IMessageListener
{
    private static readonly HostLocal<MobileConsole?> One = new();

    private readonly LogReceiver _log = new(Host.Current.Log);
    private readonly ConsoleSettingsModel _settings = new();
    private readonly ColorSchemeProvider _colors;
    private readonly Picture _background = new() { Anchor = Anchor.Fill };
    private readonly MessageOutputController _messages = new() { Anchor = Anchor.Fill, UpperRightOffset = new Vector2(0, -152) };
    private readonly SettingsPaneHeaderController _header;
    private readonly SettingsPaneController _settingsPane;
    private readonly StackTraceWindowController _stackTrace = new();
    private readonly WidgetButtonController _widget = new();
    private readonly Node _list = new() { Anchor = Anchor.Fill, Active = false };
    private bool _isOutdated = true;

    private MobileConsole()
    {
        (Anchor, Layer) = (Anchor.Fill, Layers.Console);
        _colors = new ColorSchemeProvider(_settings);
        _header = new SettingsPaneHeaderController(_settings, Clear, () => Host.Current.Device.ClipboardText = _log.Describe(_settings.IsVisible))
        {
            Anchor = Anchor.Top,
            Position = new Vector2(0, -76),
        };
        _settingsPane = new SettingsPaneController(_settings);
        _list.Add(_background, _messages, _header, _settingsPane, _stackTrace);
        Add(_list, _widget);
        _log.AddMessageListener(this);
        _messages.MessageClicked += _stackTrace.Show;
        _settings.OnSettingsChangedEvent += _ => _isOutdated = true;
        // OnFrame clears the flag but skips a closed list, so opening it must set the flag again,
        // or it would show old messages.
        _widget.Clicked += () => (_list.Active, _isOutdated) = (!_list.Active, true);
    }

    /// <summary>Null until it was first shown or hidden.</summary>
    public static MobileConsole? Instance => One.Value;

    /// <summary>
    /// The first call creates the console even when it is to be hidden; later calls reuse it.
    /// </summary>
    public static void SetVisible(bool isVisible)
    {
        One.Value ??= CreateConsole();
        One.Value.Active = isVisible;
    }

    public static MobileConsole CreateConsole()
    {
        MobileConsole console = new();
        Host.Current.Scenes.Kept.Add(console);
        return console;
    }

    public void HandleMessage(LogEntry message) => _isOutdated = true;

    protected override void OnFrame(float seconds)
    {
        // Comes before the test, so that a message reported during the update is drawn in this
        // same frame.
        _log.Update();
        if (!_isOutdated)
        {
            return;
        }
        // Cleared before the drawing, so that a change made while the parts refresh is kept for
        // the next frame.
        _isOutdated = false;
        ConsoleColorSchemeConfig colors = _colors.Current;
        _widget.Show(_log, _settings, colors);
        if (!_list.Active)
        {
            return;
        }
        _background.Art = Plates.Flat(colors.Background, 0);
        _background.Alpha = 1 - _settings.TransparencyValue;
        _header.Show(_log.GetMesages());
        _messages.TakesInput = _settings.IsScrollEnabled ? null : false;
        _messages.Show(_log, _settings, colors);
        _settingsPane.Active = _settings.IsSettingsPaneVisible;
    }

    /// <summary>
    /// The console made this receiver, so it also ends it.
    /// </summary>
    protected override void OnDestroyed() => _log.Dispose();

    private void Clear()
    {
        _log.ClearMesages();
        _isOutdated = true;
    }
}
