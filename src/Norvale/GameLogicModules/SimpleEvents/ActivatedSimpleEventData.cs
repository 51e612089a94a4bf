using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>An event that has begun for the player, with everything it needs to go on even if the configuration changes.</summary>
public sealed class ActivatedSimpleEventData(
    string eventConfigId, DateTime activationDate, SimpleEventActivityInfo activationInfo, SimpleEventInfo eventInfo)
{
    public string EventConfigId { get; } = eventConfigId;

    /// <summary>By the clock on the wall: in another time zone it is still the same day.</summary>
    public DateTime ActivationDate { get; } = activationDate;

    public SimpleEventActivityInfo ActivationInfo { get; } = activationInfo;

    public SimpleEventInfo EventInfo { get; } = eventInfo;

    public SimpleEventRewardsProgressData ProgressData { get; init; } = new();

    /// <summary>What all events of its kind have in common.</summary>
    internal string TaskId => EventInfo.GetEventTaskComponent().GetId();

    internal DateTime Start => ActivationDate.Date + ActivationInfo.StartTime;

    /// <summary>When its time is over.</summary>
    internal DateTime End => Start + ActivationInfo.Duration;

    /// <summary>The steps of rewards in their order, each with the points at which it begins and ends.</summary>
    internal IEnumerable<(SimpleEventsRewardChainElement Step, int From, int To)> Steps
    {
        get
        {
            int from = 0;
            foreach (SimpleEventsRewardChainElement step in EventInfo.RewardsChain)
            {
                int to = (int)Math.Min((long)from + step.AmountOfPointsToUnlock, int.MaxValue);
                yield return (step, from, to);
                from = to;
            }
        }
    }

    internal bool AreAllRewardsReached => ProgressData.AccumulatedProgress >= Steps.Last().To;

    internal bool AreAllRewardsPaid => ProgressData.RewardedProgress >= Steps.Last().To;
}
