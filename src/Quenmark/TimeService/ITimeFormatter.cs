/*
 * Turns a time span into text, as the FormatterTimer classes do.
 */
namespace Quenmark.TimeService;

public interface ITimeFormatter
{
    string FormatTime(TimeSpan timeSpan);
}
