using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>Pays the rewards that were reached, and knows the progress towards the next one.</summary>
public sealed class SimpleEventsRewardsHandler(SimpleEventsLogicModuleData moduleData, SimpleEventsImplementationInfoProvider implementationInfoProvider)
{
    /// <summary>A step that the player has reached is not paid yet.</summary>
    public static bool AnyRewardIsUnlockedButNotAwarded(ActivatedSimpleEventData? data) => data is not null && GetReachedSteps(data).Any();

    /// <summary>The next reward needs more than the button has shown.</summary>
    public bool IsNeedAnimateButtonProgressLabel() =>
        GetNextStep() is { } next && moduleData.CurrentEventData!.ProgressData.AccumulatedPreviousVisualUiButtonProgress < next.To;

    public bool IsNeedAnimateButtonProgressElementFlight() =>
        GetNextStep() is not null
        && moduleData.CurrentEventData!.ProgressData is var progress
        && progress.AccumulatedPreviousVisualUiButtonProgress < progress.AccumulatedProgress;

    /// <param name="data">The event that runs, or the one that is over.</param>
    /// <returns>The places of the paid steps in the chain.</returns>
    public List<int> HandleAccumulatedProgress(ActivatedSimpleEventData data)
    {
        var reached = GetReachedSteps(data).ToList();
        if (reached.Count == 0)
        {
            return [];
        }
        string source = GetEventTaskTypeBiAnalyticsSourceName(data);
        foreach (SimpleEventsRewardChainElement step in reached.Select(static one => one.Step))
        {
            PlayerInventory.Instance.StoreItemsToInventory(
                step.Rewards.ConvertAll(static reward => reward.RewardInfo), source, "event", source, silence: true);
        }
        data.ProgressData.RewardedProgress = reached[^1].To;
        if (data == moduleData.ActivatedEventData)
        {
            moduleData.ActivatedEventData = data;
        }
        else
        {
            moduleData.FinishedEventData = data;
        }
        return reached.ConvertAll(static one => one.Index);
    }

    public string GetEventTaskTypeBiAnalyticsSourceName(ActivatedSimpleEventData data) =>
        implementationInfoProvider.GetBiInfoMap[data.EventInfo.GetEventTaskComponent().GetType()].GetEventTaskSourceName();

    /// <param name="onlyProgress">Whether to look at the next unpaid reward, rather than the next one that the button has not shown as full.</param>
    public static SimpleEventsProgressAnimationInfo GetButtonProgressAnimationInfo(ActivatedSimpleEventData data, bool onlyProgress)
    {
        SimpleEventRewardsProgressData progress = data.ProgressData;
        int shown = progress.AccumulatedPreviousVisualUiButtonProgress;
        foreach ((SimpleEventsRewardChainElement step, int from, int to) in data.Steps)
        {
            if (to > progress.RewardedProgress && (onlyProgress || (shown < to && shown < progress.AccumulatedProgress)))
            {
                return new SimpleEventsProgressAnimationInfo(shown - from, progress.AccumulatedProgress - from, step.AmountOfPointsToUnlock);
            }
        }
        return new SimpleEventsProgressAnimationInfo(1, 1, 1);
    }

    private static IEnumerable<(SimpleEventsRewardChainElement Step, int Index, int To)> GetReachedSteps(ActivatedSimpleEventData data) => data.Steps
        .Select(static (one, index) => (one.Step, index, one.To))
        .Where(one => one.To > data.ProgressData.RewardedProgress && one.To <= data.ProgressData.AccumulatedProgress);

    /// <summary>The first one that is not paid.</summary>
    private (SimpleEventsRewardChainElement Step, int From, int To)? GetNextStep()
    {
        if (moduleData.CurrentEventData is { } data)
        {
            foreach ((SimpleEventsRewardChainElement Step, int From, int To) one in data.Steps)
            {
                if (one.To > data.ProgressData.RewardedProgress)
                {
                    return one;
                }
            }
        }
        return null;
    }
}
