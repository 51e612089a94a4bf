using Ads.Enums;
using Kiln;

namespace Ads.Interfaces;

public interface IBannerProvider : IAdProvider
{
    void Create(IAdPlacement placement, AdBannerPosition position);

    /// <param name="placement">Its rules decide.</param>
    /// <param name="position">None leaves the banner in place.</param>
    void Show(IAdPlacement placement, AdBannerPosition position);

    void Hide();

    void Destroy();

    /// <summary>Where it is on the screen, in units that do not depend on the density.</summary>
    Box GetBannerLayout();
}
