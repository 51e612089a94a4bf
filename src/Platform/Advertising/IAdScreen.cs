namespace Platform.Advertising;

/// <summary>Where the player sees the ads of <see cref="LocalAdMediation"/>.</summary>
public interface IAdScreen
{
    /// <summary>Covers the game until the break is over. False when the player has ended it early.</summary>
    /// <param name="isRewarded">Whether the player gets something for watching.</param>
    Task<bool> ShowBreak(bool isRewarded);

    void ShowBanner(BannerPlace place);

    void HideBanner();
}
