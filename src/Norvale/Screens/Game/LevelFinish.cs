/*
 * Carries a completed level into the player's progress, reports it and opens the closing dialog.
 * Count changes the progress, lets the modules grant their rewards and keeps four values in
 * fields. ShowDialog reads those fields, so it has to come after Count. Report does not use them
 * and works from the crossword, the settings and the analytics data.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Services.Analytics;
using Norvale.Services.Saves;
using Norvale.Services.Segmentation;

namespace Norvale.Screens;

/// <summary>All that a completed level changes, in the order on which listeners rely, and what its dialog must know.</summary>
public sealed class LevelFinish(CrosswordController crossword)
{
    /// <summary>
    /// Set by Count and read by ShowDialog. Until Count has run they are false and zero.
    /// </summary>
    private bool _showNewChapter, _isRewardLevel;
    private int _coinsBefore, _milesBefore;

    private static PlayerInventory Inventory => PlayerInventory.Instance;

    private LevelInfo Level => crossword.LevelInfo;

    /// <summary>Counts the level and grants what it brings.</summary>
    public void Count()
    {
        ChaptersLogicModule chapters = GameLogic.Instance.Chapters;
        // Noted before LevelCompleted, which may move it. The old value is needed again for the
        // comparison below.
        int frontierBefore = GameLevelData.Current.ChaptersUnlockedLevelId;
        bool areChaptersDone = chapters.AllAvailableChaptersAreCompleted(0), isFrontier = Level.LevelId == frontierBefore;
        // Asked before the level is counted, so the answer belongs to the state in which the level
        // was played.
        _showNewChapter = !areChaptersDone && !isFrontier && chapters.CurrentChapterLevelIsBeginOfChapter();
        GameLevelData.Current.LevelCompleted(isMainLevel: true, isChaptersLevel: isFrontier && !areChaptersDone);
        // True only if this level moved the unlocked id: 12 before and 13 after gives true, 12 and
        // 12 gives false.
        GameLevelData.ChapterProgressIsActive = frontierBefore != GameLevelData.Current.ChaptersUnlockedLevelId;
        (_coinsBefore, _milesBefore) = (Inventory.CloudPlayerData.Coins.CoinsCount, Inventory.CloudPlayerData.Miles.MilesCount);
        GenerateSimpleEventsProgressEvent();
        // The coin and mile balances have been noted just before, so what the modules grant from
        // here on can be held back in the counters by ShowDialog.
        chapters.OnLevelComplete();
        GameLogic.Instance.LevelCompleteProgressbar.OnLevelComplete(out _isRewardLevel);
        // Comes after the chapters module has taken in the level, so that the last level of the
        // last chapter is included in the check.
        CheckCompleteAllAvailableChapters();
        GameSettings.Instance.GameScreenRewardedButtonSettings.ResetRewardsPerLevelReceivedValue();
        // Not awaited, so Count returns without waiting for the saved progress to be read.
        SaveManager.Instance.ReadProgress().Forget();
    }

    public void Report()
    {
        AnalyticsController analytics = AnalyticsController.Instance;
        analytics.TrackLevelState(Level, AnalyticsController.LevelInfoState.Complete);
        analytics.TrackCompleteLevel(crossword);
        // The list in the settings is matched against the user level plus one: at user_level 9,
        // level 10 is looked up and reported.
        int level = AnalyticsDataProvider.user_level + 1;
        if (GameSettings.Instance.AnalyticsSettings.LevelCompleteEvents.Contains(level))
        {
            analytics.TrackLevelComplete(level);
        }
        Segment.Instance.UpdateSegments();
        // Every word of the level counts the same: 8 words at 2 miles each are reported as 16.
        analytics.TrackMilesIncomeEvent("level_words", Level.Words.Count * GameSettings.Instance.GameplaySettings.AmountOfMilesPerWord);
    }

    /// <summary>Null when it could not open.</summary>
    public LevelCompleteDialogController? ShowDialog()
    {
        // A dialog that did not open leaves the counters alone, since nothing would bring them up
        // to the new balance later.
        LevelCompleteDialogController? dialog = DialogsManager.Instance.ShowLevelCompleteDialog(_showNewChapter);
        if (_isRewardLevel && dialog is not null)
        {
            // The gift has been granted. It is counted when it lands.
            Host.Current.Stage.FindAll<CoinsView>().ForEach(view => view.UpdateCoinsCountToSpecificValue(_coinsBefore));
            Host.Current.Stage.FindAll<MilesView>().ForEach(view => view.UpdateMilesCountToSpecificValue(_milesBefore));
        }
        return dialog;
    }

    /// <summary>What the level has brought for the event is shown after it.</summary>
    private static void GenerateSimpleEventsProgressEvent()
    {
        SimpleEventsLogicModulePublicInfo events = GameLogic.Instance.SimpleEvents.Info;
        // Both are needed, the wish for an animation and a running event. Without either, nothing
        // is queued.
        if (events.NeedGenerateAnimationEventForProgressButton && events.CurrentEventData is { } data)
        {
            SimpleEventsProgressAnimationInfo progress = events.ButtonProgressAnimationInfo(data, onlyProgress: false);
            GameEventAnimationsManager.Instance.AddGameEvent(
                new SimpleEventsProgressGameEventAnimationInfo(data, progress.OldProgressValue, progress.NewProgressValue, progress.MaxProgressValue));
        }
    }

    private static void CheckCompleteAllAvailableChapters()
    {
        // The flag only ever goes from false to true here. Once it is set, the chapters are no
        // longer asked.
        if (GameLevelData.Current.AreAllAvailableChaptersCompleted == false && GameLogic.Instance.Chapters.AllAvailableChaptersAreCompleted(0))
        {
            GameLevelData.Current.AreAllAvailableChaptersCompleted = true;
        }
    }
}
