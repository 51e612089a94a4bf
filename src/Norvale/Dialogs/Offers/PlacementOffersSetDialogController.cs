/*
 * Fills the screen with one set of offers and closes once something from it is bought and the
 * rewards have flown. InitializeDialog comes first: it remembers the placement and has
 * PlacementOffersSetView create the offers, with OnOfferSuccessPurchase as the way back for a
 * purchase. CloseDialog reports a placement that was closed without buying, and ReleasePoolItem
 * hands the offers back to their pool.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Purchases;

namespace Norvale.Dialogs;

/// <summary>A set of offers that fills the screen. It closes after a purchase.</summary>
public class PlacementOffersSetDialogController : PlacementOffersSetDialogControllerBase
{
    /// <summary>
    /// Kept free above the list for the coins and the close button. The least height of the content
    /// subtracts it too, so a short set fills the rest of the screen without scrolling.
    /// </summary>
    private const float HeaderHeight = 112;

    private readonly PlacementOffersSetView _offersSetView;
    private readonly PushButton _closeButton = Buttons.Close(72);
    private string _activatedFromPlacement = "";
    private string _placementOfferId = "";
    private bool _isFromPlacement;
    private bool _purchased;

    public PlacementOffersSetDialogController() : this(new PlacementOffersSetView())
    {
    }

    /// <summary>
    /// Lets a subclass bring a view of its own while the layout and the purchase handling stay the
    /// same.
    /// </summary>
    protected PlacementOffersSetDialogController(PlacementOffersSetView offersSetView)
    {
        _offersSetView = offersSetView;
        _closeButton.Position = new Vector2(300, -64);
        _closeButton.Clicked += CloseDialog;
        CoverScreen();
        Add(
            new ScrollView
            {
                Anchor = Anchor.Fill,
                UpperRightOffset = new Vector2(0, -HeaderHeight),
                FadesAsOne = true,
                Content = new Column
                {
                    Padding = new Insets(0, 0, 28, 60),
                    LeastSize = new Vector2(0, Host.CanvasHeight - HeaderHeight),
                    Alignment = new Vector2(0.5f, 0.65f),
                    Children = { _offersSetView },
                },
                Traits = { new DialogCardAnimation() },
            },
            new Node
            {
                Anchor = Anchor.Top,
                FadesAsOne = true,
                Children = { new CoinsView(anchorPriority: -3, leadsToShop: false) { Position = new Vector2(-244, -64), AnalyticParameterShopOpenSource = "" }, _closeButton },
            }.FadingIn());
    }

    public override object GetKey() => DialogType.OffersSet;

    public override void InitializeDialog(SaleOffersSet saleSet, string activatedFromPlacement, string placementOfferId)
    {
        (_purchased, _isFromPlacement) = (false, activatedFromPlacement.Length > 0);
        (_activatedFromPlacement, _placementOfferId) = (activatedFromPlacement, placementOfferId);
        // Serves sets that hold rewards themselves. If saleSet.Containers is empty, CreateOffers
        // in the view replaces this callback with one that flies the items of the bought offer.
        PurchasesCallback flights = new(FillAnimationCallback: awardAnimation =>
            PlacementOffersSetView.FillSetAwardAnimation(awardAnimation, saleSet.Containers, _offersSetView));
        _offersSetView.Initialize(saleSet, flights, OnOfferSuccessPurchase, activatedFromPlacement, placementOfferId);
        _closeButton.Cover = saleSet.ViewElements.GetValueOrDefault(ViewElementKeys.DialogCloseButton)?.Icon?.Value ?? saleSet.OffersTitle.ButtonCloseIcon.Value;
        // The button's own icon shows only when neither the set nor its title brings a picture for
        // it.
        _closeButton.Icon!.Active = _closeButton.Cover is null;
        AnalyticsController.Instance.TrackSaleOfferDialogShow(saleSet.OfferId ?? "", ScreensRouter.Instance.CurrentGameState.ToString());
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        AudioController.Instance.PlayAudioAction(AudioActionType.SpecialOfferShow);
    }

    public override void CloseDialog(bool withAnimation)
    {
        // A second call, such as the one after the reward flight, must not report the placement
        // again.
        if (!IsDialogOpen)
        {
            return;
        }
        base.CloseDialog(withAnimation);
        if (_isFromPlacement && !_purchased)
        {
            AnalyticsHelper.Shop.TrackPlacementIgnore(_activatedFromPlacement, _placementOfferId);
        }
        _isFromPlacement = false;
    }

    public override void ReleasePoolItem()
    {
        // Returns the offer views to the pool and ends the price subscription made by Initialize.
        _offersSetView.ReleasePoolItem();
        base.ReleasePoolItem();
    }

    /// <summary>
    /// Closes the dialog whatever canBuyAgain says.
    /// </summary>
    private void OnOfferSuccessPurchase(bool canBuyAgain, Tween? rewardAnimation)
    {
        // Set before the flight, not after it, so that a closing in between isn't reported as an
        // ignored placement.
        _purchased = true;
        // Serves as the mark of this showing: if the dialog has another source when the flight
        // ends, it has been opened anew and stays open.
        TaskCompletionSource show = DialogClosedCompletionSource;
        Sequence flight = new Sequence().Then(rewardAnimation).Then(() =>
        {
            // The player may have closed it while the store was thinking, and opened another offer.
            if (show == DialogClosedCompletionSource)
            {
                CloseDialog();
            }
        });
        // Keeps the screens locked until the flight and the closing step after it are done.
        ScreensRouter.Instance.LockWhile(flight.Done).Forget();
    }
}
