namespace Platform.Advertising;

/// <summary>Ads that cover the game for a while.</summary>
public interface IFullscreenAds : IAdFormat
{
    event Action<AdInfo>? Displayed;

    event Action<AdInfo, AdError>? DisplayFailed;

    /// <summary>The player has earned what the ad was watched for. Comes before <see cref="Hidden"/>.</summary>
    event Action<AdInfo>? RewardReceived;

    event Action<AdInfo>? Hidden;

    /// <summary>Answers also when an ad is there already.</summary>
    void Load(string adUnitId);

    bool IsReady(string adUnitId);

    /// <param name="adUnitId">Where the ad comes from.</param>
    /// <param name="placement">The moment of the game, for the reports of the service.</param>
    /// <param name="customData">Goes to the networks with it.</param>
    void Show(string adUnitId, string placement, string customData);
}
