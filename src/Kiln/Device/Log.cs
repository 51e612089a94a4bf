namespace Kiln;

/// <summary>The program's log. Lines may come from any thread; a listener that writes lines itself is not called for those.</summary>
public sealed class Log
{
    [ThreadStatic] private static bool _isTelling;

    /// <summary>Called on the thread that wrote the line.</summary>
    public event Action<LogEntry>? Written;

    /// <summary>Where the lines go besides the listeners.</summary>
    public TextWriter Output { get; set; } = Console.Error;

    public void Write(string text, LogKind kind = LogKind.Info) => Write(new LogEntry(kind, text));

    public void Write(Exception failure) => Write(new LogEntry(LogKind.Exception, $"{failure.GetType().Name}: {failure.Message}", failure.ToString()));

    private void Write(LogEntry entry)
    {
        Output.WriteLine(entry.Stack.Length > 0 ? entry.Stack : entry.Text);
        if (_isTelling)
        {
            return;
        }
        _isTelling = true;
        try
        {
            Written?.Invoke(entry);
        }
        finally
        {
            _isTelling = false;
        }
    }
}
