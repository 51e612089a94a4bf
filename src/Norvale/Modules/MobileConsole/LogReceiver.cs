using System.Collections.Concurrent;
using System.Text;
using Kiln;

namespace Norvale.Modules;

public interface IMessageListener
{
    void HandleMessage(LogEntry message);
}

public interface ILogReceiver
{
    /// <summary>The oldest first.</summary>
    IReadOnlyCollection<LogEntry> GetMesages();

    void ClearMesages();

    /// <summary>From now on it hears of every message, between two frames.</summary>
    void AddMessageListener(IMessageListener listener);

    void RemoveMessageListener(IMessageListener listener);
}

/// <summary>The program's log for the console, including what was written before anybody looked.</summary>
public sealed class LogReceiver : ILogReceiver, IDisposable
{
    private readonly Log _log;
    private readonly Queue<LogEntry> _messages = [];
    private readonly List<IMessageListener> _listeners = [];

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

    public IReadOnlyCollection<LogEntry> GetMesages() => _messages;

    public void ClearMesages() => _messages.Clear();

    public void AddMessageListener(IMessageListener listener) => _listeners.Add(listener);

    public void RemoveMessageListener(IMessageListener listener) => _listeners.Remove(listener);

    /// <summary>Takes what has arrived since the last call.</summary>
    public void Update()
    {
        while (_arrived.TryDequeue(out LogEntry? message))
        {
            if (_messages.Count == Log.KeptEntries)
            {
                _messages.Dequeue();
            }
            _messages.Enqueue(message);
            _listeners.ForEach(listener => listener.HandleMessage(message));
        }
    }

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
