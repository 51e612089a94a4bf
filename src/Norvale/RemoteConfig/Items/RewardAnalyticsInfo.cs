using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

public sealed class RewardAnalyticsInfo
{
    /// <summary>What analytics knows the reward by.</summary>
    [Required] public string Id = "";
}
