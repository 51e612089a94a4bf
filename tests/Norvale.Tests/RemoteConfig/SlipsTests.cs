/*
 * Checks that a mistake in the fetched configuration leads to one clear line in the log, and that
 * a correct one leads to none. A test puts a value into the scripted cloud, written out in full or
 * made from a packaged file with one detail changed, and has the game fetch it. AssertSaidOnce
 * then waits for the line, runs the updates again and makes sure that it was not repeated. Two
 * tests use a local FileServer, because their values are addresses of files that arrive later than
 * the value itself.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Segmentation;

namespace Norvale.Tests;

/// <summary>Whoever changes the running game reads in the log, once, why something does not come.</summary>
public sealed class SlipsTests : IDisposable
{
    private readonly ScriptedCloud _cloud = new();
    private readonly ConfiguredGame _game;

    public SlipsTests() => _game = new ConfiguredGame(service: _cloud);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Some of these values are refused as a whole, others are accepted but contain something that
    /// can never take effect, such as an offer that no set knows. The file hints_v2.json is turned
    /// down for the format in its name, while hints.json passes that check and fails at the
    /// download, since nothing is expected to answer at its port.
    /// </summary>
    [Theory]
    [InlineData("nv_hint_settings", "{}", "Nothing reads 'nv_hint_settings'")]
    [InlineData("nv_hints_settings", "hints.json", "'hints.json' is neither a JSON object nor the address of a file")]
    [InlineData("nv_hints_settings", "http://127.0.0.1:1/hints_v2.json", "'nv_hints_settings' is not fetched: this game reads its format 0")]
    [InlineData("nv_hints_settings", "http://127.0.0.1:1/hints.json", "'nv_hints_settings' did not come from http://127.0.0.1:1/hints.json. ")]
    [InlineData("nv_hints_settings", """{"Hints":[{"PlayerItemType":"Lamp","HintPrise":50}]}""", "Could not find member 'HintPrise'")]
    [InlineData("nv_placements_settings", """{"Orders":[{"PlacementType":"ExitStore","IsSavedPosition":true}]}""", "Could not find member 'IsSavedPosition'")]
    [InlineData("nv_placements_settings", """{"Orders":[{"PlacementType":"MenuOpen"}]}""", "nv_placements_settings: There is no PlacementType 'MenuOpen'")]
    [InlineData("nv_placements_settings", """{"Orders":[{"PlacementType":"ExitStore"},{"PlacementType":"ExitStore"}]}""", "nv_placements_settings: 'ExitStore' stands there twice")]
    [InlineData("nv_placements_settings", """{"Orders":[{"PlacementType":"ExitStore","Offers":[{"Id":"sale"}]}]}""",
        "nv_placements_settings: 'sale' at 'ExitStore' never opens. No set of 'nv_offers_settings' has this OfferId")]
    [InlineData("nv_placements_settings", """{"Orders":[{"PlacementType":"ExitStore","Offers":[{"Id":"harbour_sale","Condition":"[Iap.Buys, 14d] == 0"}]}]}""",
        "nv_placements_settings: 'harbour_sale' at 'ExitStore' never opens. The condition [[Iap.Buys, 14d] == 0] cannot be understood. It names no fact")]
    [InlineData("nv_segmentation_settings", """{"Groups":[{"Segments":[{"Segment":"rich","Condition":"[Gems] > 5"}]}],"AnalyticsPrefix":"a"}""",
        "nv_segmentation_settings: Nobody is 'rich'. The condition [[Gems] > 5] cannot be understood.")]
    [InlineData("nv_segmentation_settings", """{"Groups":[{"Segments":[{"Segment":"rich","Condition":"[Coins] > 5 and [Coins] < 7"}]}],"AnalyticsPrefix":"a"}""", "Write && and ||")]
    [InlineData("nv_welcome_gift_settings", """{"Enabled":"perhaps"}""", "'nv_welcome_gift_settings' is refused")]
    [InlineData("nv_store_screen_settings", """{"BundleItems":[{"Id":"a","ViewType":"Large"}]}""", "The shop needs something to sell, with a ViewType that it can show.")]
    [InlineData("nv_bonus_words_settings", """{"AmountCoinsPerBonusWord":10}""", "'nv_bonus_words_settings' is refused")]
    [InlineData("nv_bi_settings", "{}", "The new value of 'nv_bi_settings' is refused, the last one stays. It has none of its fields.")]
    [InlineData("nv_bi_settings", """{"RequestUrl":""", "'nv_bi_settings' is refused")]
    [InlineData("nv_bi_settings", """{"RequestUrl":"https://example.org"}""", "nv_bi_settings: The EventList is empty.")]
    [InlineData("nv_bi_settings", """{"EventList":["new_session"],"SessionTimeout":600.0}""", "'nv_bi_settings' is refused")] // by the client too
    [InlineData("nv_gameplay_settings", """{"AmountOfMilesPerWord":-5}""", "AmountOfMilesPerWord must lie between 0 and")]
    [InlineData("nv_segmentation_settings", """{"Groups":[{"Segments":[{"Segment":"poor","Condition":"[LevelId] > 5 && Coins < 100"}]}],"AnalyticsPrefix":"a"}""",
        "'Coins' counts as 0. Write facts like [Coins] in [[LevelId] > 5 && Coins < 100]")]
    [InlineData("nv_bi_settings", """{"EventList":["new_session"],"RequestUrl":"example"}""", "nv_bi_settings: The RequestUrl 'example' is no address.")]
    [InlineData("nv_rate_us_settings", """{"LateTime":"72:00:00"}""", "written like 72h or 3d")]
    public void EachValueIsJudgedOnce(string key, string value, string line)
    {
        _cloud.Values[key] = value;
        _game.Fetch();
        AssertSaidOnce(line);
        // Stricter than AssertSaidOnce: in the whole log nothing but this one line may be more
        // than information, so one mistake must not draw a second complaint after it.
        Assert.Single(_game.Host.Log.History, static entry => entry.Kind != LogKind.Info);
    }

    /// <summary>
    /// The settings refer to each other, to pictures and to names in the code. Each row breaks one
    /// such reference in a packaged file, so that the rest of the file stays valid and the line can
    /// come from that change alone.
    /// </summary>
    [Theory]
    [InlineData("nv_simple_events_settings", "GameEvents", "\"Friday\": [{ \"EventId\": \"suitcase_days", "\"Friday\": [{ \"EventId\": \"suitcase_day",
        "nv_simple_events_settings: Friday has no event. There is no 'suitcase_day' in Events.")]
    [InlineData("nv_simple_events_settings", "GameEvents", "\"StartTime\": \"0h\", \"Duration\": \"24h\"", "\"StartTime\": \"24h\", \"Duration\": \"24h\"",
        "nv_simple_events_settings: Friday has no event. The StartTime and Duration of 'suitcase_days' leave it no time on that day.")]
    [InlineData("nv_simple_events_settings", "GameEvents", "\"ProgressElementIcon\": { \"Source\": \"balloon\" }", "\"ProgressElementIcon\": { \"Source\": \"ballon\" }",
        "nv_simple_events_settings: The event 'balloon_days' does not begin without its picture 'ballon'.")]
    [InlineData("nv_offers_settings", "Store", "\"DialogTitle\": { \"Text\": ", "\"DialogTitle\": { \"Icon\": { \"Source\": \"http://127.0.0.1:1/a.png\" }, \"Text\": ",
        "nv_offers_settings: 'travel_kit_once' does not open without its picture 'http://127.0.0.1:1/a.png'.")]
    [InlineData("nv_ads_settings", "Ads", "Placements\": []", "Placements\": [\"LevelComplete\"]",
        "nv_ads_settings: There is no interstitial 'LevelComplete', only FullscreenStartLevel and FullscreenLevelComplete.")]
    [InlineData("nv_store_screen_settings", "Store", "\"Price\": \"1.99 $\"", "\"Price\": \"$1.99\"", "'$1.99' does not begin with a number.")]
    [InlineData("nv_store_screen_settings", "Store", "\"Price\": \"1.99 $\"", "\"Price\": \"1 999,00 ₽\"", "Whoever buys 'coins_250' counts as having paid 1: '1 999,00 ₽' has a blank in its number.")]
    [InlineData("nv_store_screen_settings", "Store", "\"Price\": \"1.99 $\", \"ProductType\": \"Consumable\"", "\"Price\": \"1.99 $\", \"ProductType\": \"Consumabel\"",
        "'coins_250' cannot be bought. There is no ProductType 'Consumabel'.")]
    [InlineData("nv_store_screen_settings", "Store", "LargeOfferItem", "LargeOferItem", "nv_store_screen_settings: 'travel_kit' is not in the shop. There is no ViewType 'LargeOferItem'.")]
    [InlineData("nv_offers_settings", "Store", "\"OfferId\": \"rate_us\"", "\"OfferId\": \"offline\"", "nv_offers_settings: 'offline' stands there twice. The first one counts.")]
    public void WhatIsNamedInVainIsSaid(string key, string folder, string original, string changed, string line)
    {
        string text = _game.Host.Packaged.ReadText($"Settings/{folder}/{key}")!;
        // Replace returns the text unchanged when it finds nothing. Without this check an edited
        // packaged file would leave the test waiting for a line that cannot come.
        Assert.Contains(original, text, StringComparison.Ordinal);
        _cloud.Values[key] = text.Replace(original, changed);
        _game.Fetch();
        // Some lines, such as those about a missing picture, depend on a download, so the log may
        // not hold them yet when Fetch returns.
        AssertSaidOnce(line);
    }

    [Fact]
    public void AnotherFileNeedsAHigherVersion()
    {
        using FileServer server = new();
        // The served file is the packaged one, so its content gives no reason for a complaint;
        // summer.json is not on the server.
        server.Files["spring.json"] = _game.Host.Packaged.ReadText("Settings/nv_gameplay_settings");
        // The first round brings the file, the second repeats the same address and must stay
        // silent. The third names another file under the same version 2, which is what the game
        // complains about.
        foreach (string file in (string[])["spring.json?version=2", "spring.json?version=2", "summer.json?version=2"])
        {
            // Stands at the start of the round, so it judges the rounds before it; the third round
            // confirms that the repeated address drew no line.
            Assert.DoesNotContain(_game.Host.Log.History, static line => line.Kind != LogKind.Info);
            _cloud.Values["nv_gameplay_settings"] = server.AddressOf(file);
            _game.Fetch();
            // The download must be over before the next address is set, or two rounds would
            // overlap.
            _game.Host.StepUntil(() => !_game.Manager.IsSyncStarted);
        }
        AssertSaidOnce("summer.json?version=2 is another file. Serve it under a higher version.");
    }

    /// <summary>The saved value counts at once, and the file that it belongs to comes a moment later.</summary>
    [Fact]
    public void WhatIsStillOnItsWayIsNoSlip()
    {
        using FileServer server = new();
        // The offer gets a new name in both files, so the placements name something that is known
        // only once the offers file has arrived.
        server.Files["offers.json"] = _game.Host.Packaged.ReadText("Settings/Store/nv_offers_settings")!.Replace("harbour_sale", "spring_sale");
        _cloud.Values["nv_offers_settings"] = server.AddressOf("offers.json");
        _cloud.Values["nv_placements_settings"] = _game.Host.Packaged.ReadText("Settings/nv_placements_settings")!.Replace("harbour_sale", "spring_sale");
        // Saved before the restart, so that the new game starts with these values in force: the
        // placements in full, the offers as a mere address.
        DataServices.Local.SetObject(RemoteConfigManager.FirebaseSavedValuesKey, new RemoteConfigValuesInfo { Values = _cloud.Values });
        using ConfiguredGame game = _game.Restart(_cloud);
        game.Fetch();
        // As soon as the set is known, the file has come and been read.
        game.Host.StepUntil(() => game.Settings.OffersSettings.ContainsInSetsMap("spring_sale"));
        // A few more steps give a late complaint the chance to show up before the log is judged.
        game.Host.Step(3);
        Assert.DoesNotContain(game.Host.Log.History, static line => line.Kind != LogKind.Info);
    }

    /// <summary>
    /// Passes when exactly one entry of the log of _game contains the text. A game made by Restart
    /// within a test has to be checked by other means.
    /// </summary>
    private void AssertSaidOnce(string text)
    {
        _game.Host.StepUntil(() => _game.Host.Log.History.Any(IsIt));
        // One repetition could still be mistaken for the first run. Two further updates of
        // settings and segments show that the line is not tied to how often the values are judged.
        for (int i = 0; i < 2; i++)
        {
            _game.Host.StepUntil(_game.Settings.Update());
            Segment.Instance.UpdateSegments();
        }
        Assert.Single(_game.Host.Log.History, IsIt);

        // A part of the text is enough, so rows can leave out the key or the end of a message.
        bool IsIt(LogEntry entry) => entry.Text.Contains(text, StringComparison.Ordinal);
    }
}
