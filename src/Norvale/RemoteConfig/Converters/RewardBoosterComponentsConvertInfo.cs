using System.ComponentModel.DataAnnotations;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>How a converted reward of the wheel grows.</summary>
public sealed class RewardBoosterComponentsConvertInfo
{
    [Required] public SettingsComponentMapGeneric<IRewardAmountBoosterComponent> DefaultBoosterComponent = [];

    /// <summary>By the new kind of the item.</summary>
    [Required] public Dictionary<PlayerItem, SettingsComponentMapGeneric<IRewardAmountBoosterComponent>> BoosterComponentItemsMap = [];
}
