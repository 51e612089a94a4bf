/*
 * Holds one task's count, target and rewards for saving as JSON; completion and progress are
 * worked out on each read and not saved.
 */
using Newtonsoft.Json;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>How many bonus words to collect, and the rewards.</summary>
public sealed class BonusWordsTaskData
{
    public int CurrentWordsCollectedCount { get; set; }

    public int TargetWordsCount { get; set; }

    public List<StoreContainer> Rewards { get; set; } = [];

    [JsonIgnore]
    public bool IsCompleted => CurrentWordsCollectedCount >= TargetWordsCount;

    /// <summary>
    /// The cast comes before the division: 3 of 12 gives 0.25, not 0.
    /// </summary>
    [JsonIgnore]
    public float Progress => (float)CurrentWordsCollectedCount / TargetWordsCount;
}
