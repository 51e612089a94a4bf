using Newtonsoft.Json;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services;
using Quenmark.DataServices;

namespace Norvale.GameLogicModules;

/// <summary>What is remembered of the bonus words.</summary>
public sealed class BonusWordsLogicModuleData
{
    private static IDataService Storage => DataServices.Local;

    public BonusWordsTaskData? CurrentTask
    {
        get => field ??= Storage.GetObject<BonusWordsTaskData>(LocalPrefsKeys.BonusWordsCurrentTask);
        set => Storage.SetObject(LocalPrefsKeys.BonusWordsCurrentTask, field = value);
    }

    public BonusWordsTasksCompletionProgressData? TasksCompletionProgress
    {
        get => field ??= Storage.GetObject<BonusWordsTasksCompletionProgressData>(LocalPrefsKeys.BonusWordsTasksCompletionProgress);
        set => Storage.SetObject(LocalPrefsKeys.BonusWordsTasksCompletionProgress, field = value);
    }

    /// <summary>When the dialog last opened by itself, in UTC.</summary>
    public DateTime DialogAutoOpenLastDate
    {
        get => Storage.GetDateTime(LocalPrefsKeys.BonusWordsDialogAutoOpenLastDate, DateTime.MinValue);
        set => Storage.SetDateTime(LocalPrefsKeys.BonusWordsDialogAutoOpenLastDate, value);
    }
}

/// <summary>How many bonus words to collect, and the rewards.</summary>
public sealed class BonusWordsTaskData
{
    public int CurrentWordsCollectedCount { get; set; }

    public int TargetWordsCount { get; set; }

    public List<StoreContainer> Rewards { get; set; } = [];

    [JsonIgnore]
    public bool IsCompleted => CurrentWordsCollectedCount >= TargetWordsCount;

    [JsonIgnore]
    public float Progress => (float)CurrentWordsCollectedCount / TargetWordsCount;
}

/// <summary>How many words the next task asks for, and how near the player is to longer ones.</summary>
public sealed class BonusWordsTasksCompletionProgressData
{
    public int CurrentCompletedTasksCountForNextTargetIncrease { get; set; }

    public int CurrentTargetWordsCount { get; set; }
}
