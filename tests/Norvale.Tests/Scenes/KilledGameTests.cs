/*
 * Plays through a sale, the wheel of fortune, a suitcase of bonus words, a hint and a rewarded
 * letter, and kills the game twice on the way. Each time KillAndCompare() describes the running
 * game as JSON, restarts the host as killed, goes back into the level if one was open, and expects
 * the same text again. The steps build on each other: the ads that the suitcase needs are set up
 * by the first restart, and the words entered later belong to the level opened after it.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Json;

namespace Norvale.Tests;

public sealed class KilledGameTests : IDisposable
{
    /// <summary>
    /// KillAndCompare() puts a new game here, so nothing may hold on to an earlier one or to its
    /// host.
    /// </summary>
    private StartedGame _game = EventGame.Start(EventGame.Thursday.AddHours(9), level: 60, static () => Levels.MakeSouth(60));
    /// <summary>
    /// Null until the first restart, whose preparation creates it. An ad can therefore be ended
    /// only after the first KillAndCompare().
    /// </summary>
    private ScriptedAds? _ads;

    /// <summary>
    /// Made anew at each use, because the host changes with each restart.
    /// </summary>
    private Player Player => new(_game.Host);

    private static BonusWordsLogicModule Suitcase => GameLogic.Instance.BonusWords;

    public void Dispose() => _game.Dispose();

    /// <summary>A little of everything, then the power fails. Whatever the game forgot to save differs now.</summary>
    [Fact]
    public void AKilledGameLosesNothing()
    {
        // With a target of one word the suitcase is full after a single bonus word, so "thou" is
        // enough to offer a reward.
        BonusWordsSettings words = GameSettings.Instance.BonusWordsSettings;
        (words.MinimumWordsAmountTargetToGetReward, words.CollectedRewardsAmountToIncreaseWordsAmountTarget) = (1, 2);
        ConfiguredGame.Keep(words);

        GameSettings.Instance.OffersSettings.ActivateOffer("harbour_sale", "ExitStore", out _);
        _game.Host.StepFor(1);
        Player.Press("9.99");
        _game.Host.StepFor(1);
        Player.Press("Buy");
        _game.Host.StepFor(5);

        _game.Host.Tap(StartedGame.Router.Screens[AppScreenType.Main].Find<WheelOfFortuneEntryIconView>()!);
        _game.Host.StepFor(1);
        Player.Press("Spin");
        _game.Host.StepFor(1);
        // Only a second after the press, so the outcome of the spin must be stored before the
        // wheel has come to rest.
        KillAndCompare(); // while the wheel turns

        OpenLevel();
        Player.Enter("thou");
        OpenSuitcase();
        Player.Press("Double it");
        _ads!.End(_game.Host, isWatched: true);
        _game.Host.StepFor(5);
        Player.Enter("hut");
        Player.Enter("out");
        _game.Host.Tap(Player.Screen.FindAll<HintView>().Single(static view => view.PlayerItem == PlayerItem.Lamp));
        _game.Host.StepFor(3);
        Assert.True(Player.Screen.CrosswordController.TryGetMechanics<RewardCellsCrosswordsMechanics>()!.TryAddReward()); // a letter for a video
        KillAndCompare();

        OpenSuitcase();
        Player.Press("Collect");
        Assert.Equal(3, Suitcase.CurrentTask.TargetWordsCount); // the second one asks for more
    }

    private void KillAndCompare()
    {
        // Read before the restart, after which the router belongs to the new game and no longer
        // tells where the player was.
        bool isInLevel = StartedGame.Router.CurrentScreen == AppScreenType.Game;
        string before = Describe();
        _game = new StartedGame(_game.Host.Restart(TimeSpan.FromMinutes(1), isKilled: true), () => _ads = new ScriptedAds());
        if (isInLevel)
        {
            // Describe() also reads the found words and the cells from the game screen, and these
            // can be compared only when the level is open again.
            OpenLevel();
        }
        Assert.Equal(before, Describe());
    }

    private void OpenLevel()
    {
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        StartedGame.Open();
        _game.Host.StepFor(3);
        Player.Listen();
    }

    private void OpenSuitcase()
    {
        // Gives the suitcase two seconds to open by itself. A tap on its icon is needed only if no
        // dialog has come up by then.
        _game.Host.StepFor(2);
        if (!StartedGame.Dialogs.HasActiveDialog()) // it opens by itself, but not too often
        {
            _game.Host.Tap(Player.Screen.Find<BonusWordsView>()!);
            _game.Host.StepFor(1);
        }
    }

    /// <summary>All that the player has, as the game knows it, and not as it is stored.</summary>
    private static string Describe()
    {
        WheelOfFortuneLogicModule wheel = GameLogic.Instance.WheelOfFortune;
        GameSaveData possessions = GameSaveData.TakeGameDataSnapshot();
        // The snapshots are taken at different moments, and their times would make the texts
        // differ although nothing was lost.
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
                Cells = Player.Screen.CrosswordController.CharacterCellsList.Select(static cell => $"{cell.ShownCharacter} {cell.State} {cell.CrosswordMechanics} {cell.HasRewardedButton}"),
            },
            Formatting.Indented,
            JsonTools.GetDefaultSerializerSettings());
    }
}
