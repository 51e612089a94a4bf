/*
 * Picks the largest part of the time that is at least 1 and has a TimeSpanValueFormatter write
 * that measure alone.
 */
namespace Quenmark.TimeService;

/// <summary>The largest measure that the time fills.</summary>
public sealed class FormatterTimeOneValue(IProviderTextTime providerTextTime, bool totalTimeValue) : ITimeFormatter
{
    private readonly TimeSpanValueFormatter _textValueTimeSpan = new(providerTextTime);

    public string FormatTime(TimeSpan timeSpan)
    {
        // The order decides: 1 day 3 hours stops at Days, and 90 minutes at Hours. Zero and
        // negative times fall through to Seconds.
        KeyTimeMeasures largest = timeSpan switch
        {
            { Days: >= 1 } => KeyTimeMeasures.Days,
            { Hours: >= 1 } => KeyTimeMeasures.Hours,
            { Minutes: >= 1 } => KeyTimeMeasures.Minutes,
            _ => KeyTimeMeasures.Seconds,
        };
        return _textValueTimeSpan.GetTextValueTime(timeSpan, largest, totalTimeValue).ToString();
    }
}
