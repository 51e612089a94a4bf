/*
 * Acts out banners on the local screen. Create stores a unit's place and starts a load; Show needs
 * that place, puts up the banner and reports a revenue of 0. Without an earlier Create, or after
 * Destroy, Show does nothing.
 */
using System.Numerics;
using Kiln;

namespace Platform.Advertising;

public sealed class LocalBannerAds(IAdScreen screen) : LocalAds("BANNER"), IBannerAds
{
    /// <summary>What phones show, in units that do not depend on the screen's density.</summary>
    public static readonly Vector2 BannerSize = new(320, 50);

    private readonly Dictionary<string, BannerPlace> _places = [];
    private readonly Dictionary<string, string> _placements = [];

    /// <summary>By ad unit and key.</summary>
    public Dictionary<(string AdUnitId, string Key), string> ExtraParameters { get; } = [];

    /// <summary>What went to the networks with the last banner.</summary>
    public string CustomData { get; private set; } = "";

    public void Create(string adUnitId, BannerPlace place)
    {
        _places[adUnitId] = place;
        // Not awaited: TryLoad lets a frame pass first, so listeners hear of the result after this
        // call.
        TryLoad(adUnitId).Forget();
    }

    public void SetExtraParameter(string adUnitId, string key, string value) => ExtraParameters[(adUnitId, key)] = value;

    public void SetPlacement(string adUnitId, string placement) => _placements[adUnitId] = placement;

    public void SetCustomData(string adUnitId, string customData) => CustomData = customData;

    public void Show(string adUnitId)
    {
        if (_places.TryGetValue(adUnitId, out BannerPlace place))
        {
            screen.ShowBanner(place);
            // Reported at each Show, even a repeated one; a unit without a placement reports an
            // empty one.
            TellRevenue(Describe(adUnitId, _placements.GetValueOrDefault(adUnitId, ""))).Forget();
        }
    }

    /// <summary>
    /// The screen is not told the unit, so this hides whichever banner is up.
    /// </summary>
    public void Hide(string adUnitId) => screen.HideBanner();

    public void Destroy(string adUnitId)
    {
        _places.Remove(adUnitId);
        screen.HideBanner();
    }

    /// <summary>
    /// The place does not matter here: a known unit gets 320 by 50 at the origin, an unknown one an
    /// empty box.
    /// </summary>
    public Box GetLayout(string adUnitId) => _places.ContainsKey(adUnitId) ? new Box(Vector2.Zero, BannerSize) : default;

    public float GetAdaptiveHeight(float width) => BannerSize.Y;
}
