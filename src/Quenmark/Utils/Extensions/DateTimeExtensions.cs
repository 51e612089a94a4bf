namespace QuenMark.Utils;

/// <summary>Calendar arithmetic on the date as it stands, whatever its time zone.</summary>
public static class DateTimeExtensions
{
    public static DateTime MonthBeginning(this DateTime date) => new(date.Year, date.Month, 1);

    public static DateTime DayBeginning(this DateTime date) => new(date.Year, date.Month, date.Day);

    /// <summary>The start belongs to the range, the end does not.</summary>
    public static bool InRange(this DateTime time, DateTime start, DateTime end) => start <= time && time < end;
}
