/*
 * Gives a small gift at every so many levels within a stage, and describes the progress bar that
 * shows them. Both OnLevelComplete and GetProgressbarData start with FindPlace, which takes the
 * position from the chapters module or, past all chapters, from a bar that repeats itself.
 * NeedGenerateSmallGiftForLevelInStage then decides for granting and for drawing alike, so that
 * the bar does not promise a gift at a stage's end that would not be given.
 */
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;

namespace Norvale.GameLogicModules;

/// <summary>A small gift every few levels of a stage.</summary>
public sealed class LevelCompleteProgressbarLogicModule : IGameLogicModule
{
    private static LevelCompleteProgressbarSettings Settings => GameSettings.Instance.LevelCompleteProgressbarSettings;

    private static ChaptersLogicModule Chapters => GameLogic.Instance.Chapters;

    public Task Initialize() => Task.CompletedTask;

    public Task FinalInitialize() => Task.CompletedTask;

    /// <summary>Grants the gift when the level just completed has earned one.</summary>
    public void OnLevelComplete(out bool isRewardLevel)
    {
        FindPlace(out int playerLevelInStage, out int levelsInStage);
        isRewardLevel = NeedGenerateSmallGiftForLevelInStage(playerLevelInStage, levelsInStage, Settings.LevelsCountToReceiveSmallGift);
        if (isRewardLevel)
        {
            PlayerInventory.Instance.StoreItemsToInventory(
                Settings.SmallGift.Rewards, "levels_progressbar", "tasks", "common_levels_completed", silence: true);
        }
    }

    public LevelCompleteProgressbarData GetProgressbarData()
    {
        int step = Settings.LevelsCountToReceiveSmallGift;
        bool isPastAllChapters = FindPlace(out int playerLevelInStage, out int levelsInStage);
        // A step below 1 turns the gifts off and would otherwise divide by zero. Past all chapters
        // the bar is exactly one step long and so holds one gift.
        int gifts = step < 1 ? 0 : isPastAllChapters ? 1 : levelsInStage / step;
        // A stage of 10 with a step of 5 has gifts at 5 and 10; the one at 10 falls on the stage's
        // end and is dropped unless that stage is the very last. A stage of 12 keeps its gifts at
        // 5 and 10.
        if (!isPastAllChapters && gifts * step == levelsInStage && !NeedGenerateSmallGiftForLevelInStage(levelsInStage, levelsInStage, step))
        {
            gifts--;
        }
        LevelCompleteProgressbarRewardData[] rewards = [.. Enumerable.Range(1, Math.Max(0, gifts))
            .Select(gift => new LevelCompleteProgressbarRewardData(step * gift, Settings.SmallGift))];
        return new LevelCompleteProgressbarData(playerLevelInStage, levelsInStage, rewards);
    }

    /// <summary>Past all chapters the bar starts over with every gift.</summary>
    public void GetStageInfoWhenAllChaptersCompleted(out int playerLevelInStage, out int levelsInStage)
    {
        // At least 1, as the remainder below divides by it.
        levelsInStage = Math.Max(1, Settings.LevelsCountToReceiveSmallGift);
        int unlocked = GameLevelData.Current.TotalUnlockedLevelId;
        int rest = (unlocked - ChaptersLogicModule.AvailableLevelsCount) % levelsInStage;
        // With 45 levels available and a step of 5, 47 unlocked levels give 2 of 5, and 50 give 5
        // of 5: a bar just filled shows full, not empty.
        playerLevelInStage = rest == 0 ? levelsInStage : rest;
    }

    /// <summary>The end of a stage has its own celebration, so only the very last one gives the small gift too.</summary>
    public static bool NeedGenerateSmallGiftForLevelInStage(int levelToCheck, int levelsInStage, int levelsToReceiveSmallGift)
    {
        if (levelsToReceiveSmallGift < 1)
        {
            return false;
        }
        // The stage's end is tested first, so a last level that is also a multiple of the step
        // does not earn the gift by that alone.
        return levelToCheck == levelsInStage ? Chapters.ItsLastAvailableChapterAndStage(1) : levelToCheck % levelsToReceiveSmallGift == 0;
    }

    /// <summary>Says whether the player is past all chapters.</summary>
    private bool FindPlace(out int playerLevelInStage, out int levelsInStage)
    {
        Chapters.GetCurrentStage(out levelsInStage, out playerLevelInStage, 1);
        // While chapter progress is active, the level just completed is what counts, so finishing
        // the last available level still shows its stage. Otherwise the level to play next
        // decides.
        bool isPastAllChapters = Chapters.AllAvailableChaptersAreCompleted(GameLevelData.ChapterProgressIsActive ? 1 : 0);
        if (isPastAllChapters)
        {
            // Replaces both values found above, which past the last chapter no longer describe a
            // stage.
            GetStageInfoWhenAllChaptersCompleted(out playerLevelInStage, out levelsInStage);
        }
        return isPastAllChapters;
    }
}
