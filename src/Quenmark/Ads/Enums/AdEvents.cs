/*
 * Moments in the life of a shown ad, told to placements.
 */
namespace Ads.Enums;

public enum AdEvents
{
    Shown = 0,
    Clicked = 1,
    Hide = 2,
}
