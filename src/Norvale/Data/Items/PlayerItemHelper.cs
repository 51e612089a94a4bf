using Norvale.RemoteConfig;

namespace Norvale.Data;

public static class PlayerItemHelper
{
    public static bool IsHint(PlayerItem item) => HintsSettings.HintTypes.Contains(item);

    /// <summary>Bought once, it stays.</summary>
    public static bool IsNonConsumableItem(PlayerItem item) => item == PlayerItem.NoAds;

    public static bool IsNonConsumableAlreadyBought(PlayerItem item) =>
        IsNonConsumableItem(item) && PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds;

    /// <summary>Who has more than can be counted keeps the highest number, instead of losing everything.</summary>
    public static int Add(int held, int amount) => (int)Math.Clamp((long)held + amount, int.MinValue, int.MaxValue);

    public static int GetPlayerItemCostInCoins(StoreContainer item) => GetPlayerItemCostInCoins(item.Type, item.Amount);

    public static int GetPlayerItemsCostInCoins(IEnumerable<StoreContainer> items) => items.Sum(GetPlayerItemCostInCoins);

    /// <summary>Hints are worth their price. What cannot be bought for coins is worth nothing.</summary>
    public static int GetPlayerItemCostInCoins(PlayerItem type, int amount) => type switch
    {
        PlayerItem.Coins => amount,
        _ when IsHint(type) => amount * (GameSettings.Instance.HintsSettings.GetHintSettings(type)?.HintPrice ?? 0),
        _ => 0,
    };
}
