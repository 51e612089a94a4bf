/*
 * Puts a "no-ads" card among the entry icons and opens the promo dialog when it is clicked.
 * CanShowIcon asks the logic module afresh each time, so nothing about the offer is stored here. A
 * status update or a finished purchase leads to the inherited UpdateView.
 */
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Services.Analytics;
using Norvale.Services.Purchases;

namespace Norvale.Screens;

/// <summary>Keeps pointing to the game without ads, once the player has seen that offer.</summary>
public sealed class NoAdsPromoIconView : BaseEntryIconView
{
    public NoAdsPromoIconView() => Button = new EntryCard("no-ads");

    private static NoAdsPromoLogicModule LogicModule => GameLogic.Instance.NoAdsPromo;

    /// <summary>
    /// All three must hold: the dialog is available, the promo has been shown before, and the
    /// settings allow the icon.
    /// </summary>
    public override bool CanShowIcon() =>
        LogicModule is { IsDialogAvailable: true, IsNoAdsPromoShown: true, Settings.ShowStickerIcon: true };

    protected override void ActionOnIconClick()
    {
        AnalyticsController.Instance.TrackNoAdsIconClick();
        DialogsManager.Instance.ShowNoAdsPromoDialog("", "");
    }

    protected override void SubscribeOnEnable()
    {
        LogicModule.OnNoAdsStatusUpdated += UpdateView;
        PurchasesController.Instance.OnPurchasesBuyFinished += OnPurchasesBuyFinished;
    }

    protected override void UnsubscribeOnDisable()
    {
        LogicModule.OnNoAdsStatusUpdated -= UpdateView;
        PurchasesController.Instance.OnPurchasesBuyFinished -= OnPurchasesBuyFinished;
    }

    /// <summary>
    /// Purchases that did not go through change nothing here, so they cause no redraw.
    /// </summary>
    private void OnPurchasesBuyFinished(bool isBought)
    {
        if (isBought)
        {
            UpdateView();
        }
    }
}
