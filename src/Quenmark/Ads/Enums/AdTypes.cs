/*
 * Kinds of ads; a provider serves only placements of its kind.
 */
namespace Ads.Enums;

public enum AdTypes
{
    Banner = 0,
    Interstitial = 1,
    Rewarded = 2,
    OfferWall = 3,
    Survey = 4,
    Audio = 5,
    AppOpen = 6,
}
