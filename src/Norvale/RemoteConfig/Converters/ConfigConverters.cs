/*
 * Changes reward items inside settings objects in place, with one converter class for each
 * settings class that holds rewards. A caller first gives the object to Initialize and then calls
 * Convert(), which hands it to the subclass's typed Convert. That override knows where its class
 * keeps rewards and sends them to the inherited TryConvert helpers. Where an icon, an analytics id
 * or boosters stand beside an item, the override also updates them through
 * ItemAdditionalInfoConvertersMap, but only for items that TryConvert reports as changed.
 */
using Norvale.Generated.Settings;

namespace Norvale.RemoteConfig;

/// <summary>Walks the rewards of one settings object.</summary>
public interface IConfigConverter
{
    void Initialize(BaseRemoteConfigSettings configRefToConvert);

    void Convert();
}

/// <summary>Converts the rewards of one settings class.</summary>
public abstract class ConfigConverter<T> : IConfigConverter
    where T : BaseRemoteConfigSettings
{
    /// <summary>
    /// Null until Initialize has run, so Convert() before it would pass null to the subclass. Each
    /// Initialize replaces the object that the next Convert() works on.
    /// </summary>
    private T _configRefToConvert = null!;

    public void Initialize(BaseRemoteConfigSettings configRefToConvert) => _configRefToConvert = (T)configRefToConvert;

    public void Convert() => Convert(_configRefToConvert);

    protected abstract void Convert(T config);

    /// <summary>
    /// True means the item itself now has a new type and amount; false means there is nothing
    /// beside it to update.
    /// </summary>
    protected static bool TryConvert(StoreContainer item) => ItemConvertersMap.StoreContainer.TryConvert(item);

    /// <summary>
    /// Drops the results, so it suits only lists whose items have nothing beside them that must
    /// follow the change.
    /// </summary>
    protected static void TryConvert(List<StoreContainer> items) => items.ForEach(static item => TryConvert(item));
}

public sealed class WelcomeGiftSettingsConfigConverter : ConfigConverter<WelcomeGiftSettings>
{
    protected override void Convert(WelcomeGiftSettings config) => TryConvert(config.Rewards);
}

public sealed class NoAdsPromoSettingsConfigConverter : ConfigConverter<NoAdsPromoSettings>
{
    protected override void Convert(NoAdsPromoSettings config) => TryConvert(config.FirstPaymentItem.Containers);
}

public sealed class StoreScreenSettingsConfigConverter : ConfigConverter<StoreScreenSettings>
{
    protected override void Convert(StoreScreenSettings config) => config.BundleItems.ForEach(static bundle => TryConvert(bundle.Containers));
}

public sealed class OffersSettingsConfigConverter : ConfigConverter<OffersSettings>
{
    protected override void Convert(OffersSettings config)
    {
        foreach (SaleOffer offer in config.Sets.SelectMany(static set => set.Offers))
        {
            TryConvert(offer.Containers);
        }
        // A set has containers of its own besides those of its offers, so both levels are walked.
        config.Sets.ForEach(static set => TryConvert(set.Containers));
    }
}

public sealed class GameScreenRewardedButtonSettingsConfigConverter : ConfigConverter<GameScreenRewardedButtonSettings>
{
    protected override void Convert(GameScreenRewardedButtonSettings config) => TryConvert(config.Rewards);
}

public sealed class RewardedButtonFinalScreenSettingsConfigConverter : ConfigConverter<RewardedButtonFinalScreenSettings>
{
    protected override void Convert(RewardedButtonFinalScreenSettings config)
    {
        TryConvert(config.RewardValue);
        TryConvert(config.IncreaseRewardValue);
    }
}

public sealed class RewardedDialogExitStoreSettingsConfigConverter : ConfigConverter<RewardedDialogExitStoreSettings>
{
    protected override void Convert(RewardedDialogExitStoreSettings config) => TryConvert(config.RewardValue);
}

public sealed class LevelCompleteProgressbarSettingsConfigConverter : ConfigConverter<LevelCompleteProgressbarSettings>
{
    protected override void Convert(LevelCompleteProgressbarSettings config)
    {
        // Where does the converting while the loop runs: each item is already changed when the
        // body sees it, and unchanged ones are skipped. The gift has one RewardView for all its
        // rewards, so the last converted item decides the icon.
        foreach (StoreContainer item in config.SmallGift.Rewards.Where(TryConvert))
        {
            ItemAdditionalInfoConvertersMap.LevelCompleteProgressbarSettings_StoreContainer_RewardIconInfo.Convert(item, config.SmallGift.RewardView);
        }
    }
}

public sealed class SimpleEventsSettingsConfigConverter : ConfigConverter<SimpleEventsSettings>
{
    protected override void Convert(SimpleEventsSettings config)
    {
        // Flattens events to chain elements to rewards. Here each reward carries its own
        // RewardView, so one icon doesn't overwrite another's.
        foreach (SingleRewardItem reward in config.Events.Values
            .SelectMany(static info => info.RewardsChain)
            .SelectMany(static element => element.Rewards)
            .Where(static reward => TryConvert(reward.RewardInfo)))
        {
            ItemAdditionalInfoConvertersMap.SimpleEventsSettings_StoreContainer_RewardIconInfo.Convert(reward.RewardInfo, reward.RewardView);
        }
    }
}

public sealed class WheelOfFortuneSettingsConfigConverter : ConfigConverter<WheelOfFortuneSettings>
{
    protected override void Convert(WheelOfFortuneSettings config)
    {
        foreach (WheelOfFortuneSlotInfo slot in config.Slots)
        {
            // A slot's boosters, analytics and view are shared by its rewards. With two converted
            // items, the boosters and the icon follow the second, while the analytics id gets two
            // suffixes, one after the other.
            foreach (StoreContainer item in slot.Reward.Rewards.Where(TryConvert))
            {
                ItemAdditionalInfoConvertersMap.StoreContainer_SettingsComponentMapGeneric_IRewardAmountBoosterComponent
                    .Convert(item, slot.RewardAmountBoostComponents);
                ItemAdditionalInfoConvertersMap.StoreContainer_RewardAnalyticsInfo.Convert(item, slot.Analytics);
                ItemAdditionalInfoConvertersMap.WheelOfFortuneSettings_StoreContainer_RewardIconInfo.Convert(item, slot.Reward.RewardView);
            }
        }
    }
}
