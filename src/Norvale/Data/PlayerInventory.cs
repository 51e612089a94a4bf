/*
 * Holds the player's data stores and is the way in for everything the player is given. A gift
 * takes three steps: Store changes the balance, then one event goes to BiExtensions and another to
 * AnalyticsController. A list of gifts is first summed by kind, so each kind takes that path once
 * with its total. Both stores are built on DataServices.Local.
 */
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using QuenMark.Utils;

namespace Norvale.Data;

/// <summary>All that belongs to the player.</summary>
public sealed class PlayerInventory : Singleton<PlayerInventory>
{
    /// <summary>
    /// Keeps other classes from making a second inventory; they go through Instance.
    /// </summary>
    private PlayerInventory()
    {
    }

    public LocalPlayerData LocalPlayerData { get; } = new(DataServices.Local);

    public CloudPlayerData CloudPlayerData { get; } = new(DataServices.Local);

    /// <summary>Gives the player something.</summary>
    /// <param name="analyticsSource">Where it comes from, for analytics. The next two say the same to the maker's own collector.</param>
    /// <param name="silence">The coin counters stay as they are, because coins are still flying to them.</param>
    public void StoreItemToInventory(
        PlayerItem item, int amount, string analyticsSource, string biSourceType, string biSourceName, bool silence)
    {
        // The balance changes before the events are sent, so whatever reads it while they are
        // handled finds the new amount.
        Store(item, amount, silence);
        BiExtensions.TrySendBiCurrencyIncomeEvent(item, amount, biSourceType, biSourceName);
        TrackIncome(item, amount, analyticsSource);
    }

    public void StoreItemToInventory(StoreContainer itemInfo, string analyticsSource, string biSourceType, string biSourceName, bool silence) =>
        StoreItemToInventory(itemInfo.Type, itemInfo.Amount, analyticsSource, biSourceType, biSourceName, silence);

    /// <summary>Gives all of one kind at once.</summary>
    public void StoreItemsToInventory(
        List<StoreContainer> items, string analyticsSource, string biSourceType, string biSourceName, bool silence) =>
        items.ForeachCollapsedItemSum(
            static item => item.Type,
            static item => item.Amount,
            (type, amount) => StoreItemToInventory(type, amount, analyticsSource, biSourceType, biSourceName, silence));

    /// <summary>
    /// An item that matches no case changes nothing here and raises no error. Silence matters only
    /// for miles and coins; hints and NoAds are stored the same way either way.
    /// </summary>
    private void Store(PlayerItem item, int amount, bool silence)
    {
        switch (item)
        {
            // A switch, not a count: the amount is ignored, and receiving it again leaves it on.
            case PlayerItem.NoAds:
                CloudPlayerData.NoAds.IsDisableAds = true;
                break;
            case PlayerItem.Mile:
                CloudPlayerData.Miles.MilesCount = PlayerItemHelper.Add(CloudPlayerData.Miles.MilesCount, amount);
                // Setting MilesCount only stores the number, so the views need their own call. In
                // silence they keep the old number until something else updates them.
                if (!silence)
                {
                    CloudPlayerData.Miles.UpdateMilesViews();
                }
                break;
            case PlayerItem.Coins when silence:
                CloudPlayerData.Coins.AddCoinsSilence(amount);
                break;
            case PlayerItem.Coins:
                CloudPlayerData.Coins.AddCoins(amount);
                break;
            case var hint when PlayerItemHelper.IsHint(hint):
                CloudPlayerData.Hints.SetHintCount(hint, PlayerItemHelper.Add(CloudPlayerData.Hints.HeldHintCount(hint), amount));
                break;
        }
    }

    /// <summary>
    /// NoAds has no case, so it is not tracked here, although the call to BiExtensions before this
    /// is made for it as well.
    /// </summary>
    private static void TrackIncome(PlayerItem item, int amount, string source)
    {
        switch (item)
        {
            case PlayerItem.Mile:
                AnalyticsController.Instance.TrackMilesIncomeEvent(source, amount);
                break;
            case PlayerItem.Coins:
                AnalyticsController.Instance.TrackCoinsIncomeEvent(source, amount);
                break;
            case var hint when PlayerItemHelper.IsHint(hint):
                AnalyticsController.Instance.TrackHintsIncomeEvent(source, hint, amount);
                break;
        }
    }
}
