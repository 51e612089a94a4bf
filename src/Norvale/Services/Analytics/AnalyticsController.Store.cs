/*
 * Reports store failures, sale offers and purchases through Aggregator. The failure and offer
 * events let exceptions reach the caller, for instance when Setup has not run; TrackIAP alone
 * catches them and writes them to the log.
 */
using Kiln;
using Platform.Store;

namespace Norvale.Services.Analytics;

public sealed partial class AnalyticsController
{
    /// <summary>Not reported yet.</summary>
    public enum ShopItemAction
    {
        Start = 0,
        Complete = 1,
    }

    /// <summary>Not reported yet.</summary>
    public enum SocialAction
    {
        Start = 0,
        Complete = 1,
        Canceled = 2,
    }

    public void TrackIAPInitializationFailed(string failureReason) => Aggregator.TrackEvent("iap_init_fail", "reason", failureReason);

    public void TrackIAPPurchaseFailed(string productId, string failureReason) => Aggregator.TrackEvent("iap_fail", new()
    {
        ["item_id"] = productId,
        ["user_level"] = UserLevel,
        ["reason"] = failureReason,
    });

    /// <summary>
    /// The screen type gets its ending here: "Shop" is reported as "shopscreen".
    /// </summary>
    public void TrackSaleOfferDialogShow(string offerId, string screenType) => Aggregator.TrackEvent("sale_offer_dialog_show", new()
    {
        ["offer_id"] = offerId,
        ["place"] = (screenType + "screen").ToLowerInvariant(),
    });

    public void TrackSaleOfferDialogBuy(string offerId, bool isSuccess, string place) => Aggregator.TrackEvent("sale_offer_dialog_buy", new()
    {
        ["offer_id"] = offerId,
        ["is_successful"] = isSuccess,
        ["place"] = place.ToLowerInvariant(),
    });

    /// <summary>A failing provider must not cost the player what was paid for, so nothing gets out of here.</summary>
    public void TrackIAP(StorePurchase purchase)
    {
        // Aggregator is read inside the try, so its exception for a missing Setup is logged as
        // well. A purchase whose report fails is not tried again here.
        try
        {
            Aggregator.TrackIAP(purchase);
        }
        catch (Exception failure)
        {
            Host.Current.Log.Write(failure);
        }
    }
}
