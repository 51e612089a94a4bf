/*
 * Carries the number of ads that pay for a bundle; only a count above 0 makes it an ad payment.
 */
namespace Norvale.RemoteConfig;

public sealed class StoreRewardedPayment
{
    public int RewardedCount;
}
