namespace Ads.Interfaces;

/// <summary>The ad service, and a provider for each type of ads once it is up.</summary>
public interface IAdController : IAdExtraDataProvider
{
    event Action<bool>? OnInitialize;

    bool IsInitialized { get; }

    IAdProvider? Rewarded { get; }

    IAdProvider? Interstitial { get; }

    IAdProvider? AppOpen { get; }

    IBannerProvider? Banner { get; }

    void Initialize(IAdSettings settings, IAdContainer container, Action<bool> onInitialized);
}
