/*
 * Checks which landscape stands behind the game and when the player is told that saving fails. The
 * scenery tests compare the source that ChaptersDataProvider holds with the picture named by the
 * chapters' settings, then change those settings through ConfiguredGame.Keep() and
 * GameSettings.Update() as a fetch from the web would. The last test starts with preferences that
 * report a locked folder and looks for the notification.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Scenes;
using Norvale.Screens;

namespace Norvale.Tests;

public sealed class GameSceneTests
{
    /// <summary>
    /// A picture counts as current when all three names agree. With nothing saved, with "a" saved
    /// but "b" last, or with "b" saved while the stage wants "a", it is old.
    /// </summary>
    [Theory]
    [InlineData(null, "a", "a", true)]
    [InlineData("a", "a", "a", false)]
    [InlineData("a", "a", "b", true)]
    [InlineData("b", "a", "b", true)]
    public void APictureIsOldUnlessItIsTheStagesOwnAndCameLast(string? saved, string current, string last, bool isOld) =>
        Assert.Equal(isOld, GameSceneController.IsOldSource(saved, current, last));

    [Fact]
    public void AfterTheStartTheSceneryIsThatOfThePlayersStage()
    {
        using HeadlessHost host = new();
        host.Preferences.SetText(ChaptersDataProvider.CurrentBackgroundSourceKey, "$norway-1");
        using StartedGame game = new(host, static () => GameLevelData.Current.ChapterSetUnlockedLevelId("en", 20));
        string stage = GoToStage();

        ChaptersSettings journey = GameSettings.Instance.ChaptersSettings; // another one arrives from the web
        // Without its lowest chapter the journey puts the same unlocked level into another stage,
        // so the second GoToStage() must return a different picture.
        journey.Chapters.Remove(journey.Chapters.Keys.Min());
        ConfiguredGame.Keep(journey);
        host.StepUntil(GameSettings.Instance.Update());
        Assert.NotEqual(stage, GoToStage());

        // Waits for the provider to reach the picture of the current stage. The wait itself is a
        // check, for StepUntil() throws when the condition does not come true in time.
        string GoToStage()
        {
            string source = GameLogic.Instance.Chapters.GetCurrentStage(out _, out _, 0).ReadyBackSource;
            host.StepUntil(() => ChaptersDataProvider.Instance.CurrentBackgroundSource == source);
            Assert.True(ChaptersDataProvider.Instance.ActualBackgroundLoaded);
            return source;
        }
    }

    [Fact]
    public void APictureThatComesDuringALevelIsOfNoUseInTheNextStage()
    {
        using StartedGame game = StartedGame.AtLevel(5);
        // The first fetch has to be over, so that no sync is under way while the journey is
        // changed by hand.
        game.Host.StepUntil(static () => RemoteConfigManager.Instance is { ConfigsLastFetchAttemptNumber: > 0, IsSyncStarted: false });
        // The right side of the assignment is evaluated first: the first stage gets a new picture,
        // and the second stage's own one is kept as the expected result.
        ChaptersSettings journey = GameSettings.Instance.ChaptersSettings;
        (journey.ChaptersList[0].Stages[0].Back, string next) = ("$norway-1", journey.ChaptersList[0].Stages[1].Back);
        ConfiguredGame.Keep(journey);
        game.Host.StepUntil(GameSettings.Instance.Update());
        new Player(game.Host).PlayLevel();
        game.Host.Keyboard.Post(Key.Back);
        game.Host.StepUntil(static () => StartedGame.Router.CurrentGameState == AppScreenType.Main);
        game.Host.StepFor(1);
        Assert.Equal(next, ChaptersDataProvider.Instance.CurrentBackgroundSource);
    }

    [Fact]
    public void ThePlayerHearsFromTheStartThatNothingCanBeSaved()
    {
        using StartedGame game = new(new HeadlessHost { Preferences = new LockedPreferences() }, static () => StartedGame.BeAt(40));
        Assert.True(StartedGame.Dialogs.IsActiveSilentDialog<NotificationDialogController>());
        game.PlayLevel();
        game.Host.StepUntil(static () => StartedGame.Dialogs.IsActiveDialog<LevelCompleteDialogController>());
        game.Host.StepFor(4); // time to read it, after each level
        Assert.True(StartedGame.Dialogs.IsActiveSilentDialog<NotificationDialogController>());
    }

    private sealed class LockedPreferences : Preferences
    {
        public override SavingProblem Problem => SavingProblem.FolderLocked;
    }
}
