/*
 * Turns milliseconds into whole seconds by integer division, which drops the fraction: 1999 gives
 * "1".
 */
namespace Quenmark.TimeService;

/// <summary>Whole seconds.</summary>
public class FormatterMsBase : IFormatterMs
{
    protected const int MillisecondsInSecond = 1000;

    public virtual string Format(long milliseconds) => (milliseconds / MillisecondsInSecond).ToString();
}
