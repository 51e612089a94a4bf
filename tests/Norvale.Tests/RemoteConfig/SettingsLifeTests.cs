/*
 * Checks which source a setting is taken from: the cloud's value, the saved file or the packaged
 * file, and when saved data is given up or set aside. Tests save a file, then call Fetch, which
 * puts a value into the cloud and lets the game fetch it, or start the game again. ComeBack does a
 * restart and a fetch with the values already in the cloud. The coins at the start tell the
 * source: 200 is packaged, 300 mostly stands for the saved file and 400 for a newer value.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services;
using QuenMark.Utils;

namespace Norvale.Tests;

/// <summary>Where the settings come from, and what becomes of data that is no use.</summary>
public sealed class SettingsLifeTests : IDisposable
{
    private const string Key = "nv_economy_settings", PlacementsKey = "nv_placements_settings";

    private readonly ScriptedCloud _cloud = new();
    private ConfiguredGame _game;

    public SettingsLifeTests() => _game = new ConfiguredGame(service: _cloud);

    private int StartCoins => _game.Settings.EconomySettings.Coins.AmountAtStart;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// An empty value and an address hold no settings themselves, so the saved 300 counts. The
    /// complete value wins with 400, and the one that is cut off falls back to the file.
    /// </summary>
    [Theory]
    [InlineData("", 300)]
    [InlineData("https://example.invalid/economy.json", 300)]
    [InlineData("""{"Coins":{"AmountAtStart":400}}""", 400)]
    [InlineData("""{"Coins":{"AmountAtStart":400""", 300)]
    public void TakesTheValueElseTheSavedFile(string value, int coins)
    {
        RemoteConfigUtils.SaveFile(Key, Economy(300));
        Fetch(Key, value);
        Assert.Equal(coins, StartCoins);
    }

    [Fact]
    public void AValueThatIsNoDataChangesNothing()
    {
        RemoteConfigUtils.SaveFile(Key, Economy(300));
        Fetch(Key, Economy(400));
        Fetch(Key, "abc");
        // The answer is 400 and not the file's 300: a text that is neither settings nor an address
        // leaves the settings in force as they are.
        Assert.Equal(400, StartCoins);
    }

    [Fact]
    public void ASavedFileThatBreaksIsReplacedByThePackagedOne()
    {
        Fetch(Key, Economy(400));
        RemoteConfigUtils.SaveFile(Key, "{");
        // The empty value makes the game turn to the saved file. That one cannot be read, so it is
        // deleted and the packaged 200 counts, not the 400 from before.
        Fetch(Key, "");
        Assert.Equal(200, StartCoins);
        Assert.False(RemoteConfigUtils.HasFile(Key));
    }

    /// <summary>
    /// The file is judged by the address it came from and by its text. No suffix and "_V0", in
    /// capitals too, go with this build, while "_v2" does not. The last two cases have a fitting
    /// address but a text of no use.
    /// </summary>
    [Theory]
    [InlineData("", 300)]
    [InlineData("https://example.invalid/economy.json?version=7", 300)]
    [InlineData("https://example.invalid/economy_V0.JSON", 300)]
    [InlineData("https://example.invalid/economy_v2.json?version=7", 200)] // this build reads format 0
    [InlineData("https://example.invalid/economy.json", 200, "{}")]
    [InlineData("https://example.invalid/economy.json", 200, "{")]
    public void AStartKeepsTheSavedFileWhileItIsAnyUse(string url, int coins, string? text = null)
    {
        RemoteConfigUtils.SaveFile(Key, text ?? Economy(300));
        RemoteConfigUtils.SetLastLoadedConfigUrl(Key, url);
        _game = _game.Restart();
        _game.Host.Step(3);
        bool isKept = coins == 300;
        // File and address go together: when the file is dropped, its address is forgotten too,
        // and the key counts as new again.
        Assert.Equal((coins, isKept, isKept ? url : ""), (StartCoins, RemoteConfigUtils.HasFile(Key), RemoteConfigUtils.LastLoadedConfigUrl(Key)));
        Assert.Equal(!isKept, RemoteConfigUtils.IsNewConfig(Key));
        // Doubled braces are literal ones, so the report holds the version, then the key, then the
        // address in nested braces. It is sent once for a dropped file and not at all for a kept
        // one.
        Assert.Equal(isKept ? 0 : 1, _game.TakeReports().Count(report => report.Contains($"local_obsolete: {{{ApplicationHelper.Version}: {{{Key}: {url}}}}}")));
    }

    [Fact]
    public void AFileThatSomebodyHoldsIsReadAtTheNextStart()
    {
        RemoteConfigUtils.SaveFile(Key, Economy(300));
        // While this handle is open nobody else can open the file, so the start makes do with the
        // packaged 200. The file must not be dropped for that, as the 300 at the next start shows.
        using (File.Open(Path.Combine(RemoteConfigManager.SettingsDirectory, $"{Key}.json"), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            _game = _game.Restart();
            Assert.Equal(200, StartCoins);
        }
        _game = _game.Restart();
        Assert.Equal(300, StartCoins);
    }

    [Fact]
    public void AfterAStartThatFailedOnlyPackagedSettingsCountUntilOthersCome()
    {
        RemoteConfigUtils.SaveFile(Key, Economy(300));
        Fetch("nv_gameplay_settings", """{"AmountOfMilesPerWord":7}""");
        // The inner exception speaks of the disk and not of the settings, so the saved file's 300
        // and the fetched 7 go on counting.
        _game.Manager.Net.LeaveAside(new InvalidOperationException("A service could not be set up.", new IOException("No space left on device")));
        ComeBack();
        Assert.Equal((300, 7), (StartCoins, _game.Settings.GameplaySettings.AmountOfMilesPerWord));

        // This inner exception may come from the settings themselves, so both outside sources are
        // set aside and the packaged 200 and 1 count.
        _game.Manager.Net.LeaveAside(new InvalidOperationException("A service could not be set up.", new NullReferenceException()));
        // Each round fetches the same 7 again. Neither that nor another start may bring back what
        // was set aside.
        for (int i = 0; i < 3; i++)
        {
            ComeBack();
            Assert.Equal((200, 1), (StartCoins, _game.Settings.GameplaySettings.AmountOfMilesPerWord));
            Assert.Contains(_game.Host.Log.History, static line => line.Text.Contains("those that ship with it count"));
        }

        // A value that differs from the one set aside ends this state, and the saved file, which
        // was never deleted, counts again with it.
        Fetch("nv_gameplay_settings", """{"AmountOfMilesPerWord":8}""");
        Assert.Equal((300, 8), (StartCoins, _game.Settings.GameplaySettings.AmountOfMilesPerWord));
        ComeBack();
        Assert.Equal((300, 8), (StartCoins, _game.Settings.GameplaySettings.AmountOfMilesPerWord));

        // What stopped the game is no good value to keep until a file is there.
        _game.Manager.Net.LeaveAside(new InvalidOperationException());
        ComeBack();
        _cloud.Values["nv_gameplay_settings"] = "http://127.0.0.1:1/missing.json";
        Fetch(Key, Economy(400));
        _game.Host.StepUntil(() => StartCoins == 400);
        // The file behind the address cannot be had. A value that was in force would stay until
        // then, but the 8 was set aside by the failure, so the packaged 1 remains.
        Assert.Equal(1, _game.Settings.GameplaySettings.AmountOfMilesPerWord);
    }

    [Fact]
    public void SettingsFromOutsideCountAgainWhenAFileOfTheGameIsMended()
    {
        using LinkedAssets assets = new();
        const string Name = "GameData/PlayerItemSettings.json";
        File.WriteAllText(assets.Unlink(Name), "{");
        // The constructor's game runs on whole assets, so it is ended and replaced by one that
        // finds the broken file.
        _game.Dispose();
        _game = new ConfiguredGame(new HeadlessHost { Packaged = assets.Files }, _cloud);
        Fetch(Key, Economy(300));
        _game.Manager.Net.LeaveAside(new InvalidOperationException());
        ComeBack();
        Assert.Equal(200, StartCoins);
        // Only a file of the game changes here, no setting, and that is enough for the fetched 300
        // to count again. File.Copy does not overwrite, so Unlink has to leave the path free.
        File.Copy(Path.Combine(LinkedAssets.Original, Name), assets.Unlink(Name));
        ComeBack();
        Assert.Equal(300, StartCoins);
    }

    [Fact]
    public void NewPlacementsForgetWhatWasShownOnce()
    {
        DataServices.Local.SetString("_PlacementsData", "{}");
        // The first value equals the packaged orders and leaves the data alone. The second has
        // other orders, so the data about what was shown is removed.
        Fetch(PlacementsKey, _game.Host.Packaged.ReadText("Settings/nv_placements_settings")!);
        Assert.True(DataServices.Local.Has("_PlacementsData"));
        Fetch(PlacementsKey, """{"Orders":[]}""");
        Assert.False(DataServices.Local.Has("_PlacementsData"));
    }

    /// <summary>Else an offer that comes once in two weeks would come at every start.</summary>
    [Theory]
    [InlineData("""{"Orders":[]}""")]
    [InlineData("""{"Orders":7}""")]
    public void TheSamePlacementsRememberWhatWasShown(string value)
    {
        Fetch(PlacementsKey, value);
        // Written after the first fetch, because placements that are new may clear it. The second
        // fetch brings the same value after a restart and must leave it, even when the value is
        // unusable, as with the 7.
        DataServices.Local.SetString("_PlacementsData", "{}");
        _game = _game.Restart(_cloud);
        _game.Fetch();
        Assert.True(DataServices.Local.Has("_PlacementsData"));
    }

    [Fact]
    public void OnlyASavedFileCanAskForAConnection()
    {
        const string Key = "nv_offline_mode_settings";
        string text = _game.Host.Packaged.ReadText($"Settings/{Key}")!.Replace("\"Enabled\": false", "\"Enabled\": true");
        // The same text is given first as a value, which does not switch the setting on, and then
        // as a saved file, which does.
        Fetch(Key, text);
        Assert.False(_game.Settings.OfflineModeSettings.Enabled);
        RemoteConfigUtils.SaveFile(Key, text);
        Fetch(Key, "");
        Assert.True(_game.Settings.OfflineModeSettings.Enabled);
    }

    /// <summary>
    /// The second text has names in other letter case and nulls. Both are accepted, and a null
    /// leaves the setting as it was.
    /// </summary>
    [Theory]
    [InlineData("""{"Hints":[{"PlayerItemType":"Lamp","HintPrice":50}]}""")]
    [InlineData("""{"hints":[{"hintPrice":50,"PlayerItemType":"Lamp","Enabled":null}],"DeadlockHelp":null}""")]
    public void AValueForHintsMaySayOnlyWhatItChanges(string value)
    {
        // One price in the saved file is raised from 80 to 90. That shows below that the value is
        // laid over the saved file and not over the packaged one.
        RemoteConfigUtils.SaveFile("nv_hints_settings", _game.Host.Packaged.ReadText("Settings/GamePlay/nv_hints_settings")!.Replace("\"HintPrice\": 80", "\"HintPrice\": 90"));
        Fetch("nv_hints_settings", value);
        HintsSettings hints = _game.Settings.HintsSettings;
        // The 90 comes from the saved file and the 50 from the value; 40 and 200 are touched by
        // neither.
        Assert.Equal([(90, true), (50, true), (40, true), (200, true)], HintsSettings.HintTypes.Select(hints.GetHintSettings).Select(static hint => (hint!.HintPrice, hint.Enabled)));
        Assert.Equal((4, 4, true, 3), (hints.Hints.Count, hints.GetHintSettings(PlayerItem.Lamp)!.HintUnlockLevel, hints.DeadlockHelp.Enabled, hints.DeadlockHelp.HintsRestrictions.Count));
        Assert.DoesNotContain(_game.Host.Log.History, static line => line.Text.Contains("problems", StringComparison.Ordinal));
    }

    /// <summary>Such values are not checked before they are used.</summary>
    [Fact]
    public void AValueWithHolesDoesNoHarm()
    {
        Fetch("nv_simple_events_settings", """{"Enabled":true,"EventsStartCalendar":{"Monday":[]}}""");
        // The value names only Monday, yet Sunday can be looked up and gives an empty list.
        Assert.Empty(_game.Settings.SimpleEventsSettings.EventsStartCalendar[DayOfWeekNameType.Sunday]);
        Fetch("nv_analytics_settings", """{"FacebookEventsMapping":[{"FacebookEvent":"x"},{"AppEvent":"a","FacebookEvent":"b"},{"AppEvent":"a","FacebookEvent":"c"}]}""");
        // The entry without an AppEvent is left out, and of the two for "a" the last one wins.
        Assert.Equal("c", Assert.Single(_game.Settings.AnalyticsSettings.FacebookEventMappingDictionary).Value);
        Assert.Contains(_game.Host.Log.History, static line => line.Text.Contains("EventsStartCalendar, line 1", StringComparison.Ordinal));
    }

    [Fact]
    public void HintsOfAKindThatIsOffBecomeCoins()
    {
        string hints = _game.Host.Packaged.ReadText("Settings/GamePlay/nv_hints_settings")!;
        // The search text includes the line break and the six spaces of the packaged file. With
        // another layout nothing would be replaced and the lamp would stay on.
        Fetch("nv_hints_settings", hints.Replace("\"Lamp\",\n      \"Enabled\": true", "\"Lamp\",\n      \"Enabled\": false"));
        StoreContainer gift = _game.Settings.WelcomeGiftSettings.Rewards[1];
        // A lamp is worth its hint price of 60 coins, so 180 coins stand for three lamps, and the
        // 60 in the wheel's slot for one.
        Assert.Equal((PlayerItem.Coins, 180), (gift.Type, gift.Amount));
        WheelOfFortuneSlotInfo slot = _game.Settings.WheelOfFortuneSettings.Slots[5];
        Assert.Equal((PlayerItem.Coins, 60), (slot.Reward.Rewards[0].Type, slot.Reward.Rewards[0].Amount));
        Assert.Equal(("wheel_lamp_converted_to_60_coins", "coin"), (slot.Analytics.Id, slot.Reward.RewardView.Icon.Source));
        Assert.Equal(10, slot.RewardAmountBoostComponents!.GetComponent<IncreasingRewardAmountBoosterComponent>()!.IncreaseOn);
        // The finger is still switched on, so its slot keeps its reward.
        Assert.Equal(PlayerItem.Finger, _game.Settings.WheelOfFortuneSettings.Slots[3].Reward.Rewards[0].Type);

        Fetch("nv_hints_settings", hints);
        // Switching the lamp on again brings the gift back, so the exchange must not overwrite the
        // configured reward for good.
        Assert.Equal(PlayerItem.Lamp, _game.Settings.WelcomeGiftSettings.Rewards[1].Type);
    }

    /// <summary>
    /// The cloud keeps its values over the restart, so the new game fetches the same ones unless a
    /// test has changed them.
    /// </summary>
    private void ComeBack()
    {
        _game = _game.Restart(_cloud);
        _game.Fetch();
    }

    private static string Economy(int coins) => $$$"""{"Coins":{"AmountAtStart":{{{coins}}}}}""";

    private void Fetch(string key, string value)
    {
        _cloud.Values[key] = value;
        _game.Fetch();
    }
}
