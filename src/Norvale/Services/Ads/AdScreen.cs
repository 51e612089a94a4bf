using Kiln;
using Platform.Advertising;

namespace Norvale.Services.Ads;

/// <summary>Shows ads that nobody has placed as what they are, in the game's own look.</summary>
public sealed class AdScreen : IAdScreen
{
    private AdBanner? _banner;

    public async Task<bool> ShowBreak(bool isRewarded)
    {
        AdBreakCard card = new(isRewarded);
        card.Open();
        bool isWatched = await card.Done;
        card.Destroy();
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
