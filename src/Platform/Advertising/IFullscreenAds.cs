namespace Platform.Advertising;

/// <summary>Ads that cover the game for a while.</summary>
public interface IFullscreenAds : IAdFormat
{
    event Action<AdInfo>? Displayed;

    event Action<AdInfo, AdError>? DisplayFailed;

    /// <summary>The player has earned the reward. Raised before <see cref="Hidden"/>.</summary>
    event Action<AdInfo>? RewardReceived;

    event Action<AdInfo>? Hidden;

    /// <summary>Also answers if an ad is there already.</summary>
    void Load(string adUnitId);

    bool IsReady(string adUnitId);

    /// <param name="adUnitId">Where the ad comes from.</param>
    /// <param name="placement">Names the moment of the game in the service's reports.</param>
    /// <param name="customData">Passed on to the networks.</param>
    void Show(string adUnitId, string placement, string customData);
}
