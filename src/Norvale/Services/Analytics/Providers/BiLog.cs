/*
 * Holds messages in a queue until the developers' log can be created, then writes them out, the
 * oldest first. The lock on the queue also guards the letter count and the disabled flag, which
 * must change together with it.
 */
using Norvale.Services.Logger;
using Quenmark.BiAnalytics.Logging;

namespace Norvale.Services.Analytics;

/// <summary>
/// Passes the client's messages on to the developers' log. That starts late, so on test devices the latest lines wait for it.
/// Any thread may write.
/// </summary>
internal sealed class BiLog
{
    /// <summary>
    /// Counts the letters of all waiting messages together. With 900,000 waiting, a new one of
    /// 200,000 makes 1,100,000, and the oldest go until at most 1,000,000 remain.
    /// </summary>
    private const int MostLetters = 1_000_000;

    private readonly Queue<(LogTag Tag, string Message)> _cachedLoggerEvents = new();
    private int _letters;
    private bool _isDisabledLogger;

    public void SetActive(bool state)
    {
        lock (_cachedLoggerEvents)
        {
            _isDisabledLogger = !state;
            if (!state)
            {
                _cachedLoggerEvents.Clear();
                _letters = 0;
            }
        }
    }

    public void Write(LogTag tag, string message)
    {
        lock (_cachedLoggerEvents)
        {
            // A disabled log still takes the message if the log can be created; only waiting is
            // ruled out then.
            if (LoggerManager.IsNull || _isDisabledLogger && CreateLog() is null)
            {
                return;
            }
            _cachedLoggerEvents.Enqueue((tag, message));
            _letters += message.Length;
            // Without a log the loop runs only to get below the limit, and the lines it takes out
            // are lost.
            while (_cachedLoggerEvents.Count > 0 && (CreateLog() is not null || _letters > MostLetters))
            {
                (LogTag oldTag, string oldMessage) = _cachedLoggerEvents.Dequeue();
                _letters -= oldMessage.Length;
                CreateLog()?.Append($" [{oldTag}] message: {oldMessage}").ShowToLog("QmkBiLog");
            }
        }
    }

    public void ShowTestValidatorInfo(string validationInfo) => Write(LogTag.System, $"[EventsValidator] {validationInfo}");

    private static LoggerManager.LoggerStringBuilder? CreateLog() => LoggerManager.Instance.CreateLog(LoggerPlacements.PlacementType.QmkBi);
}
