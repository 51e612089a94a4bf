using System.Globalization;

namespace Quenmark.TimeService;

/// <param name="template">With {0} for the seconds and their fraction.</param>
public sealed class FormatterMsRoundSec(string template) : FormatterMsBase
{
    public override string Format(long milliseconds) =>
        string.Format(CultureInfo.InvariantCulture, template, milliseconds / (float)MillisecondsInSecond);
}
