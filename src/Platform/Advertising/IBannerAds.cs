using Kiln;

namespace Platform.Advertising;

/// <summary>A strip at an edge of the window, beside the game.</summary>
public interface IBannerAds : IAdFormat
{
    /// <summary>It comes hidden, and then loads by itself.</summary>
    void Create(string adUnitId, BannerPlace place);

    void SetExtraParameter(string adUnitId, string key, string value);

    void SetPlacement(string adUnitId, string placement);

    void SetCustomData(string adUnitId, string customData);

    void Show(string adUnitId);

    void Hide(string adUnitId);

    void Destroy(string adUnitId);

    /// <summary>In units that do not depend on the screen's density, from the window's lower left corner.</summary>
    Box GetLayout(string adUnitId);

    /// <summary>The height of a banner that adapts to a width. -1 is the width of the window.</summary>
    float GetAdaptiveHeight(float width);
}
