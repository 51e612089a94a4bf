/*
 * Puts one prefix before the messages of the timer code.
 */
using Kiln;

namespace Quenmark.Timer;

internal static class TimersLog
{
    public static void Write(string text, LogKind kind) => Host.Current.Log.Write("[Timer Extenstion] " + text, kind);
}
