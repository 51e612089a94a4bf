/*
 * Shows the text and stack of a clicked message in a scrolling label, with buttons to copy both or
 * close. It starts hidden; Show fills it and makes it visible, and another call replaces the
 * message.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Modules;

/// <summary>One message in full.</summary>
public sealed class StackTraceWindowController : Picture
{
    private readonly Label _text = new(Texts.Caption with { ShrinksTo = 1, BreaksAnywhere = true, LineHeight = 1.3f, Color = Theme.Ink })
    {
        Alignment = new Vector2(0, 1),
        Margins = new Insets(16, 8),
    };
    private readonly ScrollView _scrollView;
    private LogEntry? _message;

    public StackTraceWindowController() : base(Plates.PlainDialog)
    {
        (Anchor, LowerLeftOffset, UpperRightOffset) = (Anchor.Fill, new Vector2(24, 160), new Vector2(-24, -160));
        _scrollView = new ScrollView { Anchor = Anchor.Fill, LowerLeftOffset = new Vector2(16, 112), UpperRightOffset = new Vector2(-16, -32), Content = _text };
        PushButton copy = Buttons.Price("Copy"), close = Buttons.Price("Close", Tone.Paper);
        // The message is not null here, as the window stays hidden until Show has set it.
        copy.Clicked += () => Host.Current.Device.ClipboardText = $"{_message!.Text} at \n{_message.Stack}";
        close.Clicked += () => Active = false;
        Add(_scrollView, new Row { Spacing = 24, Anchor = Anchor.Bottom, Position = new Vector2(0, 64), Children = { copy, close } });
        Active = false;
    }

    public void Show(LogEntry message)
    {
        _message = message;
        Active = true;
        // Takes the view's width, so that lines break there, and leaves the height to the text.
        _text.Size = new Vector2(_scrollView.Size.X, Free);
        _text.Text = $"<size=120%>{message.Text}</size>\n\n{message.Stack}";
        // The message before it may have been scrolled down.
        _scrollView.Offset = 0;
    }
}
