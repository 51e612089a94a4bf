using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>A slot of the wheel, as it is configured or as it is now.</summary>
public sealed class WheelOfFortuneSlotInfo
{
    [Required] public RewardAnalyticsInfo Analytics = new();

    /// <summary>Its weight beside the other slots.</summary>
    [Required] public int DropChance;

    [Required, HasWebFiles] public RewardItem Reward = new();

    /// <summary>What each win does to the amounts.</summary>
    public SettingsComponentMapGeneric<IRewardAmountBoosterComponent>? RewardAmountBoostComponents;

    public int CurrentBoostLevel;

    public override string ToString() => $"Id:{Analytics.Id}-DropChance:{DropChance}";
}
