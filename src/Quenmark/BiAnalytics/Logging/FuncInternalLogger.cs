/*
 * Passes messages and exceptions to two replaceable functions, and does nothing where the function
 * is null.
 */
namespace Quenmark.BiAnalytics.Logging;

/// <summary>Hands everything to the host's functions. Without them it is silent.</summary>
public sealed class FuncInternalLogger : IInternalLogger
{
    private Action<LogTag, string>? _funcLog;
    private Action<LogTag, Exception>? _funcLogException;

    public IInternalLogger SetupLog(Action<LogTag, string>? log)
    {
        _funcLog = log;
        // Goes to the function just set, so the host sees at once that it is connected.
        Log(LogTag.System, "Log function set");
        return this;
    }

    public IInternalLogger SetupException(Action<LogTag, Exception>? logException)
    {
        _funcLogException = logException;
        // Goes to the log function, so it appears only if that one was set before.
        Log(LogTag.System, "Log exception function set");
        return this;
    }

    public void Log(LogTag tag, string message) => _funcLog?.Invoke(tag, message);

    public void LogException(Exception exception) => _funcLogException?.Invoke(LogTag.Exception, exception);
}
