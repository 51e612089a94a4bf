/*
 * The logger adds the message of each reported exception to a list, and taking them empties it, so
 * a check sees only what came since the last.
 */
using Quenmark.BiAnalytics.Logging;

namespace Quenmark.Tests.DataStorage;

/// <summary>Keeps what a library reports.</summary>
internal sealed class LoggedExceptions
{
    private readonly List<string> _messages = [];

    public LoggedExceptions() => Logger = new FuncInternalLogger().SetupException((_, failure) => _messages.Add(failure.Message));

    public IInternalLogger Logger { get; }

    public string[] Take()
    {
        string[] messages = [.. _messages];
        _messages.Clear();
        return messages;
    }
}
