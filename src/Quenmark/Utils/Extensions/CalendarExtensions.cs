/*
 * Maps a date's weekday to DayOfWeekNameType, where Sunday is 7 instead of 0.
 */
namespace QuenMark.Utils;

public static class CalendarExtensions
{
    public static DayOfWeekNameType GetDayName(this DateTime date) =>
        date.DayOfWeek == DayOfWeek.Sunday ? DayOfWeekNameType.Sunday : (DayOfWeekNameType)date.DayOfWeek;
}
