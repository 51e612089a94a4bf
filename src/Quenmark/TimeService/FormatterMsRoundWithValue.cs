/*
 * Cuts milliseconds to whole seconds and then down to a multiple of roundValue, which must not be
 * zero.
 */
namespace Quenmark.TimeService;

/// <summary>Whole seconds in steps.</summary>
public sealed class FormatterMsRoundWithValue(int roundValue) : FormatterMsBase
{
    public override string Format(long milliseconds)
    {
        long seconds = milliseconds / MillisecondsInSecond;
        // With steps of 5, 13700 ms is 13 seconds, less the remainder 3, so "10".
        return (seconds - seconds % roundValue).ToString();
    }
}
