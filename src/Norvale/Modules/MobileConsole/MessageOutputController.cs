using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>The latest messages of the selected kinds.</summary>
public sealed class MessageOutputController : Node
{
    private const int MostLines = 100;

    private readonly Column _lines = new() { Alignment = new Vector2(0, 1), Padding = new Insets(0, 0, 0, 24) };
    private readonly ScrollView _scrollView;

    public MessageOutputController() => Add(_scrollView = new ScrollView { Anchor = Anchor.Fill, Content = _lines });

    public event Action<LogEntry>? MessageClicked;

    public void Show(LogReceiver log, ConsoleSettingsModel settings, ConsoleColorSchemeConfig colors)
    {
        bool isAtEnd = _scrollView.Offset >= _scrollView.LargestOffset - 1;
        LogEntry[] messages = [.. log.GetMesages().Where(message => settings.IsVisible(message.Kind)).TakeLast(MostLines)];
        while (_lines.Children.Count < messages.Length)
        {
            LogMessageView line = new();
            line.Clicked += () => MessageClicked?.Invoke(line.Message);
            _lines.Add(line);
        }
        for (int i = 0; i < _lines.Children.Count; i++)
        {
            var line = (LogMessageView)_lines.Children[i];
            line.Active = i < messages.Length;
            if (line.Active)
            {
                line.Show(messages[i], colors, settings.FontSizeValue, Size.X);
            }
        }
        if (isAtEnd)
        {
            _scrollView.NormalizedPosition = 0;
        }
    }
}
