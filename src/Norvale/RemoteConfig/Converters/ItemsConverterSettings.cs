using System.ComponentModel.DataAnnotations;
using Norvale.Data;
using QuenMark.Utils;

namespace Norvale.RemoteConfig;

/// <summary>What becomes of rewards that hold hints of a kind that is switched off.</summary>
[RemoteConfigSetting("nv_items_converter_settings")]
[NotConvertableInfo]
public sealed class ItemsConverterSettings : BaseRemoteConfigSettingsGeneric<ItemsConverterSettings>
{
    [Required] public HintItemsConvertingInfo Hints = new();

    [Required] public RewardBoosterComponentsConvertInfo RewardBoosterComponents = new();

    [Required] public WheelOfFortuneUniqueConvertingInfo WheelOfFortune = new();

    [Required] public SimpleEventsUniqueConvertingInfo SimpleEvents = new();

    [Required] public LevelCompleteProgressBarUniqueConvertingInfo LevelCompleteProgressBar = new();
}

public sealed class HintItemsConvertingInfo
{
    [Required] public HintItemConvertingStrategyType ConvertingStrategy;
}

public enum HintItemConvertingStrategyType
{
    /// <summary>The player gets the price of the hints.</summary>
    ToEquivalentValueInCoins = 0,
}

/// <summary>How a converted reward of the wheel grows.</summary>
public sealed class RewardBoosterComponentsConvertInfo
{
    [Required] public SettingsComponentMapGeneric<IRewardAmountBoosterComponent> DefaultBoosterComponent = [];

    /// <summary>By the new kind of the item.</summary>
    [Required] public Dictionary<PlayerItem, SettingsComponentMapGeneric<IRewardAmountBoosterComponent>> BoosterComponentItemsMap = [];
}

/// <summary>The pictures of converted rewards.</summary>
public abstract class RewardViewConvertingInfo
{
    [Required] public RewardIconInfo DefaultRewardViewInfo = new();

    /// <summary>By the new kind of the item.</summary>
    [Required] public Dictionary<PlayerItem, RewardIconInfo> RewardViewItemsMap = [];
}

public sealed class WheelOfFortuneUniqueConvertingInfo : RewardViewConvertingInfo;
public sealed class SimpleEventsUniqueConvertingInfo : RewardViewConvertingInfo;
public sealed class LevelCompleteProgressBarUniqueConvertingInfo : RewardViewConvertingInfo;
