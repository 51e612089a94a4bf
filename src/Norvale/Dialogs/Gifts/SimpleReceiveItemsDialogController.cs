/*
 * Shows a gift whose intro ends directly in Opened, so there is no opening step and one click both
 * grants and takes. It draws plain cells instead of item views; the base class then has no views
 * to animate, and the flight to the counters starts from StoreReceivedItems instead.
 */
using System.Globalization;
using Extensions.Localization;
using Kiln;
using Norvale.Modules;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>A gift with one item, which the player sees from the start and only has to take.</summary>
public sealed class SimpleReceiveItemsDialogController() : ReceiveItemsDialogController(DialogState.Opened, "gift-open")
{
    public override object GetKey() => DialogType.SimpleReceiveItems;

    /// <summary>Call it before the dialog shows. <see cref="DialogsManager.ShowReceiveItemsDialog"/> describes the parameters.</summary>
    public void InitializeDialog(
        Node? initializeSourceView,
        ReceiveItemsDialogType receiveItemsDialogType,
        ReceiveItemInfo receiveItem,
        Placement rewardedPlacement,
        AnalyticsController.ResourceId resourceId) =>
        InitializeDialog(initializeSourceView, receiveItemsDialogType, [receiveItem], rewardedPlacement, resourceId, null);

    /// <summary>
    /// Adds cells without a question mark and leaves the base's list of views empty. An amount of 5
    /// reads "5" here, not "+5" as in ReceiveItemView.
    /// </summary>
    protected override void ShowClosedItems()
    {
        Message.Text = Localization.Instance.Controller.Get(LocalizationKeys.DialogReceiveItemsOpenedKey);
        foreach (ReceiveItemInfo item in ReceiveItems)
        {
            ReceivedItemsList.Add(ReceiveItemView.MakeCell(
                item.ItemInfo.Type, ReceiveItems.Count, item.ItemInfo.Amount.ToString(CultureInfo.InvariantCulture)));
        }
    }

    protected override void StoreReceivedItems()
    {
        // The items are granted before their flights start. Both happen on the take click, because
        // the intro leads to Opened.
        base.StoreReceivedItems();
        foreach (ReceiveItemInfo item in ReceiveItems)
        {
            CollectItemsVfxManager.Instance.Show(item.ItemInfo.Type, System.Numerics.Vector2.Zero, item.ItemInfo.Amount, oneItem: true);
        }
    }
}
