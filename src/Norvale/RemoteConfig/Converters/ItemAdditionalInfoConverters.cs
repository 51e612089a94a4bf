/*
 * Updates the data that stands beside a reward after the reward itself has been converted:
 * analytics id, boosters and icon. Each converter takes the changed StoreContainer first and the
 * neighbouring object second, and writes into that second object. Boosters and icons are looked up
 * by the item's new type in GameSettings.Instance.ItemsConverterSettings, with a default for types
 * that have no entry. The item must therefore be converted before any of these run.
 */
using System.Globalization;
using Norvale.Data;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>Makes what stands beside an item fit what the item has become.</summary>
public interface IItemAdditionalInfoConverter<in TMainItemType, in TItemAdditionalInfoType>
{
    void Convert(TMainItemType mainItemConvertResult, TItemAdditionalInfoType itemAdditionalInfoToConvert);
}

public sealed class RewardAnalyticsAdditionalItemInfoConverter : IItemAdditionalInfoConverter<StoreContainer, RewardAnalyticsInfo>
{
    /// <summary>
    /// Appends to the id instead of replacing it, so a second call adds a second suffix. An item
    /// that became 30 coins turns "slot1" into "slot1_converted_to_30_coins", given that the enum's
    /// text is "Coins". Invariant culture and lower case keep the id the same whatever the player's
    /// language.
    /// </summary>
    public void Convert(StoreContainer mainItemConvertResult, RewardAnalyticsInfo itemAdditionalInfoToConvert) =>
        itemAdditionalInfoToConvert.Id += string.Create(
            CultureInfo.InvariantCulture,
            $"_converted_to_{mainItemConvertResult.Amount}_{EnumExtensions<PlayerItem>.ToString(mainItemConvertResult.Type).ToLowerInvariant()}");
}

public sealed class BoosterComponentsMapAdditionalItemInfoConverter
    : IItemAdditionalInfoConverter<StoreContainer, SettingsComponentMapGeneric<IRewardAmountBoosterComponent>?>
{
    /// <summary>
    /// Refills the existing map rather than swapping it, so the slot that owns it sees the change.
    /// A slot without a map stays without one.
    /// </summary>
    public void Convert(StoreContainer mainItemConvertResult, SettingsComponentMapGeneric<IRewardAmountBoosterComponent>? itemAdditionalInfoToConvert)
    {
        if (itemAdditionalInfoToConvert is null)
        {
            return;
        }
        RewardBoosterComponentsConvertInfo boosters = GameSettings.Instance.ItemsConverterSettings.RewardBoosterComponents;
        // The old boosters belonged to the old kind of item; clearing them first also keeps their
        // names from clashing with the new ones.
        itemAdditionalInfoToConvert.Clear();
        foreach ((string name, IRewardAmountBoosterComponent booster) in
            boosters.BoosterComponentItemsMap.GetValueOrDefault(mainItemConvertResult.Type, boosters.DefaultBoosterComponent))
        {
            itemAdditionalInfoToConvert.Add(name, booster);
        }
    }
}

/// <summary>The same for one settings class only.</summary>
public interface IItemAdditionalInfoUniqueConfigConverter<TConfigType, in TMainItemType, in TItemAdditionalInfoType>
    : IItemAdditionalInfoConverter<TMainItemType, TItemAdditionalInfoType>;

/// <summary>Gives a reward the picture of its new kind.</summary>
public abstract class RewardIconConverter<TConfig> : IItemAdditionalInfoUniqueConfigConverter<TConfig, StoreContainer, RewardIconInfo>
{
    /// <summary>
    /// Read anew at each conversion, so the subclasses hold no table of their own and follow the
    /// current settings.
    /// </summary>
    protected abstract RewardViewConvertingInfo Views { get; }

    /// <summary>
    /// Only Icon is overwritten; whatever else the view holds stays as it was. A type missing from
    /// the map gets the default's icon.
    /// </summary>
    public void Convert(StoreContainer mainItemConvertResult, RewardIconInfo itemAdditionalInfoToConvert) =>
        itemAdditionalInfoToConvert.Icon =
            Views.RewardViewItemsMap.GetValueOrDefault(mainItemConvertResult.Type, Views.DefaultRewardViewInfo).Icon;
}

public sealed class LevelCompleteProgressbarSettingsRewardViewAdditionalItemInfoConverter : RewardIconConverter<LevelCompleteProgressbarSettings>
{
    protected override RewardViewConvertingInfo Views => GameSettings.Instance.ItemsConverterSettings.LevelCompleteProgressBar;
}

public sealed class SimpleEventsRewardViewAdditionalItemInfoConverter : RewardIconConverter<SimpleEventsSettings>
{
    protected override RewardViewConvertingInfo Views => GameSettings.Instance.ItemsConverterSettings.SimpleEvents;
}

public sealed class WheelOfFortuneRewardIconInfoAdditionalItemInfoConverter : RewardIconConverter<WheelOfFortuneSettings>
{
    protected override RewardViewConvertingInfo Views => GameSettings.Instance.ItemsConverterSettings.WheelOfFortune;
}
