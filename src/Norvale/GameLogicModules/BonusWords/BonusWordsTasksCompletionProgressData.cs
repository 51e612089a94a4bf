namespace Norvale.GameLogicModules;

/// <summary>How many words the next task asks for, and how near the player is to longer ones.</summary>
public sealed class BonusWordsTasksCompletionProgressData
{
    public int CurrentCompletedTasksCountForNextTargetIncrease { get; set; }

    public int CurrentTargetWordsCount { get; set; }
}
