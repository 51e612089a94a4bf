/*
 * Tells what a bid would fill; the default is Banner.
 */
namespace Platform.Advertising;

public enum BidKind
{
    Banner,
    Interstitial,
    Video,
}
