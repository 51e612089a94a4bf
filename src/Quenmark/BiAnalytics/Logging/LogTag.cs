/*
 * Tags each log call, so that the host can tell kinds apart.
 */
namespace Quenmark.BiAnalytics.Logging;

public enum LogTag
{
    System,
    Event,
    Exception,
}
