/*
 * Draws the button in the current colors, passes the log to its counters and docks it to the side
 * chosen in the settings.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>The small button at the side of the screen that shows and hides the list. It counts errors.</summary>
public sealed class WidgetButtonController : Button
{
    private readonly PinsLayoutController _pins = new() { Anchor = Anchor.Fill };

    public WidgetButtonController()
    {
        Size = new Vector2(86, 140);
        Add(_pins);
    }

    public void Show(LogReceiver log, ConsoleSettingsModel settings, ConsoleColorSchemeConfig colors)
    {
        Face = Plates.Flat(colors.Background.Fade(0.85f), Theme.SmallRadius);
        _pins.Show(log, colors);
        float along = settings.WidgetPosition;
        Vector2 side = settings.WidgetDockSide switch
        {
            DockSideType.Left => new Vector2(-1, along),
            DockSideType.Right => new Vector2(1, along),
            DockSideType.Top => new Vector2(along, 1),
            _ => new Vector2(along, -1),
        };
        // Maps -1 to 1 onto the anchor's 0 to 1, then moves inward by half the size: Left with 0
        // along gives anchor (0, 0.5) and position (43, 0).
        Anchor = Anchor.At((side.X + 1) / 2, (side.Y + 1) / 2);
        Position = -side * Size / 2;
    }
}
