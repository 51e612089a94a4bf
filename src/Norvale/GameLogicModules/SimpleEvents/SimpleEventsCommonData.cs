using Kiln;

namespace Norvale.GameLogicModules.SimpleEvents;

/// <summary>What is remembered of all events together. Kinds go by the id of their task.</summary>
public sealed class SimpleEventsCommonData
{
    private static readonly HostLocal<bool> Tutorial = new();

    /// <summary>A level is about to explain its event for the first time.</summary>
    public static bool NeedShowTutorialAnimation
    {
        get => Tutorial.Value;
        set => Tutorial.Value = value;
    }

    /// <summary>The player has once earned a reward in these.</summary>
    public List<string> EventsIdOfCompletedFirstRewardUnlockTutorial { get; init; } = [];

    /// <summary>The player has seen where their rewards are.</summary>
    public List<string> EventsIdOfCompletedFirstRewardUnlockTutorialAndShowedTutorialAnimation { get; init; } = [];

    public int EventActivationsTotalCount { get; set; }

    public Dictionary<string, int> EventActivationsCountMap { get; init; } = [];

    public void CountEventActivation(string taskId)
    {
        EventActivationsTotalCount++;
        EventActivationsCountMap[taskId] = EventActivationsCountMap.GetValueOrDefault(taskId) + 1;
    }
}
