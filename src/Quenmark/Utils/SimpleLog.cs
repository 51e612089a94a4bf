/*
 * Writes to the host's log at the level given, Info by default. A tag is put in front, as in
 * "[Pool]: full".
 */
using Kiln;

namespace QuenMark.Utils;

public static class SimpleLog
{
    public static void Log(string tag, string message, LogKind level = LogKind.Info) => Log($"[{tag}]: {message}", level);

    public static void Log(string message, LogKind level = LogKind.Info) => LogDebug(level, message);

    public static void LogDebug(LogKind level, string message) => Host.Current.Log.Write(message, level);
}
