/*
 * Names the measures for which formatters ask a value and a suffix.
 */
namespace Quenmark.TimeService;

public enum KeyTimeMeasures
{
    Days,
    Hours,
    Minutes,
    Seconds,
}
