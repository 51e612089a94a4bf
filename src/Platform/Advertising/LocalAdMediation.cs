using Kiln;

namespace Platform.Advertising;

/// <summary>
/// Stands in for the mediation service. Its ads load, show and end as real ones do, but nobody advertises, pays or is told
/// anything.
/// </summary>
public sealed class LocalAdMediation(IAdScreen screen) : IAdMediation
{
    public event Action? Initialized;

    public bool IsInitialized { get; private set; }

    public bool IsTablet { get; set; }

    public LocalFullscreenAds Interstitial { get; } = new(screen, "INTER", isRewarded: false);

    public LocalFullscreenAds Rewarded { get; } = new(screen, "REWARDED", isRewarded: true);

    public LocalBannerAds Banner { get; } = new(screen);

    IFullscreenAds IAdMediation.Interstitial => Interstitial;

    IFullscreenAds IAdMediation.Rewarded => Rewarded;

    IBannerAds IAdMediation.Banner => Banner;

    public string UserId { get; set; } = "";

    public IReadOnlyList<string> Keywords { get; set; } = [];

    public bool? HasUserConsent { get; set; }

    public bool DoNotSell { get; set; }

    public bool IsAgeRestrictedUser { get; set; }

    public void Initialize(string sdkKey) => Start().Forget();

    private async Task Start()
    {
        await Wait.Frame();
        IsInitialized = true;
        await Host.Current.Background.Run(() => Initialized?.Invoke());
    }
}
