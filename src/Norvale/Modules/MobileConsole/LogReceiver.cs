using System.Collections.Concurrent;
using System.Text;
using Kiln;

namespace Norvale.Modules;

/// <summary>The program's log for the console, including what was written before anybody looked.</summary>
public sealed class LogReceiver : IDisposable
{
    private readonly Log _log;
    private readonly Queue<LogEntry> _messages = [];

    /// <summary>Written by any thread, waiting for the next frame.</summary>
    private readonly ConcurrentQueue<LogEntry> _arrived = [];

    public LogReceiver(Log log)
    {
        _log = log;
        foreach (LogEntry message in log.History)
        {
            _arrived.Enqueue(message);
        }
        log.Written += Receive;
    }

    /// <summary>The oldest first.</summary>
    public IReadOnlyCollection<LogEntry> Messages => _messages;

    /// <summary>True if there is anything new since the last call.</summary>
    public bool Update()
    {
        bool isNew = false;
        while (_arrived.TryDequeue(out LogEntry? message))
        {
            isNew = true;
            if (_messages.Count == Log.KeptEntries)
            {
                _messages.Dequeue();
            }
            _messages.Enqueue(message);
        }
        return isNew;
    }

    public void Clear() => _messages.Clear();

    /// <summary>For the clipboard.</summary>
    public string Describe(Func<LogKind, bool> isVisible)
    {
        StringBuilder text = new();
        foreach (LogEntry message in _messages.Where(message => isVisible(message.Kind)))
        {
            text.Append('[').Append(message.Frame).Append(' ').Append(NameOf(message.Kind)).Append("]: ").Append(message.Text).Append('\n');
            if (message.Kind is LogKind.Error or LogKind.Assert or LogKind.Exception)
            {
                text.Append(message.Stack).Append('\n');
            }
            text.Append('\n');
        }
        return text.Length > 0 ? text.ToString(0, text.Length - 1) : "";
    }

    public void Dispose() => _log.Written -= Receive;

    public static string NameOf(LogKind kind) => kind == LogKind.Info ? "Log" : kind.ToString();

    /// <summary>A hidden console has no frames that would empty the queue.</summary>
    private void Receive(LogEntry message)
    {
        _arrived.Enqueue(message);
        if (_arrived.Count > Log.KeptEntries)
        {
            _arrived.TryDequeue(out _);
        }
    }
}
