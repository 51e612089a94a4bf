using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

/// <param name="RewardLevel">The level of the stage that earns the gift.</param>
public sealed record LevelCompleteProgressbarRewardData(int RewardLevel, RewardItem Reward);
