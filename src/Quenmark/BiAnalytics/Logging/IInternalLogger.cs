namespace Quenmark.BiAnalytics.Logging;

/// <summary>Tells the host what the client and the document storage do. Both setters give the logger itself.</summary>
public interface IInternalLogger
{
    IInternalLogger SetupLog(Action<LogTag, string>? log);

    IInternalLogger SetupException(Action<LogTag, Exception>? logException);

    void Log(LogTag tag, string message);

    void LogException(Exception exception);
}
