/*
 * Lets testers set coins and hints, steer offers and undo the removal of ads. ConstructConfig
 * takes the names of placements and offers into lists, and the dropdowns store only indexes into
 * them. The buttons below later turn these indexes back into names, so lists and indexes have to
 * match. Rows for the sale appear only while one is active.
 */
using Norvale.Data;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Purchases;
using Norvale.Services.UIConstructor;

namespace Norvale.Dialogs;

/// <summary>What the player has, and which offers come.</summary>
public sealed class GameResourcesCheatPanel(CheatPanelDialogController dialogController) : CheatPanelBase(dialogController)
{
    private List<string> _placements = [];
    private List<string> _offers = [];
    /// <summary>
    /// These indexes belong to the panel and not to the rows, so a choice survives a rebuild of the
    /// tab. 0 is the first entry, which the dropdown shows at the start.
    /// </summary>
    private int _selectedPlacementForActivation;
    private int _selectedOfferForActivation;
    private int _selectedPlacementForReset;

    private static CloudPlayerData Player => PlayerInventory.Instance.CloudPlayerData;

    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    public override TabType GetPanelType() => TabType.GameResources;

    public override IEnumerable<UIElementRootConfig> ConstructConfig()
    {
        // Refreshed before the rows are made, as the dropdowns and the button handlers must use
        // the same order.
        _placements = [.. GameSettings.Instance.PlacementsSettings.ActualOrders.Keys.Select(static type => type.ToString())];
        _offers = [.. Offers.SetsMap.Keys];
        return
        [
            NumberInput("Монет", static count => Player.Coins.CoinsCount = count),
            HintInput("Ламп", PlayerItem.Lamp),
            HintInput("Пальцев", PlayerItem.Finger),
            HintInput("Парашютов", PlayerItem.Parachute),
            HintInput("Самолётов", PlayerItem.Plane),
            .. Offers.OfferSaleIsActive ? OfferSaleRows() : [],
            Title("Плейсмент"),
            List(_placements, _selectedPlacementForActivation, index => _selectedPlacementForActivation = index),
            Title("Акция для показа без очереди"),
            List(_offers, _selectedOfferForActivation, index => _selectedOfferForActivation = index),
            Button("Показать вне очереди", Green, ShowFirstOnPlacementActivation),
            Title("Сохранённые данные очередей плейсментов"),
            List(_placements, _selectedPlacementForReset, index => _selectedPlacementForReset = index),
            Button("Сброс данных выбранного плейсмента", Red, ResetPlacementOrderData),
            Button("Сброс данных всех плейсментов", Red, Placements.ResetOrdersData),
            Button("Отменить NoAds", Red, CancelNoAds),
        ];
    }

    /// <summary>
    /// The hint is captured per row, so one handler serves all four kinds.
    /// </summary>
    private static UIElementRootConfig HintInput(string text, PlayerItem hint) => NumberInput(text, count => Player.Hints.SetHintCount(hint, count));

    private static void SetSecondsToEndSaleFinish(int seconds)
    {
        // Counted from the present moment in UTC: 90 makes the sale end a minute and a half from
        // now. The timer is started after the new time is set.
        Offers.OfferSaleFinishTime = Kiln.Host.Current.Clock.UtcNow.AddSeconds(seconds);
        Offers.StartLongTermOfferTimer();
    }

    /// <summary>The store would refuse to sell something twice that is bought for good.</summary>
    private static void CancelNoAds()
    {
        // A bundle counts as soon as one of its containers holds NoAds, whatever else is in it.
        foreach (StoreBundleItem bundle in PurchasesHelper.GetAllBundleItems().Where(static bundle => bundle.Containers.Exists(static item => item.Type == PlayerItem.NoAds)))
        {
            // Bundles without a description or a current payment are skipped by the null checks.
            bundle.DescriptionPayment?.CurrentPayment?.ProductType = nameof(Platform.Store.ProductType.Consumable);
        }
        Player.NoAds.IsDisableAds = false;
        // Emptied after the product types have changed, so that the update does not start from
        // items made with the old types.
        PurchasesController.Instance.StoreItems.Clear();
        PurchasesController.Instance.UpdateStoreItems();
    }

    private UIElementRootConfig[] OfferSaleRows() =>
    [
        Title("Текущая активная акция"),
        NumberInput("Секунд до завершения", SetSecondsToEndSaleFinish),
        Button("Перазапуск", Yellow, ResetCurrentSaleTime),
    ];

    private void ResetCurrentSaleTime()
    {
        // The restarted sale is accompanied by a restart of the game once the panel closes.
        ReloadOnClose();
        Offers.SetOfferFinishTime(withResetBuyCount: true);
    }

    private void ShowFirstOnPlacementActivation()
    {
        // The indexes start at 0, which would be out of range in an empty list.
        if (_placements.Count > 0 && _offers.Count > 0)
        {
            // Names are stored, not indexes, so the request still means the same if the lists
            // change. One key holds it, so a second request replaces the first.
            DataServices.Local.SetObject(LocalPrefsKeys.DebugOfferWithoutOrderActivationInfo, new DebugData.OfferActivationInfo
            {
                Placement = _placements[_selectedPlacementForActivation],
                OfferId = _offers[_selectedOfferForActivation],
            });
        }
    }

    private void ResetPlacementOrderData()
    {
        // With no placements there is no name to look up, and the button does nothing.
        if (_placements.Count > 0)
        {
            Placements.Instance.ResetPlacementOrdersData(_placements[_selectedPlacementForReset]);
        }
    }
}
