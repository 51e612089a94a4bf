using Kiln;
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Json;

namespace Norvale.Tests;

public sealed class KilledGameTests
{
    private static BonusWordsLogicModule Suitcase => GameLogic.Instance.BonusWords;

    /// <summary>A little of everything, then the power fails. Whatever the game forgot to save differs now.</summary>
    [Fact]
    public void AKilledGameLosesNothing()
    {
        ScriptedAds ads = null!;
        using StartedGame game = EventGame.Start(EventGame.Thursday.AddHours(9), level: 60, () =>
        {
            ads = new ScriptedAds();
            Levels.MakeSouth(60);
        });
        Player player = new(game.Host);
        BonusWordsSettings words = GameSettings.Instance.BonusWordsSettings;
        (words.MinimumWordsAmountTargetToGetReward, words.CollectedRewardsAmountToIncreaseWordsAmountTarget) = (1, 2);
        ConfiguredGame.Keep(words);

        GameSettings.Instance.OffersSettings.ActivateOffer("harbour_sale", "ExitStore", out _);
        game.Host.StepFor(1);
        player.Press("9.99");
        game.Host.StepFor(1);
        player.Press("Buy");
        game.Host.StepFor(5);

        game.Host.Tap(StartedGame.Router.Screens[AppScreenType.Main].Find<WheelOfFortuneEntryIconView>()!);
        game.Host.StepFor(1);
        player.Press("Spin");
        game.Host.StepFor(8);

        OpenLevel(game);
        player.Enter("thou");
        OpenSuitcase(game);
        player.Press("Double it");
        ads.End(game.Host, isWatched: true);
        game.Host.StepFor(5);
        player.Enter("hut");
        player.Enter("out");
        game.Host.Tap(Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Lamp));
        game.Host.StepFor(3);
        string before = Describe();

        using StartedGame again = new(game.Host.Restart(TimeSpan.FromMinutes(1), isKilled: true));
        OpenLevel(again);
        Assert.Equal(before, Describe());
        OpenSuitcase(again);
        new Player(again.Host).Press("Collect");
        Assert.Equal(3, Suitcase.CurrentTask.TargetWordsCount); // the second one asks for more
    }

    private static void OpenLevel(StartedGame game)
    {
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        StartedGame.Open();
        game.Host.StepFor(3);
        new Player(game.Host).Listen();
    }

    private static void OpenSuitcase(StartedGame game)
    {
        game.Host.StepFor(2);
        if (!StartedGame.Dialogs.HasActiveDialog()) // it opens by itself, but not too often
        {
            game.Host.Tap(Player.Screen.Find<BonusWordsView>()!);
            game.Host.StepFor(1);
        }
    }

    /// <summary>All that the player has, as the game knows it, and not as it is stored.</summary>
    private static string Describe()
    {
        WheelOfFortuneLogicModule wheel = GameLogic.Instance.WheelOfFortune;
        GameSaveData possessions = GameSaveData.TakeGameDataSnapshot();
        possessions.SaveTime = default;
        return JsonConvert.SerializeObject(
            new
            {
                Possessions = possessions,
                GameLevelData.Current.ComboInfo,
                Dictionary = PlayerInventory.Instance.LocalPlayerData.GameProgress.WordDictionary.GameDictionary(),
                Suitcase = Suitcase.CurrentTask,
                Sale = GameSettings.Instance.OffersSettings.CurrentActivatedOffer,
                Wheel = (wheel.FreeSpinsLeft, wheel.GetRewardedButtonText(), wheel.GetActualRewardsSlotsData(), wheel.GetTutorialData()),
                Event = GameLogic.Instance.SimpleEvents.Info.CurrentEventData,
                FoundWords = Player.Screen.CrosswordController.AlreadyFoundWords,
                Cells = Player.Screen.CrosswordController.CharacterCellsList.Select(static cell => $"{cell.ShownCharacter} {cell.State} {cell.CrosswordMechanics}"),
            },
            Formatting.Indented,
            JsonTools.GetDefaultSerializerSettings());
    }
}
