using System.ComponentModel.DataAnnotations;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>The pictures of converted rewards.</summary>
public abstract class RewardViewConvertingInfo
{
    [Required] public RewardIconInfo DefaultRewardViewInfo = new();

    /// <summary>By the new kind of the item.</summary>
    [Required] public Dictionary<PlayerItem, RewardIconInfo> RewardViewItemsMap = [];
}
