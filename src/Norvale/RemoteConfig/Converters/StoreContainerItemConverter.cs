using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <typeparam name="T">What a reward is made of.</typeparam>
public interface IItemConverter<in T>
{
    /// <summary>Whether the item has become another one.</summary>
    bool TryConvert(T itemToConvert);
}

/// <summary>Turns hints of a kind that is switched off into their price.</summary>
public sealed class StoreContainerItemConverter : IItemConverter<StoreContainer>
{
    public bool TryConvert(StoreContainer itemToConvert)
    {
        if (!CanConvertItem(itemToConvert))
        {
            return false;
        }
        ConvertBySelectedStrategy(itemToConvert);
        return true;
    }

    private static bool CanConvertItem(StoreContainer item) =>
        HintsSettings.HintTypes.Contains(item.Type) && GameSettings.Instance.HintsSettings.GetHintSettings(item.Type) is { Enabled: false };

    private static void ConvertBySelectedStrategy(StoreContainer item)
    {
        HintItemConvertingStrategyType strategy = GameSettings.Instance.ItemsConverterSettings.Hints.ConvertingStrategy;
        if (strategy != HintItemConvertingStrategyType.ToEquivalentValueInCoins)
        {
            throw new ArgumentOutOfRangeException(nameof(item), strategy, "Nobody knows how to convert hints this way.");
        }
        item.Amount = PlayerItemHelper.GetPlayerItemCostInCoins(item);
        item.Type = PlayerItem.Coins;
    }
}
