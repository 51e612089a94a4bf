/*
 * Stacks one label for each value of LogKind and refreshes their numbers and colors when the
 * button is redrawn.
 */
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>How many messages of each kind there are.</summary>
public sealed class PinsLayoutController : Column
{
    private readonly PinView[] _pins = [.. Enum.GetValues<LogKind>().Select(static kind => new PinView(kind))];

    public PinsLayoutController() => Add(_pins);

    public void Show(LogReceiver log, ConsoleColorSchemeConfig colors)
    {
        foreach (PinView pin in _pins)
        {
            pin.Show(log, colors);
        }
    }
}

public sealed class PinView(LogKind kind) : Label(Texts.Chip)
{
    public void Show(LogReceiver log, ConsoleColorSchemeConfig colors)
    {
        // Counts the whole log, so a kind that is hidden in the list still shows its number.
        Text = $"{log.GetMesages().Count(message => message.Kind == kind)}";
        Color = colors.Of(kind);
    }
}
