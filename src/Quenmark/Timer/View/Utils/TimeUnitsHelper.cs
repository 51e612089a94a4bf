namespace Quenmark.Timer.View.Utils;

public static class TimeUnitsHelper
{
    /// <summary>The unit's part of the time, not the total: 26 hours are 1 day and 2 hours.</summary>
    public static int ConvertTime(TimeUnitType type, TimeSpan time) => type switch
    {
        TimeUnitType.Days => time.Days,
        TimeUnitType.Hours => time.Hours,
        TimeUnitType.Minutes => time.Minutes,
        TimeUnitType.Seconds => time.Seconds,
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    };
}
