/*
 * Starts the game with preferences stored by an earlier version and checks that coins, hints,
 * offers, event progress and begun levels come back. Read fills the preferences from a JSON file
 * before the game starts, and Open then enters the current level and reports what stands in it.
 * Clock and time zone are fixed beforehand, because the sale and the event depend on the time.
 */
using Kiln;
using Newtonsoft.Json.Linq;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Services.Json;

namespace Norvale.Tests;

public sealed class EarlierPlayerTests
{
    /// <summary>The file holds what version 1.0.0 stored. Never write it anew: whoever changes how something is stored has to read that too.</summary>
    [Fact]
    public void AnEarlierVersionsPlayerFindsEverythingAsItWasLeft()
    {
        HeadlessHost host = new() { Preferences = Read("EarlierPlayer.json") };
        host.Calendar.Zone = TimeZoneInfo.Utc;
        host.Calendar.SetUtcNow(EventGame.Thursday.AddHours(10));
        using StartedGame game = new(host);

        GameSaveData owned = GameSaveData.TakeGameDataSnapshot();
        Assert.Equal((1520, 14), (owned.CoinsCount, owned.MilesCount));
        Assert.Equal([5, 7 + 1, 1, 2], owned.Hints.ConvertAll(static hint => hint.HintCount)); // the event owed a lamp
        SaleOffersSet sale = GameSettings.Instance.OffersSettings.CurrentActivatedOffer!;
        Assert.Equal([0, 1, 1], sale.Offers.ConvertAll(static offer => offer.BuyCountAvailable));
        // The tolerance is 0.1 hours, six minutes, for the time that passes while the game starts.
        Assert.Equal(47, GameSettings.Instance.OffersSettings.CurrentActivatedOfferTimer!.TotalTime.TotalHours, 0.1);
        Assert.Equal((18, 13), (EventGame.Info.ActivatedEvenData!.ProgressData.AccumulatedProgress, EventGame.Info.ActivatedEvenData.ProgressData.RewardedProgress));
        Assert.Equal((5, 5), (GameLogic.Instance.BonusWords.CurrentTask.CurrentWordsCollectedCount, GameLogic.Instance.BonusWords.CurrentTask.TargetWordsCount));
        Assert.Equal(0, GameLogic.Instance.WheelOfFortune.FreeSpinsLeft);

        Assert.Equal((62, "BOARD....B.OA..A.R", "ado arb board oar"), Open(host));
        // Each language has its own progress: after the switch the same call opens level 1 with
        // its own found word.
        PlayerInventory.Instance.LocalPlayerData.Settings.LocaleName = "de";
        Assert.Equal((1, "EIS....", "eis"), Open(host));
        // Reading old data must not leave a warning or an error in the log either.
        Assert.DoesNotContain(host.Log.History, static line => line.Kind != LogKind.Info);
    }

    /// <returns>The level, its letters and the found words.</returns>
    private static (int, string, string) Open(HeadlessHost host)
    {
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        host.StepFor(1);
        StartedGame.Open();
        host.StepFor(2);
        // A closed cell shows an empty text, which PadLeft turns into a dot, so each cell stays
        // one character. The found words are sorted, so their stored order does not matter.
        string letters = string.Concat(Player.Screen.CrosswordController.CharacterCellsList.Select(static cell => cell.ShownCharacter.PadLeft(1, '.')));
        return (Player.Screen.LevelInfo.LevelId + 1, letters, string.Join(' ', Player.Screen.CrosswordController.AlreadyFoundWords.Order()));
    }

    private static Preferences Read(string file)
    {
        Preferences preferences = new();
        foreach ((string key, JToken? value) in JObject.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Data", file)), JsonTools.GetJsonLoadSettings()))
        {
            // The stored type decides the setter: whole numbers go to SetInt, other values are
            // turned into text. A number too large for an int, or a nested object, makes the cast
            // throw.
            if (value!.Type == JTokenType.Integer)
            {
                preferences.SetInt(key, (int)value);
            }
            else
            {
                preferences.SetText(key, (string)value!);
            }
        }
        return preferences;
    }
}
