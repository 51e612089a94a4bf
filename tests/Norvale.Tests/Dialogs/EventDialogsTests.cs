using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services;
using static Norvale.Tests.EventGame;

namespace Norvale.Tests;

public sealed class EventDialogsTests
{
    private static int Miles => PlayerInventory.Instance.CloudPlayerData.Miles.MilesCount;

    [Fact]
    public void TheFirstRewardOfAnEventExplainsItWhileTheLevelWaits()
    {
        using StartedGame game = Start(Saturday.AddHours(9));
        int before = Player.Coins;
        game.PlayLevel();
        SimpleEventsTutorialDialogControllerBase tutorial = Await<SimpleEventsTutorialDialogControllerBase>(game);
        game.Host.StepFor(2);
        Assert.False(tutorial.TakesInput); // one thing after the other
        game.Host.StepUntil(() => tutorial.TakesInput != false);
        Assert.Empty(ScreenFaults.Find(game.Host, tutorial));
        PressLast(game, tutorial);

        SimpleEventsChainOfTilesRewardsDialogController rewards = Await<SimpleEventsChainOfTilesRewardsDialogController>(game);
        Assert.Equal(before + 20, Player.Coins);
        game.Host.StepFor(4);
        LevelCompleteDialogController level = Await<LevelCompleteDialogController>(game);
        PlayGameButton next = level.Find<PlayGameButton>()!;
        Assert.Equal(0, next.Alpha);
        PressLast(game, rewards);
        game.Host.StepUntil(() => next.Alpha == 1 && level.TakesInput != false);
        Assert.Empty(ScreenFaults.Find(game.Host));

        game.Host.Tap(next);
        game.Host.StepUntil(static () => !StartedGame.Dialogs.HasActiveDialog());
        game.PlayLevel();
        level = Await<LevelCompleteDialogController>(game);
        game.Host.StepUntil(() => next.Alpha == 1 && level.TakesInput != false);
        Assert.Single(StartedGame.Dialogs.ActiveDialogs);
        Assert.Contains("Collect", level.FindAll<Label>().Select(static label => label.Text));
    }

    [Fact]
    public void APressLeadsStraightToTheExplanationAndNoFurther()
    {
        using StartedGame game = Start(Saturday.AddHours(9));
        game.PlayLevel();
        LevelCompleteDialogController level = Await<LevelCompleteDialogController>(game);
        game.Host.StepFor(0.5f);
        game.Host.Tap(level);
        game.Host.Step(3);
        game.Host.Tap(level);
        game.Host.StepFor(1);
        Assert.NotNull(StartedGame.Dialogs.GetActiveDialog<SimpleEventsTutorialDialogControllerBase>());
        PressLast(game, Await<SimpleEventsTutorialDialogControllerBase>(game));
        PressLast(game, Await<SimpleEventsChainOfTilesRewardsDialogController>(game));
        game.Host.StepUntil(() => level.Find<PlayGameButton>()!.Alpha == 1 && level.TakesInput != false);
        Assert.Empty(ScreenFaults.Find(game.Host));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnExplanationThatWasCutOffComesAgain(bool isKilled)
    {
        using StartedGame game = Start(Saturday.AddHours(9));
        game.PlayLevel();
        Await<SimpleEventsTutorialDialogControllerBase>(game);
        using StartedGame again = new(game.Host.Restart(isKilled: isKilled));
        again.PlayLevel();
        PressLast(again, Await<SimpleEventsTutorialDialogControllerBase>(again));
        using StartedGame last = new(again.Host.Restart(isKilled: isKilled));
        last.PlayLevel();
        LevelCompleteDialogController level = Await<LevelCompleteDialogController>(last);
        last.Host.StepUntil(() => level.TakesInput != false);
        Assert.Single(StartedGame.Dialogs.ActiveDialogs);
    }

    [Fact]
    public void APressShowsTheWholeExplanationAtOnce()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        game.PlayLevel();
        SimpleEventsTutorialDialogControllerBase tutorial = Await<SimpleEventsTutorialDialogControllerBase>(game);
        game.Host.StepFor(0.5f);
        game.Host.Tap(tutorial);
        game.Host.Step(2);
        Assert.True(tutorial.TakesInput);
        Assert.All(tutorial.FindAll<SimpleEventsTutorialStep>(), static step => Assert.Equal(1, step.Alpha));
    }

    [Fact]
    public void ANewEventPresentsItselfOnce()
    {
        using StartedGame game = StartNew(Monday.AddHours(9));
        game.Host.StepUntil(static () => StartedGame.Dialogs.GetActiveDialog<SimpleEventsChainOfTilesRewardsDialogController>() is not null);
        game.Host.StepFor(2);
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);

