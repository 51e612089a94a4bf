/*
 * Creates bonus words tasks, counts words toward them and raises the target after a set number of
 * completed ones. All state lives in the data object passed in, whose setters write to storage and
 * whose getters return the cached object. Changes are therefore made in place and then assigned
 * back, as without the assignment they would not be saved.
 */
using Norvale.Data;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>Sets the tasks: every few of them ask for more words.</summary>
public sealed class BonusWordsTaskManager(BonusWordsLogicModuleData data)
{
    private static BonusWordsSettings Settings => GameSettings.Instance.BonusWordsSettings;

    /// <summary>There is one from the first question on.</summary>
    public BonusWordsTaskData CurrentTask => data.CurrentTask ??= CreateNextTask();

    private BonusWordsTasksCompletionProgressData Progress => data.TasksCompletionProgress ??= new BonusWordsTasksCompletionProgressData
    {
        CurrentTargetWordsCount = Settings.MinimumWordsAmountTargetToGetReward,
    };

    /// <summary>
    /// Only builds the task; the callers store it. With a target of 10 and 2 coins per word it
    /// promises 20 coins, and an item with an amount of 0 or less per word is left out.
    /// </summary>
    public BonusWordsTaskData CreateNextTask()
    {
        int target = Progress.CurrentTargetWordsCount;
        BonusWordsTaskData task = new() { TargetWordsCount = target };
        Promise(PlayerItem.Coins, Settings.AmountCoinsPerBonusWord);
        Promise(PlayerItem.Mile, Settings.AmountMilesPerBonusWord);
        return task;

        void Promise(PlayerItem item, int amountPerWord)
        {
            if (amountPerWord > 0)
            {
                // Multiplied as long, so that a large setting is capped at MostItems instead of
                // overflowing.
                task.Rewards.Add(new StoreContainer { Type = item, Amount = (int)Math.Min((long)amountPerWord * target, ConfigRules.MostItems) });
            }
        }
    }

    public void UpTaskProgress()
    {
        BonusWordsTaskData task = CurrentTask;
        if (!task.IsCompleted)
        {
            task.CurrentWordsCollectedCount++;
            data.CurrentTask = task;
        }
    }

    public void DoubleReward()
    {
        BonusWordsTaskData task = CurrentTask;
        // Doubled as long and capped, since 2 * 1,500,000,000 would not fit an int.
        task.Rewards.ForEach(static reward => reward.Amount = (int)Math.Min(2L * reward.Amount, int.MaxValue));
        data.CurrentTask = task;
    }

    public void HandleCompletedTask()
    {
        BonusWordsTasksCompletionProgressData progress = Progress;
        progress.CurrentCompletedTasksCountForNextTargetIncrease++;
        // At the maximum target the count goes on rising without effect.
        if (progress.CurrentTargetWordsCount < Settings.MaximumWordsAmountTargetToGetReward
            && progress.CurrentCompletedTasksCountForNextTargetIncrease >= Settings.CollectedRewardsAmountToIncreaseWordsAmountTarget)
        {
            // The last step may be shorter: 18 with an increase of 5 and a maximum of 20 gives 20.
            progress.CurrentTargetWordsCount = Math.Min(
                progress.CurrentTargetWordsCount + Settings.WordsAmountTargetIncreaseValue, Settings.MaximumWordsAmountTargetToGetReward);
            progress.CurrentCompletedTasksCountForNextTargetIncrease = 0;
        }
        data.TasksCompletionProgress = progress;
        // Comes after the raise, so that the very next task already asks for the higher target.
        data.CurrentTask = CreateNextTask();
    }
}
