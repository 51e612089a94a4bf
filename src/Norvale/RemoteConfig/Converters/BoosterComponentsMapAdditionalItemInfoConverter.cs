/*
 * Refills an item's booster map in place with the boosters that the settings give for the item's
 * type.
 */
namespace Norvale.RemoteConfig;

public sealed class BoosterComponentsMapAdditionalItemInfoConverter
    : IItemAdditionalInfoConverter<StoreContainer, SettingsComponentMapGeneric<IRewardAmountBoosterComponent>?>
{
    public void Convert(StoreContainer mainItemConvertResult, SettingsComponentMapGeneric<IRewardAmountBoosterComponent>? itemAdditionalInfoToConvert)
    {
        if (itemAdditionalInfoToConvert is null)
        {
            return;
        }
        RewardBoosterComponentsConvertInfo boosters = GameSettings.Instance.ItemsConverterSettings.RewardBoosterComponents;
        // Old entries go first, as Add throws on a name that is already there.
        itemAdditionalInfoToConvert.Clear();
        // A type without an entry of its own gets the default boosters.
        foreach ((string name, IRewardAmountBoosterComponent booster) in
            boosters.BoosterComponentItemsMap.GetValueOrDefault(mainItemConvertResult.Type, boosters.DefaultBoosterComponent))
        {
            // The map shares the booster object with the settings, so a change to it shows in
            // both.
            itemAdditionalInfoToConvert.Add(name, booster);
        }
    }
}