        using StartedGame again = new(game.Host.Restart());
        again.Host.StepFor(5);
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
    }

    [Theory]
    [InlineData(0, 3, "0/2")]
    [InlineData(3, 30, "7/12")]
    [InlineData(5, 2, "0/2")] // the completed level is the third step
    public void TheChainGoesOnFromWhereThePlayerLastSawIt(int day, int steps, string progress)
    {
        using StartedGame game = Start(Monday.AddDays(day).AddHours(9));
        Events.ShowEventTutorialDialog(null);
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(game.Host));
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);

        Earn(steps);
        int before = Player.Coins;
        BaseDialogController dialog = Events.ShowEventRewardsDialog("auto", null)!;
        Assert.Equal(before + 60, Player.Coins);
        Assert.Contains(progress, dialog.FindAll<Label>().Select(static label => label.Text));
        Assert.Equal(["InProgress", "Locked", "Locked", "Locked"], States(dialog));
        game.Host.StepFor(1.5f);
        dialog.CloseDialog(); // in the middle of it: everything is counted at once
        game.Host.Step();
        Assert.Equal($"{Player.Coins}", dialog.Find<CoinsView>()!.Amount.Text);
        game.Host.StepFor(1);

        dialog = Events.ShowEventRewardsDialog("auto", null)!;
        Assert.Equal(before + 60, Player.Coins);
        Assert.Equal(["Received", "Received", "Received", "InProgress"], States(dialog));
        game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(game.Host));
        PressLast(game, dialog);
        game.Host.StepUntil(static () => StartedGame.Router.CurrentScreen == AppScreenType.Game);
    }

    [Fact]
    public void AnEventThatIsOverSaysWhenTheNextOneBegins()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        Earn(2);
        using StartedGame wednesday = new(game.Host.Restart(TimeSpan.FromHours(51)));
        Assert.Empty(ScreenFaults.Find(wednesday.Host));
        BaseDialogController dialog = Events.ShowEventRewardsDialog("auto", null)!;
        wednesday.Host.StepFor(1);
        Assert.Contains("The next one begins in 11:59:", string.Join('\n', dialog.FindAll<Label>().Select(static label => label.Text)));
        Assert.Empty(ScreenFaults.Find(wednesday.Host));
        PressLast(wednesday, dialog);
        wednesday.Host.StepFor(2);
        Assert.Equal((AppScreenType.Main, false), (StartedGame.Router.CurrentScreen, StartedGame.Dialogs.HasActiveDialog()));
    }

    [Fact]
    public void WhoHasEarnedTheGreatPrizeDoesNotGetTheSameEventAgain()
    {
        using StartedGame game = Start(Saturday.AddHours(9));
        Earn(18);
        using StartedGame sunday = new(game.Host.Restart(TimeSpan.FromHours(24)));
        int coins = Player.Coins, miles = Miles;
        sunday.PlayLevel();
        PressLast(sunday, Await<SimpleEventsTutorialDialogControllerBase>(sunday));
        SimpleEventsChainOfTilesRewardsDialogController dialog = Await<SimpleEventsChainOfTilesRewardsDialogController>(sunday);
        Assert.False(Info.IsEventActive);
        sunday.Host.StepFor(20); // ten gifts, one by one
        Assert.InRange(Player.Coins - coins, 520, 550); // with the gift of the level
        Assert.Equal(($"{Player.Coins}", $"{Miles}"), (dialog.Find<CoinsView>()!.Amount.Text, string.Concat(dialog.Find<MilesView>()!.FindAll<Label>().Select(static digit => digit.Text))));
        Assert.InRange(Miles - miles, 61, 80);
        Assert.Empty(ScreenFaults.Find(sunday.Host, dialog));
    }

    [Fact]
    public void TheButtonGoesOnWithTheNextEvent()
    {
        using StartedGame game = Start(Saturday.AddHours(-1), prepare: static () => DataServices.Local.SetObject(
            LocalPrefsKeys.SimpleEventsCommonData,
            new SimpleEventsCommonData { EventsIdOfCompletedFirstRewardUnlockTutorial = ["CollectWords", "CompleteLevels"] }));
        var button = StartedGame.Router.Screens[AppScreenType.Main].Find<SimpleEventsMainMenuButtonEntryIconView>()!;
        string Text() => string.Concat(button.FindAll<Label>().Select(static label => label.Text));
        Assert.StartsWith("00:59:5", Text());
        game.Host.StepFor(1.5f);
        string before = Text();
        game.Host.StepFor(1.5f);
        Assert.NotEqual(before, Text());
        Sleep(game, Saturday.AddSeconds(-1));
        game.Host.StepFor(3);
        Assert.Equal("1d\u200423h", Text());
        Sleep(game, Saturday.AddHours(30));
        game.Host.StepFor(1);
        Assert.StartsWith("17:59:5", Text());
    }

    private static string[] States(BaseDialogController dialog) =>
        [.. dialog.FindAll<SimpleEventsChainsTileView>().Take(4).Select(static tile => tile.InitialStatus.ToString())];

    private static T Await<T>(StartedGame game) where T : BaseDialogController
    {
        game.Host.StepUntil(static () => StartedGame.Dialogs.GetActiveDialog<T>() is { IsDialogOpen: true });
        return StartedGame.Dialogs.GetActiveDialog<T>()!;
    }

    private static void PressLast(StartedGame game, BaseDialogController dialog)
    {
        game.Host.StepUntil(() => dialog.TakesInput != false);
        game.Host.Tap(dialog.FindAll<PushButton>()[^1]);
        game.Host.Step(2);
    }
}
