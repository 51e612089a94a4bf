/*
 * Tells where a banner stands; the default value is TopLeft.
 */
namespace Platform.Advertising;

public enum BannerPlace
{
    TopLeft,
    TopCenter,
    TopRight,
    Centered,
    CenterLeft,
    CenterRight,
    BottomLeft,
    BottomCenter,
    BottomRight,
}
