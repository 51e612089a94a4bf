/*
 * Sells the game without ads from a card and holds back the news of its closing until the whole
 * exchange is over. Initialize notes the placement, ShowDialog picks the offer and listens for
 * prices, and ReleasePoolItem stops listening. The two CloseDialog overloads differ: the one
 * without arguments completes DialogClosedCompletionSource at once, while a successful purchase
 * closes with the other and leaves the completion to CloseAfter. Initialize has to come before
 * ShowDialog, because _purchased and the placement strings outlive a showing.
 */
using Extensions.Localization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Localization;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>Offers a game without ads. It counts as closed only after the thank-you dialog that follows a purchase.</summary>
public sealed class NoAdsPromoDialogController : CardDialogController
{
    private readonly Label _descriptionText = new(Texts.Body);
    private readonly BuyButton _buyButton;
    /// <summary>
    /// Null until a showing finds the files of the offer loaded; until then the price stays blank
    /// and BuyOnClick does nothing.
    /// </summary>
    private StoreBundleItem? _storeBundleItem;
    private string _activatedFromPlacement = "";
    private string _placementOfferId = "";
    /// <summary>
    /// CloseDialog clears it after reporting, so that one placement isn't counted as ignored twice.
    /// </summary>
    private bool _isFromPlacement;
    private bool _purchased;

    public NoAdsPromoDialogController()
    {
        PushButton later = Buttons.Refusal("").Saying(LocalizationKeys.DialogGameScreenRewardedButtonConfirmationCloseKey);
        later.Clicked += CloseDialog;
        OldPrice oldPrice = new("");
        _buyButton = new BuyButton(Buttons.Main(""), oldPrice);
        _buyButton.Button.Clicked += BuyOnClick;
        Card = DialogCard.WithRibbon("", new Hero("no-ads"));
        Card.Add(_descriptionText, oldPrice, _buyButton.Button, later);
    }

    public override string AlternativeDialogNameForAnalytic => "NoAdsDialog";

    private static NoAdsPromoLogicModule Promo => GameLogic.Instance.NoAdsPromo;

    public override object GetKey() => DialogType.NoAdsPromo;

    /// <param name="activatedFromPlacement">Empty when the player has asked for it.</param>
    /// <param name="placementOfferId">What the placement calls it.</param>
    public void Initialize(string activatedFromPlacement, string placementOfferId)
    {
        (_purchased, _isFromPlacement) = (false, activatedFromPlacement.Length > 0);
        (_activatedFromPlacement, _placementOfferId) = (activatedFromPlacement, placementOfferId);
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        PurchasesController.Instance.UpdateStoreItems();
        PurchasesController.Instance.OnPricesChanged += UpdateButtonView;
        SaleOffer offer = Promo.Settings.FirstPaymentItem;
        // A null container gives null here, which isn't true, so it counts as not loaded and the
        // item stays as it was.
        if (offer.WebFilesContainer?.AllDataLoaded() == true)
        {
            _storeBundleItem = offer;
        }
        Promo.OnNoAdsPromoDisabled();
        UpdateTextView(offer);
        UpdateButtonView();
        base.ShowDialog(onShowComplete);
    }

    public override void CloseDialog()
    {
        if (!IsDialogOpen)
        {
            return;
        }
        DialogClosedCompletionSource.TrySetResult();
        base.CloseDialog();
        TryTrackPlacementIgnore();
        _isFromPlacement = false;
    }

    public void TryTrackPlacementIgnore()
    {
        if (_isFromPlacement && !_purchased)
        {
            AnalyticsHelper.Shop.TrackPlacementIgnore(_activatedFromPlacement, _placementOfferId);
        }
    }

    /// <summary>Not yet: the thank-you dialog may follow.</summary>
    public override void CompleteDialogClosedTask()
    {
    }

    public override void ReleasePoolItem()
    {
        base.ReleasePoolItem();
        // On release the controller may be gone, with nothing left to unsubscribe from. Otherwise
        // the subscription from ShowDialog has to go, or price changes would keep redrawing the
        // button of a pooled dialog.
        if (!PurchasesController.IsNull)
        {
            PurchasesController.Instance.OnPricesChanged -= UpdateButtonView;
        }
    }

    private void UpdateTextView(SaleOffer offer)
    {
        var texts = Localization.Instance.Controller;
        Card.Title.Text = texts.Get(LocalizationKeys.DialogNoAdsPromoTitleKey);
        _descriptionText.Text = texts.Get(LocalizationKeys.DialogNoAdsPromoDescriptionKey);
        Card.Title.UpdateTextMeshByViewElement(offer.ViewElements[ViewElementKeys.ShopTitle], canReturnDefault: true);
        _descriptionText.UpdateTextMeshByViewElement(offer.ViewElements[ViewElementKeys.ShopDescription], canReturnDefault: true);
    }

    private void UpdateButtonView()
    {
        StoreDescriptionPayment? payment = _storeBundleItem?.DescriptionPayment;
        _buyButton.UpdateView(payment?.CurrentPayment?.CurrentPrice ?? "", payment?.OldPayment?.CurrentPrice);
    }

    private void BuyOnClick()
    {
        if (_storeBundleItem is null)
        {
            return;
        }
        PurchaseContextInfo context = _storeBundleItem.PurchaseContextInfo;
        // The context belongs to the store item, not to this dialog, so what an earlier purchase
        // left in it goes before the new values are set.
        context.Reset();
        (context.IsFromOffer, context.BiLocation) = (true, "no_ads_promo_dialog");
        (context.Placement, context.PlacementOfferId) = (_activatedFromPlacement, _placementOfferId);
        PurchasesHelper.BuyProductId(
            _storeBundleItem, new PurchasesCallback(AfterAwardingCallback: AfterAwardingCallbackOverride), AudioActionType.BuyClick);
    }

    private void AfterAwardingCallbackOverride(bool isSuccess, Tween? rewardAnimation)
    {
        // Set before the closing, so that TryTrackPlacementIgnore finds the purchase. A failure
        // sets it to false and leaves the dialog open for another try.
        _purchased = isSuccess;
        if (!isSuccess)
        {
            return;
        }
        CloseDialog(withAnimation: true);
        NoAdsPurchasedDialogController? thanks = DialogsManager.Instance.ShowNoAdsPurchasedDialog();
        Promo.OnNoAdsPromoDisabled();
        // The source is passed on now, so the wait completes the one of this showing even if the
        // dialog is shown again meanwhile.
        CloseAfter(thanks, DialogClosedCompletionSource).Forget();
    }

    private static async Task CloseAfter(NoAdsPurchasedDialogController? thanks, TaskCompletionSource closed)
    {
        if (thanks is not null)
        {
            await thanks.DialogClosedCompletionSource.Task;
        }
        // Try, because the player may have refused while the store was still busy, and CloseDialog
        // has then completed it already.
        closed.TrySetResult();
    }
}
