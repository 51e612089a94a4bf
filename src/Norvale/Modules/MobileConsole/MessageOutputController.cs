using System.Numerics;
using Kiln;

namespace Norvale.Modules;

/// <summary>The messages of the selected kinds: the latest ones, or those to which somebody has scrolled back.</summary>
public sealed class MessageOutputController : Node
{
    /// <summary>They move along the messages with the reader, so that a long log costs no more than a short one.</summary>
    private const int MostLines = 100;

    private readonly Column _lines = new() { Alignment = new Vector2(0, 1), Padding = new Insets(0, 0, 0, 24) };
    private readonly ScrollView _scrollView;
    private LogEntry[] _messages = [];
    private int _first;
    private Action<LogMessageView, LogEntry>? _fill;

    public MessageOutputController() => Add(_scrollView = new ScrollView { Anchor = Anchor.Fill, Content = _lines });

    public event Action<LogEntry>? MessageClicked;

    private int LatestFirst => Math.Max(0, _messages.Length - MostLines);

    public void Show(LogReceiver log, ConsoleSettingsModel settings, ConsoleColorSchemeConfig colors)
    {
        bool isAtEnd = _first == LatestFirst && _scrollView.Offset >= _scrollView.LargestOffset - 1;
        LogEntry? top = _first < _messages.Length ? _messages[_first] : null;
        _messages = [.. log.GetMesages().Where(message => settings.IsVisible(message.Kind))];
        _first = isAtEnd || top is null ? LatestFirst : Math.Min(LatestFirst, Find(top));
        _fill = (line, message) => line.Show(message, colors, settings.FontSizeValue, Size.X);
        Fill();
        if (isAtEnd)
        {
            _scrollView.NormalizedPosition = 0;
        }
    }

    protected override void OnFrame(float seconds)
    {
        if (Host.Current.Pointer.IsHeld)
        {
            return; // a finger holds on to the lines that are there
        }
        if (_first > 0 && _scrollView.Offset <= 0)
        {
            MoveTo(Math.Max(0, _first - MostLines / 2));
        }
        else if (_first < LatestFirst && _scrollView.Offset >= _scrollView.LargestOffset)
        {
            MoveTo(Math.Min(LatestFirst, _first + MostLines / 2));
        }
    }

    /// <summary>Its place, or that of the next one when it is gone.</summary>
    private int Find(LogEntry message) =>
        Array.IndexOf(_messages, message) is >= 0 and int place ? place : _messages.Count(other => other.Frame < message.Frame);

    /// <summary>What is on the screen stays where it is.</summary>
    private void MoveTo(int first)
    {
        int count = first - _first;
        float offset = _scrollView.Offset - HeightOf(count);
        _first = first;
        Fill();
        _scrollView.Offset = offset + HeightOf(-count);
    }

    private float HeightOf(int count) => _lines.Children.Take(count).Sum(static line => line.Size.Y);

    private void Fill()
    {
        int count = Math.Min(MostLines, _messages.Length - _first);
        while (_lines.Children.Count < count)
        {
            LogMessageView line = new();
            line.Clicked += () => MessageClicked?.Invoke(line.Message);
            _lines.Add(line);
        }
        for (int i = 0; i < _lines.Children.Count; i++)
        {
            var line = (LogMessageView)_lines.Children[i];
            line.Active = i < count;
            if (line.Active)
            {
                _fill!(line, _messages[_first + i]);
            }
        }
    }
}
