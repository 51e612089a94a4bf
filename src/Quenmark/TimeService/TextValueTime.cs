/*
 * Keeps a number with its suffix; ToString joins them without padding.
 */
namespace Quenmark.TimeService;

public readonly record struct TextValueTime(int Value, string TimeSuffix, KeyTimeMeasures KeyTimeMeasures)
{
    public override string ToString() => Value + TimeSuffix;
}
