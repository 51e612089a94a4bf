/*
 * Lists units of time from short to long, with `Undefined` as the enum's default.
 */
namespace Norvale.Services.Json;

public enum TimeUnit
{
    Undefined = 0,
    Second = 1,
    Minute = 2,
    Hour = 3,
    Day = 4,
}
