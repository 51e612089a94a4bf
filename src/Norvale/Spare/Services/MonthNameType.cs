/*
 * Numbers the months from 1 to 12, as DateTime.Month does.
 */
namespace Norvale.Services.Localization;

public enum MonthNameType
{
    January = 1,
    February,
    March,
    April,
    May,
    June,
    July,
    August,
    September,
    October,
    November,
    December,
}
