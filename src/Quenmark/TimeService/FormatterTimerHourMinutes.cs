/*
 * Writes total hours and two-digit minutes, or total minutes alone when the hours part is below 1.
 */
namespace Quenmark.TimeService;

public sealed class FormatterTimerHourMinutes(IProviderTextTime providerTextTime) : FormatterTimer(providerTextTime)
{
    public override string FormatTime(TimeSpan timeSpan) => timeSpan.Hours < 1
        ? Join(timeSpan, KeyTimeMeasures.Minutes)
        : Join(timeSpan, KeyTimeMeasures.Hours, KeyTimeMeasures.Minutes);
}
