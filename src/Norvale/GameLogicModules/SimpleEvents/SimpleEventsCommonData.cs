using Kiln;

namespace Norvale.GameLogicModules;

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

    /// <summary>Kinds in which the player has earned a reward before.</summary>
    public List<string> EventsIdOfCompletedFirstRewardUnlockTutorial { get; init; } = [];

    /// <summary>Kinds whose rewards the player has been shown the way to.</summary>
    public List<string> EventsIdOfCompletedFirstRewardUnlockTutorialAndShowedTutorialAnimation { get; init; } = [];

    public int EventActivationsTotalCount { get; set; }

    public Dictionary<string, int> EventActivationsCountMap { get; init; } = [];

    public void CountEventActivation(string taskId)
    {
        EventActivationsTotalCount++;
        EventActivationsCountMap[taskId] = EventActivationsCountMap.GetValueOrDefault(taskId) + 1;
    }
}
