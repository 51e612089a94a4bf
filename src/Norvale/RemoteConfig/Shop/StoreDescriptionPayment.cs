namespace Norvale.RemoteConfig;

public sealed class StoreDescriptionPayment
{
    public StorePaymentItem? CurrentPayment;

    /// <summary>Its price is shown as the former one.</summary>
    public StorePaymentItem? OldPayment;

    /// <summary>The bundle is paid by watching ads.</summary>
    public StoreRewardedPayment? RewardedPayment;
}
