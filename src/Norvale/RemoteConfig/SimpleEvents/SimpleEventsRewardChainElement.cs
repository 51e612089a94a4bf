using System.ComponentModel.DataAnnotations;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>One step of an event's rewards.</summary>
public sealed class SimpleEventsRewardChainElement
{
    /// <summary>Beyond the step before.</summary>
    [Required, Range(1, int.MaxValue)] public int AmountOfPointsToUnlock;

    [Required, MinLength(1), HasWebFiles] public List<SingleRewardItem> Rewards = [];

    public bool IsAnalyticProgressSent;
}
