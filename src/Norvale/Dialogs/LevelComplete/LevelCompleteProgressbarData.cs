namespace Norvale.Dialogs;

/// <summary>What the progress bar of a completed level shows.</summary>
/// <param name="CurrentCompletedLevel">How many levels of the stage are done, the one just completed included.</param>
public sealed record LevelCompleteProgressbarData(
    int CurrentCompletedLevel, int LevelsInProgressbar, LevelCompleteProgressbarRewardData[] Rewards);
