/*
 * Finds the chapter and stage that belong to a level, and tells whether the journey has reached
 * its end. GetCurrentChapter picks the chapter, GetCurrentStageWithChapter the stage within it,
 * and the other questions build on these two. The module keeps no state: each call reads the
 * unlocked level and the settings afresh. So OnLevelComplete, which sets the background, gives the
 * new stage only once the unlocked level has been raised.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Screens;

namespace Norvale.GameLogicModules;

/// <summary>
/// Where the player is on the journey. Every answer is worked out from the progress and the chapters' settings. Asked for the
/// previous level (1 instead of 0), it speaks of the level just completed instead of the one to play next.
/// </summary>
public sealed class ChaptersLogicModule : IGameLogicModule
{
    /// <summary>The number of the level to play next, from 1.</summary>
    public static int CorrectedCurrentPlayerLevel => GameLevelData.Current.ChaptersUnlockedLevelId + 1;

    /// <summary>Levels that the pack has and the chapters cover.</summary>
    public static int AvailableLevelsCount => Math.Min(LevelInfo.TotalLevelsCount, Settings.TotalLevelsCount);

    private static ChaptersSettings Settings => GameSettings.Instance.ChaptersSettings;

    public Task Initialize() => Task.CompletedTask;

    public Task FinalInitialize() => Task.CompletedTask;

    public ChapterInfo GetCurrentChapter(int forPreviousCompletedLevel)
    {
        int level = CorrectedCurrentPlayerLevel - forPreviousCompletedLevel, available = AvailableLevelsCount;
        // The first chapter in the list that ends at or after the level wins, so the list must be
        // in level order. With chapters ending at 20 and 50, level 21 gives the second, but the
        // first when asked for the previous level. Past the available levels the answer stays at
        // the chapter holding the last of them.
        return Settings.ChaptersList.Find(chapter => chapter.GlobalLevelIdOfChapterEnd >= Math.Min(available, level)) ?? Settings.ChaptersList[^1];
    }

    /// <param name="playerLevelInStage">How many of the stage's levels are completed.</param>
    public ChapterStageInfo GetCurrentStageWithChapter(
        out ChapterInfo chapter, out int levelsInStage, out int playerLevelInStage, int forPreviousCompletedLevel)
    {
        chapter = GetCurrentChapter(forPreviousCompletedLevel);
        int playerLevel = CorrectedCurrentPlayerLevel;
        int firstOfNextStage = chapter.GlobalLevelIdOfChapterBegin + chapter.LevelsCount;
        // Walks from the latest stage back to the earliest, so the first one already begun is the
        // current one, and the start of the stage looked at before marks its end.
        List<ChapterStageInfo> stages = GetCorrectStagesOrder(chapter, ascendingOrder: false);
        foreach (ChapterStageInfo stage in stages)
        {
            // A stage set to begin beyond the chapter's last level cannot be reached, and must not
            // shorten the stage before it.
            if (stage.Level > chapter.LevelsCount)
            {
                continue;
            }
            // Stage levels count from 1 within the chapter: in a chapter beginning at 21, a stage
            // at level 11 starts at global level 31.
            int first = chapter.GlobalLevelIdOfChapterBegin - 1 + stage.Level;
            if (playerLevel - forPreviousCompletedLevel >= first)
            {
                levelsInStage = firstOfNextStage - first;
                // The previous-level shift picks the stage but is not taken off here. With stages
                // starting at 31 and 41 and level 41 next, asking for the previous level gives 10
                // of 10 in the first, asking for the current one 0 in the second. Past all
                // chapters the count can exceed levelsInStage.
                playerLevelInStage = playerLevel - first;
                return stage;
            }
            firstOfNextStage = first;
        }
        (levelsInStage, playerLevelInStage) = (chapter.LevelsCount, 0);
        // Reached when the level lies before every usable stage; the order is descending, so this
        // is the earliest stage. A chapter needs at least one stage, or this throws.
        return stages[^1];
    }

    public ChapterStageInfo GetCurrentStage(out int levelsInStage, out int playerLevelInStage, int forPreviousCompletedLevel) =>
        GetCurrentStageWithChapter(out _, out levelsInStage, out playerLevelInStage, forPreviousCompletedLevel);

    /// <summary>The stage after that of the level just completed; the last one has none and stays.</summary>
    public ChapterStageInfo GetNextStage()
    {
        ChapterStageInfo current = GetCurrentStageWithChapter(out ChapterInfo chapter, out _, out _, 1);
        List<ChapterStageInfo> stages = GetCorrectStagesOrder(chapter, ascendingOrder: true);
        int next = stages.IndexOf(current) + 1;
        if (next < stages.Count)
        {
            return stages[next];
        }
        // After the chapter's last stage comes the first stage of the next chapter in the list.
        int nextChapter = Settings.ChaptersList.IndexOf(chapter) + 1;
        return nextChapter < Settings.ChaptersList.Count
            ? GetCorrectStagesOrder(Settings.ChaptersList[nextChapter], ascendingOrder: true)[0]
            : current;
    }

    public bool ItsLastAvailableChapterAndStage(int forPreviousCompletedLevel) => ItsLastAvailableChapterAndStage(out _, forPreviousCompletedLevel);

    public bool ItsLastAvailableChapterAndStage(out ChapterInfo? lastAvailableChapter, int forPreviousCompletedLevel)
    {
        ChapterStageInfo stage = GetCurrentStageWithChapter(out ChapterInfo chapter, out _, out _, forPreviousCompletedLevel);
        lastAvailableChapter = null;
        // Anything but the chapter's final stage ends the search, with the out value null.
        if (stage != GetCorrectStagesOrder(chapter, ascendingOrder: true)[^1])
        {
            return false;
        }
        // The pack may have fewer levels than the chapters cover: with 45 levels, a chapter ending
        // at 50 is the last available one. Otherwise the last configured chapter counts only when
        // the player's level is already beyond its end.
        if (chapter.GlobalLevelIdOfChapterEnd >= AvailableLevelsCount)
        {
            lastAvailableChapter = chapter;
        }
        else if (Settings.ChaptersList[^1].GlobalLevelIdOfChapterEnd < CorrectedCurrentPlayerLevel)
        {
            lastAvailableChapter = Settings.ChaptersList[^1];
        }
        return lastAvailableChapter is not null;
    }

    /// <summary>
    /// With 45 levels available and level 46 next, this is true for 0 but false for 1, because the
    /// level just completed, 45, still belongs to a chapter.
    /// </summary>
    public bool AllAvailableChaptersAreCompleted(int forPreviousCompletedLevel) =>
        AvailableLevelsCount < CorrectedCurrentPlayerLevel - forPreviousCompletedLevel;

    public bool CurrentChapterLevelIsBeginOfChapter() => GetCurrentChapter(0).GlobalLevelIdOfChapterBegin == CorrectedCurrentPlayerLevel;

    /// <summary>Equal levels keep their configured order.</summary>
    public static List<ChapterStageInfo> GetCorrectStagesOrder(ChapterInfo chapter, bool ascendingOrder) =>
        [.. ascendingOrder ? chapter.Stages.OrderBy(static stage => stage.Level) : chapter.Stages.OrderByDescending(static stage => stage.Level)];

    /// <summary>The stage whose picture was the last to load.</summary>
    public ChapterStageInfo? GetLastStageWithLoadedBackground() => Settings.ChaptersList
        .SelectMany(static chapter => chapter.Stages)
        .FirstOrDefault(static stage => stage.ReadyBackSource == ChaptersDataProvider.Instance.LastSuccessfullyLoadedBackgroundSource);

    /// <summary>
    /// Asks for the level to play next, so the picture changes as soon as a stage is finished, not
    /// after the first level of the new one.
    /// </summary>
    public void OnLevelComplete() =>
        ChaptersDataProvider.Instance.CurrentBackgroundSource = GetCurrentStage(out _, out _, 0).ReadyBackSource;
}
