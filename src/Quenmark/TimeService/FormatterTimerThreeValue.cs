/*
 * Writes days, hours and minutes from one day up, and hours, minutes and seconds below that,
 * through the inherited Join.
 */
namespace Quenmark.TimeService;

public sealed class FormatterTimerThreeValue(IProviderTextTime providerTextTime) : FormatterTimer(providerTextTime)
{
    public override string FormatTime(TimeSpan timeSpan) => timeSpan.Days >= 1
        ? Join(timeSpan, KeyTimeMeasures.Days, KeyTimeMeasures.Hours, KeyTimeMeasures.Minutes)
        : Join(timeSpan, KeyTimeMeasures.Hours, KeyTimeMeasures.Minutes, KeyTimeMeasures.Seconds);
}
