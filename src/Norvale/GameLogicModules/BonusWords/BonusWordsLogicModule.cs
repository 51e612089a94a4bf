using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Tutorials;
using Quenmark.Timewatch;

namespace Norvale.GameLogicModules;

/// <summary>Words that the dictionary knows but the crossword does not use: collecting some of them is a task with a reward.</summary>
public sealed class BonusWordsLogicModule : IGameLogicModule
{
    private readonly BonusWordsLogicModuleData _data = new();
    private readonly BonusWordsTaskManager _tasks;

    /// <summary>The player has watched an ad for it.</summary>
    private bool _rewardsDoubledFromRewarded;

    public BonusWordsLogicModule() => _tasks = new BonusWordsTaskManager(_data);

    public event Action? OnRewardReceived;

    public static bool Unlocked => GameLevelData.Current.ChaptersUnlockedLevelId + 1 >= Settings.BonusWordsStart;

    /// <summary>Once begun, words are collected on any level.</summary>
    public bool CanAcceptBonusWord => IsGameScreenButtonActive || Unlocked;

    public bool IsGameScreenButtonActive => _data.CurrentTask is not null;

    public BonusWordsTaskData CurrentTask => _tasks.CurrentTask;

    private static BonusWordsSettings Settings => GameSettings.Instance.BonusWordsSettings;

    public Task Initialize()
    {
        AnalyticsController.Instance.BonusWordsTask = () => (CurrentTask.Progress, CurrentTask.TargetWordsCount);
        return Task.CompletedTask;
    }

    public Task FinalInitialize() => Task.CompletedTask;

    /// <summary>One more word. A complete task counts no further.</summary>
    public void UpTaskProgress() => _tasks.UpTaskProgress();

    public void DoubleReward()
    {
        _tasks.DoubleReward();
        _rewardsDoubledFromRewarded = true;
    }

    /// <summary>Grants what the task promised and sets the next one.</summary>
    public void GiveReward()
    {
        BonusWordsTaskData task = CurrentTask;
        _data.DialogAutoOpenLastDate = DateTime.MinValue;
        PlayerInventory.Instance.StoreItemsToInventory(
            task.Rewards,
            _rewardsDoubledFromRewarded ? "rewarded_bonus_words" : "bonus_words",
            _rewardsDoubledFromRewarded ? "rewarded" : "core",
            "bonus_words",
            silence: true);
        _tasks.HandleCompletedTask();
        OnRewardReceived?.Invoke();
        AnalyticsController.Instance.TrackBonusWordsPrizeReceiveEvent(task.TargetWordsCount, task.Rewards);
        _rewardsDoubledFromRewarded = false;
    }

    /// <summary>The task is complete: the dialog says so by itself, but not again and again, and not before the suitcase was explained.</summary>
    public void TryAutoOpenBonusWordsDialog()
    {
        DateTime now = Host.Current.Clock.UtcNow;
        if (!TutorialSetting.IsActive(TutorialType.BonusWordsButton) && CurrentTask.IsCompleted && now - PlausibleDate.Start(_data.DialogAutoOpenLastDate, now) >= Settings.AutoOpenBonusWordDialogCooldownTime)
        {
            _data.DialogAutoOpenLastDate = now;
            DialogsManager.Instance.ShowBonusWordsDialog("auto");
        }
    }
}
