/*
 * Numbers Monday to Saturday 1 to 6 like System.DayOfWeek, so GetDayName can cast.
 */
namespace QuenMark.Utils;

public enum DayOfWeekNameType
{
    None,
    Monday,
    Tuesday,
    Wednesday,
    Thursday,
    Friday,
    Saturday,
    Sunday,
}
