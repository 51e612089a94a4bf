/*
 * Writes two neighbouring measures, led by the largest that is not zero: 26 hours give days and
 * hours, 45 seconds give minutes and seconds.
 */
namespace Quenmark.TimeService;

public sealed class FormatterTimerTwoValues(IProviderTextTime providerTextTime) : FormatterTimer(providerTextTime)
{
    public override string FormatTime(TimeSpan timeSpan) => timeSpan switch
    {
        { Days: >= 1 } => Join(timeSpan, KeyTimeMeasures.Days, KeyTimeMeasures.Hours),
        { Hours: >= 1 } => Join(timeSpan, KeyTimeMeasures.Hours, KeyTimeMeasures.Minutes),
        _ => Join(timeSpan, KeyTimeMeasures.Minutes, KeyTimeMeasures.Seconds),
    };
}
