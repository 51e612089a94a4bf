/*
 * Formats each time in the measure fixed at construction, however long the time is, by passing
 * measure and isTotal to a TimeSpanValueFormatter.
 */
namespace Quenmark.TimeService;

/// <summary>Always the same measure.</summary>
public sealed class FormatterOneValueType(IProviderTextTime providerTextTime, KeyTimeMeasures measures, bool isTotal) : ITimeFormatter
{
    private readonly TimeSpanValueFormatter _textValueTimeSpan = new(providerTextTime);

    public string FormatTime(TimeSpan timeSpan) => _textValueTimeSpan.GetTextValueTime(timeSpan, measures, isTotal).ToString();
}
