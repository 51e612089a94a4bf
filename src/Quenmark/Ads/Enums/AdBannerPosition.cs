/*
 * Cast to BannerPlace by number, so the values must match it.
 */
namespace Ads.Enums;

public enum AdBannerPosition
{
    None = -1,
    TopLeft = 0,
    TopCenter = 1,
    TopRight = 2,
    Centered = 3,
    CenterLeft = 4,
    CenterRight = 5,
    BottomLeft = 6,
    BottomCenter = 7,
    BottomRight = 8,
}
