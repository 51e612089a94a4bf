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
        journey.Chapters.Remove(journey.Chapters.Keys.Min());
        ConfiguredGame.Keep(journey);
        host.StepUntil(GameSettings.Instance.Update());
        Assert.NotEqual(stage, GoToStage());

        string GoToStage()
        {
            string source = GameLogic.Instance.Chapters.GetCurrentStage(out _, out _, 0).ReadyBackSource;
            host.StepUntil(() => ChaptersDataProvider.Instance.CurrentBackgroundSource == source);
            Assert.True(ChaptersDataProvider.Instance.ActualBackgroundLoaded);
            return source;
        }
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
