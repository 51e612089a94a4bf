/*
 * Draws one gift of the progress bar as an icon with its level number, and exchanges the icon for
 * a tick once it is received. A gift from an earlier level gets its tick in the constructor; the
 * one just earned gets it at the end of PlayReceiveAnimation. That animation shows a pooled
 * counter for each reward and then sends the items off.
 */
using System.Globalization;
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Pools;

namespace Norvale.Dialogs;

/// <summary>A gift on the way: closed until its level is done.</summary>
public sealed class LevelCompleteProgressbarRewardView : RewardViewBase
{
    /// <summary>
    /// ProgressBarRewardsView takes half of this, 32, off the bar's length to place a gift at the
    /// very end.
    /// </summary>
    public const float IconSize = 64;

    /// <summary>
    /// Spacing and ShowOffset are added to world positions, so they are world units; the other
    /// values here are seconds.
    /// </summary>
    private const float Spacing = 0.3f, ShowOffset = 0.5f, AppearTime = 0.7f, ReceivePause = 1.2f, MicroInterval = 0.1f;
    private const float IconShowScale = 1.1f, IconShowTime = 0.3f, IconHideTime = 0.5f, TickPause = 0.3f, TickTime = 0.3f;

    private readonly Picture _rewardReceivedIcon = new(Assets.Icon("tick", 56));
    private readonly List<StoreContainer> _rewards;

    public LevelCompleteProgressbarRewardView(LevelCompleteProgressbarRewardData data, bool isReceived)
    {
        _rewards = data.Reward.Rewards;
        RewardIcon.Size = new Vector2(IconSize);
        UpdateRewardIcon(data.Reward.RewardView);
        ShowReceived(isReceived ? 1 : 0);
        Label level = new(Texts.Caption, data.RewardLevel.ToString(CultureInfo.InvariantCulture)) { Position = new Vector2(0, -50) };
        Add(RewardIcon, _rewardReceivedIcon, level);
    }

    /// <summary>The gift opens, tells what it holds, and sends it to the counters.</summary>
    public Tween PlayReceiveAnimation()
    {
        // 0.3 + 0.1 + 0.7 + 1.2 + 0.1 = 2.4 s. The icon shrinks back from there, and the tick
        // fades in between 2.7 and 3.0 s.
        float open = IconShowTime + MicroInterval + AppearTime + ReceivePause + MicroInterval;
        return new Sequence()
            .Then(RewardIcon.ScaleTo(IconShowScale, IconShowTime))
            .Interval(MicroInterval)
            .Then(ShowRewards())
            .At(open, RewardIcon.ScaleTo(1, IconHideTime))
            .At(open + TickPause, Tween.Between(0, 1, TickTime, ShowReceived));
    }

    /// <summary>
    /// The two alphas add up to 1: a share of 0.25 shows the tick at 0.25 and the icon at 0.75.
    /// </summary>
    private void ShowReceived(float share) => (_rewardReceivedIcon.Alpha, RewardIcon.Alpha) = (share, 1 - share);

    private Sequence ShowRewards()
    {
        CollectRewardCountersAnimationInfo times = new(HideOffset: ShowOffset);
        Sequence all = new();
        for (int i = 0; i < _rewards.Count; i++)
        {
            (StoreContainer reward, int place) = (_rewards[i], _rewards.Count - 1 - i);
            var counter = (CollectRewardCountersVfx)VfxPool.Instance.GetPoolItem(typeof(CollectRewardCountersVfx), VfxPool.Instance)!;
            // The first reward stands highest: three rewards are offset by 0.6, 0.3 and 0.
            Vector2 start = WorldPosition + new Vector2(0, Spacing * place);
            // Starts are spread over AppearTime: 0, 0.35 and 0.7 s for three rewards. A single
            // reward starts at 0, which also avoids dividing by zero. Each counter goes back to
            // the pool when its own show ends.
            all.At(
                _rewards.Count > 1 ? i * AppearTime / (_rewards.Count - 1) : 0,
                counter.Show(reward.Type, start, reward.Amount, Vector2.UnitY, times).WhenEnded(() => VfxPool.Instance.ReleasePoolItem(counter)));
            // All items leave together at 1.9 s of this sequence, whatever the start of their
            // counters.
            all.At(
                AppearTime + ReceivePause,
                CollectItemsVfxManager.Instance.Show(reward.Type, start + new Vector2(0, ShowOffset), reward.Amount, oneItem: false));
        }
        return all;
    }
}
