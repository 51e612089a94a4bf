/*
 * Ties a picture to what is given: RewardItem to a list of StoreContainer amounts,
 * SingleRewardItem to exactly one.
 */
using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>A reward and its picture.</summary>
public sealed class RewardItem
{
    [HasWebFiles] public RewardIconInfo RewardView = new();

    public List<StoreContainer> Rewards = [];
}

public sealed class SingleRewardItem
{
    [HasWebFiles] public RewardIconInfo RewardView = new();

    /// <summary>
    /// A new StoreContainer has an Amount of -1, outside its own range from 1, so this default must
    /// be filled before it passes validation.
    /// </summary>
    public StoreContainer RewardInfo = new();
}

public sealed class RewardIconInfo
{
    public SpriteWebFile Icon = new();
}

public sealed class RewardAnalyticsInfo
{
    /// <summary>What analytics knows the reward by.</summary>
    [Required] public string Id = "";
}
