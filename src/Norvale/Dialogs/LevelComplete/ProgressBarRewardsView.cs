using System.Numerics;
using Kiln;

namespace Norvale.Dialogs;

/// <summary>The gifts along the progress bar, each at its level. One at the very end stands on it, not beside it.</summary>
public sealed class ProgressBarRewardsView : Node
{
    /// <summary>What the level just completed has earned.</summary>
    public LevelCompleteProgressbarRewardView? RewardViewWithReceiveAnimation { get; private set; }

    public void InitializeView(LevelCompleteProgressbarData data, float progressbarLength)
    {
        float last = progressbarLength - LevelCompleteProgressbarRewardView.IconSize / 2;
        RewardViewWithReceiveAnimation = null;
        DestroyChildren();
        foreach (LevelCompleteProgressbarRewardData reward in data.Rewards)
        {
            LevelCompleteProgressbarRewardView view = new(reward, isReceived: reward.RewardLevel < data.CurrentCompletedLevel)
            {
                Position = new Vector2(MathF.Min(progressbarLength * reward.RewardLevel / data.LevelsInProgressbar, last), 0),
            };
            Add(view);
            if (reward.RewardLevel == data.CurrentCompletedLevel)
            {
                RewardViewWithReceiveAnimation = view;
            }
        }
    }
}
