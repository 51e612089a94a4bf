/*
 * Turns a number of milliseconds into text.
 */
namespace Quenmark.TimeService;

public interface IFormatterMs
{
    string Format(long milliseconds);
}
