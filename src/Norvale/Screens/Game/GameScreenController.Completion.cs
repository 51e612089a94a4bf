using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Dialogs.LevelComplete;
using Norvale.GameLogicModules;
using Norvale.GameLogicModules.SimpleEvents;
using Norvale.RemoteConfig;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Animation;
using Norvale.Services.Saves;
using Norvale.Services.Segmentation;
using Norvale.Tutorials;

namespace Norvale.Screens;

// The last word is found.
public sealed partial class GameScreenController
{
    private const float FinishDelay = 0.05f, AdDelay = 0.5f, DialogDelay = 1.25f, BoardFadeTime = 0.3f;

    /// <summary>Keeps the player from touching anything until what comes next is there.</summary>
    private LockScreenDialogController? _lockScreen;

    public void CheckGameState()
    {
        if (State == GameState.Complete || !CrosswordController.IsAllWordsGuessed())
        {
            return;
        }
        State = GameState.Complete;
        _lockScreen = DialogsManager.Instance.ShowLockScreenDialog();
        Tween.DelayedCall(FinishDelay, FinishGame, ignoresTimeScale: true);
    }

    /// <summary>Letters and hints that are still on their way arrive first.</summary>
    private void FinishGame()
    {
        if (AnimationController.Instance.HaveAnimationsInStream(AnimationStreamType.Game))
        {
            AnimationController.Instance.EventStreamRunOutAndEmpty += CheckGameStateAfterAnimationStream;
        }
        else
        {
            FinishInNextFrame().Forget();
        }
    }

    private async Task FinishInNextFrame()
    {
        await Wait.Frame();
        CompleteLevel();
    }

    private void CheckGameStateAfterAnimationStream(AnimationStreamType stream)
    {
        if (stream == AnimationStreamType.Game)
        {
            AnimationController.Instance.EventStreamRunOutAndEmpty -= CheckGameStateAfterAnimationStream;
            CompleteLevel();
        }
    }

    private void CompleteLevel()
    {
        _gameProcessors.ForEach(static processor => processor.OnLevelComplete());
        _levelTutorialsController?.ResetSavedTutorialData();
        _levelTutorialsController?.ReleaseLevelTutorial();
        TutorialsController.Instance.HideAll();
        ChaptersLogicModule chapters = GameLogic.Instance.Chapters;
        int frontierBefore = Progress.ChaptersUnlockedLevelId;
        bool areChaptersDone = chapters.AllAvailableChaptersAreCompleted(0), isFrontier = LevelInfo.LevelId == frontierBefore;
        bool showNewChapter = !areChaptersDone && !isFrontier && chapters.CurrentChapterLevelIsBeginOfChapter();
        Progress.LevelCompleted(isMainLevel: true, isChaptersLevel: isFrontier && !areChaptersDone);
        GameLevelData.ChapterProgressIsActive = frontierBefore != Progress.ChaptersUnlockedLevelId;
        (int coins, int miles) = (Inventory.CloudPlayerData.Coins.CoinsCount, Inventory.CloudPlayerData.Miles.MilesCount);
        GenerateSimpleEventsProgressEvent();
        chapters.OnLevelComplete();
        GameLogic.Instance.LevelCompleteProgressbar.OnLevelComplete(out bool isRewardLevel);
        CheckCompleteAllAvailableChapters();
        GameSettings.Instance.GameScreenRewardedButtonSettings.ResetRewardsPerLevelReceivedValue();
        SaveManager.Instance.ReadProgress().Forget();
        TrackComplete();
        ShowLevelCompleteDialog(showNewChapter, isRewardLevel, coins, miles);
        Segment.Instance.UpdateSegments();
        AnalyticsController.Instance.TrackMilesIncomeEvent(
            "level_words", LevelInfo.Words.Count * GameSettings.Instance.GameplaySettings.AmountOfMilesPerWord);
    }

    /// <summary>What the level has brought for the event is shown after it.</summary>
    private static void GenerateSimpleEventsProgressEvent()
    {
        SimpleEventsLogicModulePublicInfo events = GameLogic.Instance.SimpleEvents.Info;
        if (events.NeedGenerateAnimationEventForProgressButton && events.CurrentEventData is { } data)
        {
            SimpleEventsProgressAnimationInfo progress = events.ButtonProgressAnimationInfo(data, onlyProgress: false);
            GameEventAnimationsManager.Instance.AddGameEvent(
                new SimpleEventsProgressGameEventAnimationInfo(data, progress.OldProgressValue, progress.NewProgressValue, progress.MaxProgressValue));
        }
    }

    private static void CheckCompleteAllAvailableChapters()
    {
        if (Progress.AreAllAvailableChaptersCompleted == false && GameLogic.Instance.Chapters.AllAvailableChaptersAreCompleted(0))
        {
            Progress.AreAllAvailableChaptersCompleted = true;
        }
    }

    private void TrackComplete()
    {
        AnalyticsController analytics = AnalyticsController.Instance;
        analytics.TrackLevelState(
            LevelInfo.Type, Locale, LevelInfo.LevelId, AnalyticsController.LevelInfoState.Complete, LevelInfo.LevelSource, LevelInfo.CorrectId);
        analytics.TrackCompleteLevel(
            LevelInfo.Type,
            Locale,
            CrosswordController.Mechanics,
            Inventory.CloudPlayerData.Coins.CoinsCount,
            LevelInfo,
            CrosswordController.LevelHasSeparatedWord,
            CrosswordController);
        int level = AnalyticsDataProvider.user_level + 1;
        if (GameSettings.Instance.AnalyticsSettings.LevelCompleteEvents.Contains(level))
        {
            analytics.TrackLevelComplete(level);
        }
    }

    private void ShowLevelCompleteDialog(bool showNewChapter, bool isRewardLevel, int oldCoinsCount, int oldMilesCount) =>
        new Sequence().Interval(AdDelay).Then(static () => AdsManager.Instance.OfferInterstitial(AdConst.FullscreenLevelComplete)).Interval(DialogDelay).Then(() =>
        {
            LevelCompleteDialogController dialog = DialogsManager.Instance.ShowLevelCompleteDialog(showNewChapter)!;
            if (isRewardLevel)
            {
                // The gift has been granted. It is counted when it lands.
                Host.Current.Stage.FindAll<CoinsView>().ForEach(view => view.UpdateCoinsCountToSpecificValue(oldCoinsCount));
                Host.Current.Stage.FindAll<MilesView>().ForEach(view => view.UpdateMilesCountToSpecificValue(oldMilesCount));
            }
            _gameBoardCanvasGroup.FadeTo(0, BoardFadeTime);
            AlphabetController.ComboController.ResetEffects(withAnimation: false);
            dialog.OnOpen += _ =>
            {
                _lockScreen?.CloseDialog();
                DialogsManager.Instance.TryCloseNotification();
            };
            dialog.OnCloseStart += _ => _gameBoardCanvasGroup.FadeTo(1, BoardFadeTime);
            dialog.OnClose += static _ => ScreensRouter.Instance.OnLoadingDialogClosed();
            BannerSwitchDialogComponent.HideBanner();
            CrosswordController.OnLevelComplete();
        });
}
