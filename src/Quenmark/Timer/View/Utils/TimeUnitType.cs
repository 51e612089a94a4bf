/*
 * Names the units that TimeUnitsHelper takes from a time.
 */
namespace Quenmark.Timer.View.Utils;

public enum TimeUnitType
{
    Seconds,
    Minutes,
    Hours,
    Days,
}
