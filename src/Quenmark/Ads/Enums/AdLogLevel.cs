/*
 * Levels of ad logging in rising order, with None as default.
 */
namespace Ads.Enums;

public enum AdLogLevel
{
    None = 0,
    Debug = 1,
    Verbose = 2,
}
