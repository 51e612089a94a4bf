namespace Platform.Advertising;

/// <summary>Asks many networks for each ad and takes the best answer.</summary>
public interface IAdMediation
{
    /// <summary>The service is up. Raised on any thread, like all its events.</summary>
    event Action? Initialized;

    bool IsInitialized { get; }

    /// <summary>The screen has room for large ads.</summary>
    bool IsTablet { get; }

    IFullscreenAds Interstitial { get; }

    IFullscreenAds Rewarded { get; }

    IBannerAds Banner { get; }

    /// <summary>What the service knows the player by.</summary>
    string UserId { get; set; }

    /// <summary>Used to choose ads.</summary>
    IReadOnlyList<string> Keywords { get; set; }

    /// <summary>Null until it is known.</summary>
    bool? HasUserConsent { get; set; }

    /// <summary>The player's data may not be sold.</summary>
    bool DoNotSell { get; set; }

    bool IsAgeRestrictedUser { get; set; }

    void Initialize(string sdkKey);
}
