namespace Norvale.Services.Ads;

/// <summary>Gives the player what an ad was watched for.</summary>
public interface IRewardedCallback
{
    /// <param name="isSuccess">It was watched to its end.</param>
    /// <param name="fromRewarded">It was an ad, and not bought.</param>
    void RewardCallback(bool isSuccess, bool fromRewarded);
}
