using System.Numerics;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Dialogs.BackgroundCard;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using EndingType = Norvale.Dialogs.LevelCompleteDialogController.DialogShowAnimationType;

namespace Norvale.Tests;

public sealed class LevelCompleteTests
{
    [Theory]
    [InlineData(2, EndingType.DefaultProgressUp)]
    [InlineData(5, EndingType.NextChaptersStage)]
    [InlineData(15, EndingType.NextChapter)]
    [InlineData(1000, EndingType.LastChapter)]
    [InlineData(1001, EndingType.DefaultProgressUp)]
    public void EachLevelEndsAsItsPlaceOnTheJourneyAsks(int completed, EndingType type)
    {
        using StartedGame game = new(prepare: () => StartedGame.BeAt(completed + 1));
        GameLevelData.ChapterProgressIsActive = true;
        Assert.Equal(type, LevelCompleteDialogController.CalculateDialogShowAnimationType());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AGiftIsCountedWhenItLands(bool isSkipped)
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(4));
        LevelCompleteDialogController dialog = FinishLevel(game);
        int coins = Player.Coins;
        CoinsView counter = dialog.FindAll<CoinsView>().Single();
        Assert.Equal($"{coins - 25}", counter.Amount.Text);
        game.Host.StepFor(1);
        if (isSkipped)
        {
            game.Host.StepUntil(() => dialog.FindAll<Label>().Exists(static label => label is { Text: "Skip", IsLive: true }));
            game.Host.Tap(dialog.FindAll<Label>().Single(static label => label.Text == "Skip"));
            game.Host.Step(2);
            Assert.False(dialog.ShowDialogAnimationIsPlaying);
        }
        game.Host.StepUntil(() => dialog.TakesInput != false);
        game.Host.StepFor(1);
        Assert.Equal($"{coins}", counter.Amount.Text);
        Assert.Empty(ScreenFaults.Find(game.Host));
    }

    [Theory]
    [InlineData(4)] // earns a gift
    [InlineData(87)] // leads to a hard level
    public void TheCardGrowsSoftlyWithItsButtons(int level)
    {
        using StartedGame game = new(prepare: () => StartedGame.BeAt(level));
        LevelCompleteDialogController dialog = FinishLevel(game);
        DialogCard card = dialog.Find<DialogCard>()!;
        game.Host.StepFor(0.7f);
        Vector2 title = card.Title.WorldPosition;
        float full = card.WorldBounds.Min.Y, end = card.Paper.WorldBounds.Min.Y;
        Assert.True(end > full + 0.5f);
        while (dialog.TakesInput == false)
        {
            game.Host.Step();
            float before = end;
            end = card.Paper.WorldBounds.Min.Y;
            Assert.InRange(before - end, 0, 0.1f);
            Assert.All(card.FindAll<PushButton>().Where(static button => button.Alpha > 0.1f), button => Assert.True(button.WorldBounds.Min.Y > end));
            Assert.Equal(title, card.Title.WorldPosition);
        }
        Assert.Equal(full, end, 0.001f);
    }

    [Fact]
    public void WhoeverPressesIsInTheNextLevelAfterFourSecondsAtMost()
    {
        using StartedGame game = EventGame.Start(EventGame.Monday, 24);
        Player player = new(game.Host);
        StartedGame.Open();
        game.Host.StepFor(1);
        player.PlayLevel(); // explains the event
        string[] endings = ["a gift", "no gift", "a new place"];
        foreach (string ending in endings)
        {
            player.Listen();
            LevelInfo level = Player.Screen.LevelInfo;
            foreach (WordInfo word in level.Words)
            {
                player.Enter(word.Word);
                game.Host.Step(20);
            }
            double end = game.Host.Clock.RealTime + 4 - 20 * HeadlessHost.FrameTime;
            while (Player.Screen.LevelInfo == level || StartedGame.Dialogs.HasActiveDialog())
            {
                if (StartedGame.Dialogs.GetCurrentActiveDialog()?.FindAll<PushButton>() is [.., var next])
                {
                    game.Host.Tap(next); // where it is, or will be
                }
                game.Host.StepFor(0.3f);
                Assert.True(game.Host.Clock.RealTime < end, $"Still waiting after {ending}.");
            }
        }
    }

    /// <summary>But whoever sees the button and presses it too early may press again at once.</summary>
    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(2.95f, false)]
    public void ADoubleClickDoesNotCloseTheFactThatItHasHurried(float seconds, bool isStillOpen)
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(30));
        NewChapterBackgroundDialog dialog = StartedGame.Dialogs.ShowNewChapterBackgroundDialog(actualBackgroundIsShowed: true, isOpenFromMainScreen: true)!;
        game.Host.StepFor(seconds);
        for (int click = 0; click < 2; click++)
        {
            Assert.True(dialog.IsDialogOpen);
            game.Host.Tap(dialog.Find<PushButton>()!);
            game.Host.StepFor(0.3f);
        }
        Assert.Equal(isStillOpen, dialog.IsDialogOpen);
    }

    [Fact]
    public void ACountryEndsWithItsPicturesAndTheNextOneBegins()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(15));
        List<Type> dialogs = [];
        StartedGame.Dialogs.OnDialogOpenStart += dialog => dialogs.Add(dialog.GetType());
        FinishLevel(game);
        game.Host.StepUntil(static () => StartedGame.Dialogs.GetActiveDialog<ChapterCompleteDialog>() is not null);
        game.Host.StepFor(2);
        Assert.Empty(ScreenFaults.Find(game.Host));
        LevelCompleteDialogController below = StartedGame.Dialogs.GetActiveDialog<LevelCompleteDialogController>()!;
        game.Host.Tap(StartedGame.Dialogs.GetCurrentActiveDialog()!.FindAll<PushButton>()[^1]);
        game.Host.StepUntil(() => StartedGame.Dialogs.GetCurrentActiveDialog() == below);
        game.Host.Step();
        Assert.False(below.TakesInput); // its buttons cannot be seen any more
        new Player(game.Host).GoOn(Player.Screen.LevelInfo);
        Assert.Equal([typeof(ChapterCompleteDialog), typeof(NewChapterBackgroundDialog)], dialogs.FindAll(static type => type.Name.Contains("Chapter")));
        Assert.Equal(15, Player.Screen.LevelInfo.LevelId);
    }

    [Fact]
    public void AStageThatGrowsWhileItsEndIsCelebratedGoesOn()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(5));
        FinishLevel(game);
        GameSettings.Instance.ChaptersSettings.ChaptersList[0].Stages[1].Level++;
        new Player(game.Host).GoOn(Player.Screen.LevelInfo);
        Assert.Equal(5, Player.Screen.LevelInfo.LevelId);
    }

    [Theory]
    [InlineData(720, 1280, 1920, 1080)]
    [InlineData(1920, 1080, 720, 1280)]
    public void ThePostcardOfANewStageFillsTheWindowThatThereIsByThen(int width, int height, int newWidth, int newHeight)
    {
        using StartedGame game = new(new HeadlessHost(width, height), static () => StartedGame.BeAt(5));
        LevelCompleteDialogController dialog = FinishLevel(game);
        game.Host.StepUntil(() => dialog.Find<BackgroundCardView>() is not null);
        BackgroundCardView card = dialog.Find<BackgroundCardView>()!;
        game.Host.StepFor(0.5f);
        game.Host.Resize(new Vector2(newWidth, newHeight));
        game.Host.StepUntil(() => card.Alpha < 1);
        (Box photo, Box window) = (card.Photo.WorldBounds, game.Host.Stage.WorldBounds);
        Assert.True(Vector2.Min(photo.Min, window.Min + new Vector2(0.001f)) == photo.Min && Vector2.Max(photo.Max, window.Max - new Vector2(0.001f)) == photo.Max);
    }

    [Fact]
    public void WithoutItsDialogALevelLeadsToTheNextOneAllTheSame()
    {
        using StartedGame game = StartedGame.AtLevel(20);
        game.Host.Failed = static _ => { };
        GameSettingsService.Get.PlayerItemsMap.Remove(PlayerItem.Mile);
        LevelInfo level = Player.Screen.LevelInfo;
        foreach (WordInfo word in level.Words)
        {
            new Player(game.Host).Enter(word.Word);
            game.Host.Step(20);
        }
        game.Host.StepUntil(() => Player.Screen.LevelInfo != level && !StartedGame.Dialogs.HasActiveDialog());
        new SensiblePlayer(game.Host).FindAWord();
    }

    private static LevelCompleteDialogController FinishLevel(StartedGame game)
    {
        StartedGame.Open();
        game.Host.StepFor(1);
        foreach (WordInfo word in Player.Screen.LevelInfo.Words)
        {
            new Player(game.Host).Enter(word.Word);
            game.Host.Step(20);
        }
        game.Host.StepUntil(static () => StartedGame.Dialogs.GetActiveDialog<LevelCompleteDialogController>() is not null);
        return StartedGame.Dialogs.GetActiveDialog<LevelCompleteDialogController>()!;
    }
}
