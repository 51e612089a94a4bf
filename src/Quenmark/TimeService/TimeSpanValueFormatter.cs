/*
 * Takes one measure out of a time span, as a total or as the part beside the larger measures, and
 * pairs it with the provider's suffix. Totals are cut, not rounded.
 */
namespace Quenmark.TimeService;

public sealed class TimeSpanValueFormatter(IProviderTextTime providerTextTime)
{
    /// <param name="totalValue">All hours of the time, for example, and not only those beside its days.</param>
    public static int GetValueFromSpan(TimeSpan timeSpan, KeyTimeMeasures keyTimeMeasures, bool totalValue) => keyTimeMeasures switch
    {
        KeyTimeMeasures.Days => timeSpan.Days,
        KeyTimeMeasures.Hours => totalValue ? (int)timeSpan.TotalHours : timeSpan.Hours,
        KeyTimeMeasures.Minutes => totalValue ? (int)timeSpan.TotalMinutes : timeSpan.Minutes,
        KeyTimeMeasures.Seconds => totalValue ? (int)timeSpan.TotalSeconds : timeSpan.Seconds,
        _ => throw new ArgumentOutOfRangeException(nameof(keyTimeMeasures)),
    };

    /// <summary>
    /// For 90 minutes, Hours give 1 as a total, and Minutes give 90 as a total but 30 as a part.
    /// </summary>
    public TextValueTime GetTextValueTime(TimeSpan timeSpan, KeyTimeMeasures keyTimeMeasures, bool totalValue) =>
        new(GetValueFromSpan(timeSpan, keyTimeMeasures, totalValue), providerTextTime.TextMeasure(keyTimeMeasures), keyTimeMeasures);
}
