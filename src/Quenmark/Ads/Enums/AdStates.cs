/*
 * Where a provider stands with its ad; it starts at Idle.
 */
namespace Ads.Enums;

public enum AdStates
{
    Idle = 0,
    Loading = 1,
    Ready = 2,
    NotReady = 3,
}
