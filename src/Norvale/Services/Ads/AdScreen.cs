using Kiln;
using Platform.Advertising;

namespace Norvale.Services.Ads;

/// <summary>Shows stand-ins for ads, in the game's own look, and calls them that.</summary>
public sealed class AdScreen : IAdScreen
{
    private AdBanner? _banner;

    public async Task<bool> ShowBreak(bool isRewarded)
    {
        AdBreakCard card = new(isRewarded);
        card.Open();
        bool isWatched = await card.Done;
        card.Leave();
        return isWatched;
    }

    public void ShowBanner(BannerPlace place)
    {
        HideBanner();
        Host.Current.Scenes.Kept.Add(_banner = new AdBanner(place));
    }

    public void HideBanner()
    {
        _banner?.Destroy();
        _banner = null;
    }
}
