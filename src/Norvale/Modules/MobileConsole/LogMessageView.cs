/*
 * Shows one log entry as a time stamp beside its text, and sizes itself to fit. Show fills in
 * everything that depends on the entry, the colors and the width, so a view can be given another
 * entry by calling it again.
 */
using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>A line of the list. A click opens the whole message.</summary>
public sealed class LogMessageView : Button
{
    private const int LongestText = 400;
    private const float StampWidth = 110, Height = 60;

    private readonly Label _stamp = new(Texts.Caption) { Anchor = Anchor.Left, Pivot = new Vector2(0, 0.5f), Position = new Vector2(8, 0) };
    private readonly Label _text = new(Texts.Small) { Alignment = new Vector2(0, 0.5f) };

    public LogMessageView() => Add(_stamp, _text);

    public LogEntry Message { get; private set; } = new(LogKind.Info, "");

    public void Show(LogEntry message, ConsoleColorSchemeConfig colors, float fontSize, float width)
    {
        // Keeps the whole entry, while the label below may get only its beginning.
        Message = message;
        _stamp.Style = Texts.Caption with { Size = fontSize * 0.65f, Color = colors.Text };
        _stamp.Text = string.Create(CultureInfo.InvariantCulture, $"T:{message.Time:F3}\nF:{message.Frame}");
        _text.Style = Texts.Caption with { Size = fontSize, Color = colors.Of(message.Kind), ShrinksTo = 1, BreaksAnywhere = true };
        // A text of 1000 characters is cut to its first 400; one of 400 stays whole.
        _text.Text = message.Text.Length > LongestText ? message.Text[..LongestText] : message.Text;
        // Leaves room for the stamp and a margin: a width of 600 gives the text 474.
        _text.MaxWidth = width - StampWidth - 16;
        (_text.Anchor, _text.Pivot, _text.Position) = (Anchor.Left, new Vector2(0, 0.5f), new Vector2(StampWidth, 0));
        // Comes last because the label's height depends on the style, text and width set above. A
        // text 40 high keeps the least height of 60; one 70 high makes it 82.
        Size = PreferredSize = new Vector2(width, MathF.Max(Height, _text.Size.Y + 12));
    }
}
