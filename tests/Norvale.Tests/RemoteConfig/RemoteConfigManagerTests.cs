/*
 * Drives the remote configuration manager from the fetch to the settings in use. ScriptedCloud
 * gives the values, and FileServer the files whose addresses may stand in them. Sync runs a whole
 * round and collects the flags of OnSyncFinish in _syncs, while Restart starts the game again with
 * the same cloud. The number of coins at the start shows which source won: 200 is the packaged
 * one, and the tests put other numbers into values and files.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services;
using Platform.RemoteConfig;

namespace Norvale.Tests;

public sealed class RemoteConfigManagerTests : IDisposable
{
    private const string EconomyKey = "nv_economy_settings";

    private readonly ScriptedCloud _cloud = new();
    private readonly FileServer _server = new();
    /// <summary>
    /// Holds the flags of the latest Sync, which empties the list first. In these tests the second
    /// flag tells whether the cloud's fetch succeeded.
    /// </summary>
    private readonly List<bool> _syncs = [];
    /// <summary>
    /// Changes with each restart. The new game has a new manager, to which the handler has to be
    /// added again.
    /// </summary>
    private ConfiguredGame _game;

    public RemoteConfigManagerTests()
    {
        _game = new ConfiguredGame(service: _cloud);
        _game.Manager.OnSyncFinish += _syncs.Add;
    }

    private int StartCoins => _game.Settings.EconomySettings.Coins.AmountAtStart;

    public void Dispose()
    {
        _game.Dispose();
        _server.Dispose();
    }

    [Fact]
    public void EveryFailedAttemptIsReportedAndTheGamePlaysOn()
    {
        // One trouble for each of the three attempts: an exception, a failure and a fetch that is
        // still pending. The queue is then empty, so a fourth attempt would succeed and turn the
        // last flag to true.
        _cloud.Troubles.Enqueue(static () => throw new InvalidOperationException(new string('x', 200)));
        _cloud.Troubles.Enqueue(() => (_cloud.LastFetchStatus, _cloud.LastFetchFailureReason) = (FetchStatus.Failure, FetchFailureReason.Throttled));
        _cloud.Troubles.Enqueue(() => (_cloud.LastFetchStatus, _cloud.LastFetchFailureReason) = (FetchStatus.Pending, FetchFailureReason.Error));
        Sync();
        string[] reports = _game.TakeReports();
        Assert.Equal([true, false], _syncs);
        Assert.Equal(3, reports.Count(static report => report.Contains("configs_ready")));
        // The message has 200 letters and the report keeps 100. The closing brace right after them
        // shows the cut.
        Assert.Contains(reports, static report => report.Contains($"fb_fetch_exception: {new string('x', 100)}}}") && report.Contains("loading_attempt: 1"));
        Assert.Contains(reports, static report => report.Contains("fetch_status: failure, failure_reason: throttled") && report.Contains("loading_attempt: 2"));
        Assert.Contains(reports, static report => report.Contains("fetch_status: pending") && report.Contains("loading_attempt: 3"));
        Assert.Equal(200, StartCoins);
    }

    [Fact]
    public void WhatCannotBeActivatedCountsAsNotFetched()
    {
        // Unlike the troubles, this is not used up, so all three attempts fail at activation
        // although each fetch succeeds.
        _cloud.ActivationFailure = new TimeoutException("too late");
        _cloud.Values[EconomyKey] = Economy(500);
        Sync();
        Assert.Equal([true, false], _syncs);
        Assert.Equal(3, _game.TakeReports().Count(static report => report.Contains("fb_fetch_exception: too late")));
        Assert.Equal(200, StartCoins);
    }

    [Fact]
    public void FetchedValuesCountNowAndInTheNextStart()
    {
        _cloud.Values[EconomyKey] = Economy(500);
        _cloud.Values["nv_keywords"] = "ab:c"; // an address of a kind that nobody downloads
        _cloud.Values["nv_cheat_panel_enabled"] = "perhaps";
        Sync();
        Assert.Equal([true, true], _syncs);
        Assert.Equal((500, "ab:c", false), (StartCoins, _game.Settings.SystemSettings.Keywords, _game.Settings.SystemSettings.IsCheatPanelEnabled));

        // This restart is given no cloud, so what follows has to come from what the game kept. The
        // keywords are there at once, the coins only after Initialize.
        _game = _game.Restart();
        Assert.Equal((200, "ab:c"), (StartCoins, _game.Settings.SystemSettings.Keywords));
        _game.Host.StepUntil(_game.Manager.Initialize());
        Assert.Equal(500, StartCoins);
    }

    [Fact]
    public void OnlyNewerFilesOfTheRightFormatAreDownloaded()
    {
        _server.Files["economy.json"] = Economy(300);
        _server.Files["economy_v2.json"] = Economy(400);
        // The steps in turn: version 5 is downloaded; version 5 again is not, though its text has
        // changed; "_v2" is a format that is not asked for; version 6 is downloaded, and so is an
        // address without a version.
        Assert.Equal(300, CoinsAfter("economy.json?version=5"));
        Assert.Equal(5, RemoteConfigUtils.GetVersionUrl(EconomyKey));
        Assert.True(RemoteConfigUtils.IsNewConfig(EconomyKey));

        _server.Files["economy.json"] = Economy(600);
        Assert.Equal(300, CoinsAfter("economy.json?version=5"));
        Assert.Equal(300, CoinsAfter("economy_v2.json?version=6"));
        Assert.Equal(600, CoinsAfter("economy.json?version=6"));
        _server.Files["economy.json"] = Economy(700);
        Assert.Equal(700, CoinsAfter("economy.json"));
        RemoteConfigUtils.DeleteFile(EconomyKey);
        // With the saved file gone the address is downloaded again, although version 6 was taken
        // before.
        Assert.Equal(700, CoinsAfter("economy.json?version=6"));
        Assert.Equal(["economy.json?version=5", "economy.json?version=6", "economy.json", "economy.json?version=6"], _server.Requests);

        int CoinsAfter(string file)
        {
            _cloud.Values[EconomyKey] = _server.AddressOf(file);
            Sync();
            // After the restart the coins come from the saved file and not from what the sync left
            // in memory.
            Restart();
            return StartCoins;
        }
    }

    [Theory]
    [InlineData("""{"Coins":{"AmountAtStart":9""", true)]
    [InlineData("""{"Coins":{"AmountAtStart":"many"}}""", true)]
    [InlineData("""{"Coins":{}}""", true)]
    [InlineData("""{"Coins":{"AmountAtStart":9},"Coins":{"AmountAtStart":8}}""", true)]
    [InlineData("""{"Coins":{"AmountAtStart":9}} and more""", true)]
    [InlineData("<html>Welcome to our airport's wireless network</html>", true)]
    [InlineData("", true)]
    [InlineData("20 MB", true)]
    [InlineData("nothing there", false)]
    public void ABadFileLeavesTheLastGoodOneInForce(string text, bool isReported)
    {
        RemoteConfigUtils.SaveFile(EconomyKey, Economy(300));
        // This case puts no file on the server, which then answers 404. That is not reported as a
        // refused file.
        if (text != "nothing there")
        {
            // The text is valid JSON followed by 20 << 20, or 20,971,520, spaces, so only its size
            // can be the reason to refuse it.
            _server.Files["bad.json"] = text == "20 MB" ? Economy(9) + new string(' ', 20 << 20) : text;
        }
        // A good file in the same round: its price of 61 instead of 60 shows that the bad one does
        // not hold up the others.
        _server.Files["hints.json"] = _game.Host.Packaged.ReadText("Settings/GamePlay/nv_hints_settings")!.Replace("\"HintPrice\": 60", "\"HintPrice\": 61");
        _cloud.Values[EconomyKey] = _server.AddressOf("bad.json?version=1");
        _cloud.Values["nv_hints_settings"] = _server.AddressOf("hints.json?version=1");
        Sync();
        Assert.Equal([true, true], _syncs);
        Assert.Equal((300, 61), (StartCoins, _game.Settings.HintsSettings.GetHintSettings(Norvale.Data.PlayerItem.Lamp)!.HintPrice));
        // The refused file leaves no trace: the saved text is the old one, and version 1 is not
        // noted as loaded.
        Assert.Equal((Economy(300), 0), (RemoteConfigUtils.GetFile(EconomyKey), RemoteConfigUtils.GetVersionUrl(EconomyKey)));
        Assert.Equal(isReported ? 1 : 0, _game.TakeReports().Count(static report => report.Contains("not_accepted_by_url")));
    }

    [Theory]
    [InlineData("missing.json")]
    [InlineData("page.json")]
    [InlineData("economy_v2.json")]
    public void AValueStaysUntilTheFileThatTakesItsPlaceIsThere(string file)
    {
        _cloud.Values[EconomyKey] = Economy(500);
        Sync();
        _server.Files["page.json"] = "<html>";
        _cloud.Values[EconomyKey] = _server.AddressOf($"{file}?version=1");
        // The second round comes after a restart. The cloud holds only the address by then, so the
        // 500 must have been kept by the game.
        for (int start = 0; start < 2; start++)
        {
            Sync();
            Assert.Equal(500, StartCoins);
            Restart();
        }
        _server.Files["economy.json"] = Economy(300);
        _cloud.Values[EconomyKey] = _server.AddressOf("economy.json?version=1");
        Sync();
        Assert.Equal(300, StartCoins);
        Restart();
        Assert.Equal(300, StartCoins);
        // Once the file has taken over, a further round with the same address must not bring the
        // 500 back.
        Sync();
        Assert.Equal(300, StartCoins);
    }

    [Fact]
    public void AServerThatNeverAnswersHoldsNothingUp()
    {
        RemoteConfigUtils.SaveFile(EconomyKey, Economy(300));
        _server.Files["silent.json"] = null;
        _cloud.Values[EconomyKey] = _server.AddressOf("silent.json");
        // Makes the sync give up on the silent file soon. Its second flag is still true, because
        // the cloud itself did answer.
        _game.Manager.DownloadTimeout = TimeSpan.FromSeconds(0.2);
        Sync();
        Assert.Equal([true, true], _syncs);
        Assert.Equal(300, StartCoins);
    }

    /// <summary>A newer server may say more than this build knows.</summary>
    [Fact]
    public void UnknownFieldsAreNoError()
    {
        _server.Files["new.json"] = """{"Coins":{"AmountAtStart":350,"Colour":"red"},"Gems":{}}""";
        _cloud.Values[EconomyKey] = _server.AddressOf("new.json");
        Sync();
        Assert.Equal(350, StartCoins);
    }

    [Fact]
    public void DevelopersCanStopTheFiles()
    {
        DataServices.Local.SetBool(Norvale.Data.LocalPrefsKeys.DebugStopConfigsLoad, true);
        _cloud.Values[EconomyKey] = _server.AddressOf("economy.json");
        Sync();
        Assert.Equal([true, true], _syncs);
        // The server has no such file, but a download that was tried would still be listed here.
        Assert.Empty(_server.Requests);
        Assert.DoesNotContain(_game.TakeReports(), static report => report.Contains("configs_ready"));
    }

    /// <summary>
    /// With three dollar signs only three braces mark a placeholder, so the braces of the JSON stay
    /// text: 300 gives {"Coins":{"AmountAtStart":300}}.
    /// </summary>
    private static string Economy(int coins) => $$$"""{"Coins":{"AmountAtStart":{{{coins}}}}}""";

    private void Sync()
    {
        _syncs.Clear();
        _game.Host.StepUntil(_game.Manager.Initialize());
        TaskCompletionSource finished = new();
        // Added after Initialize, so that an event raised during it cannot end the wait below.
        // Handlers of earlier rounds stay on the manager and the event may come more than once,
        // which TrySetResult accepts where SetResult would throw.
        _game.Manager.OnSyncFinish += _ => finished.TrySetResult();
        _game.Manager.Fetch().Forget();
        _game.Manager.Fetch().Forget(); // is ignored while the first one runs
        _game.Host.StepUntil(finished.Task);
        _game.Host.Step(2);
    }

    private void Restart()
    {
        _game = _game.Restart(_cloud);
        _game.Manager.OnSyncFinish += _syncs.Add;
    }
}
