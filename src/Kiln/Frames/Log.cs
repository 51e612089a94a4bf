namespace Kiln;

/// <summary>The program's log. Lines may come from any thread; a listener that writes lines itself is not called for those.</summary>
public sealed class Log
{
    /// <summary>How many lines are kept for late listeners.</summary>
    public const int KeptEntries = 2000;

    [ThreadStatic] private static bool _isTelling;

    private readonly Queue<LogEntry> _history = new();
    private readonly HashSet<string> _knownCauses = [];

    /// <summary>Called on the thread that wrote the line.</summary>
    public event Action<LogEntry>? Written;

    /// <summary>Where the lines go besides the listeners. What cannot be written there, say on a full disk, is left out.</summary>
    public TextWriter Output { get; set; } = Console.Error;

    /// <summary>The latest lines, the oldest first.</summary>
    public IReadOnlyList<LogEntry> History
    {
        get
        {
            lock (_history)
            {
                return [.. _history];
            }
        }
    }

    /// <summary>Stamps the lines, once there is a game.</summary>
    internal Clock? Clock { get; set; }

    public void Write(string text, LogKind kind = LogKind.Info) => Write(kind, text, "");

    /// <summary>For what is found again and again: only the first line of each cause is written.</summary>
    /// <param name="cause">The text itself, unless others may say the same in other words.</param>
    public void WriteOnce(string text, LogKind kind = LogKind.Info, string? cause = null)
    {
        if (Remember(cause ?? text))
        {
            Write(text, kind);
        }
    }

    /// <summary>For whoever tells of a cause in a line of their own.</summary>
    /// <returns>Whether it is new.</returns>
    public bool Remember(string cause)
    {
        lock (_knownCauses)
        {
            return _knownCauses.Add(cause);
        }
    }

    public void Write(Exception failure) => Write(LogKind.Exception, $"{failure.GetType().Name}: {failure.Message}", failure.ToString());

    private void Write(LogKind kind, string text, string stack)
    {
        LogEntry entry = new(kind, text, stack, Clock?.Time ?? 0, Clock?.Frame ?? 0);
        lock (_history)
        {
            if (_history.Count == KeptEntries)
            {
                _history.Dequeue();
            }
            _history.Enqueue(entry);
            Print(stack.Length > 0 ? stack : text);
        }
        if (_isTelling)
        {
            return;
        }
        _isTelling = true;
        try
        {
            foreach (Action<LogEntry> listener in Delegate.EnumerateInvocationList(Written))
            {
                Tell(listener, entry);
            }
        }
        finally
        {
            _isTelling = false;
        }
    }

    private void Print(string text)
    {
        try
        {
            Output.WriteLine(text);
        }
        catch (Exception failure) when (failure is IOException or ObjectDisposedException or UnauthorizedAccessException)
        {
            // Whoever reports a failure must not meet another one.
        }
    }

    private void Tell(Action<LogEntry> listener, LogEntry entry)
    {
        try
        {
            listener(entry);
        }
        catch (Exception failure)
        {
            Write(failure);
        }
    }
}

/// <param name="Stack">Where it came from; empty where that does not matter.</param>
/// <param name="Time">Game time in seconds.</param>
public sealed record LogEntry(LogKind Kind, string Text, string Stack = "", double Time = 0, long Frame = 0);

public enum LogKind
{
    Info,
    Warning,
    Error,

    /// <summary>Something that cannot be was so.</summary>
    Assert,
    Exception,
}
