/*
 * Checks what reaches the event file of the BI client when the game runs without a collector.
 * Events enter through the analytics aggregator, the BI helpers or a settings update, and after a
 * few frames Read parses the file, so the tests can compare event data, the player state sent
 * along and the order. Others cover a restart on the same files, a segment event, and the button
 * that lists unsent events.
 */
using System.Text;
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Norvale.Data;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Logger;

namespace Norvale.Tests;

public sealed class BiBridgeTests
{
    [Fact]
    public void TheCollectorHearsOfTheGameWithEveryEvent()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(20));
        IAnalyticsProvider all = AnalyticsController.Instance.AnalyticsAggregator;
        all.TrackEvent("new_session"); // the client has its own
        // The number has to go out as the text "12.5", as the expected record shows.
        all.TrackEvent("shop_opened", "source", 12.5f);
        BiExtensions.TrySendBiCurrencyIncomeEvent(PlayerItem.Lamp, 3, "gift", "welcome");
        game.Host.Step(2);
        JObject[] records = Read(game.Host);
        // The first three records come from the start itself, and new_session appears only once
        // although it was tracked again above. Three lamps are valued at 180 coins, 60 each.
        Assert.Equal(
            [
                """{"event_name":"first_launch"}""",
                """{"event_name":"new_session","event_data":{"state":"default"}}""",
                Income("coins", 200, "core", "coins_on_start", 200),
                """{"event_name":"shop_opened","event_data":{"source":"12.5"}}""",
                Income("hint_open_first_letter", 3, "gift", "welcome", 180),
            ],
            records.Select(static record => record["event_data"]!.ToString(Formatting.None)));
        // The income event only reports: the lamp balance stays 0 after an income of 3. BeAt(20)
        // shows up as level 19.
        Assert.Equal(
            """
            {"coins_balance":200,"hint_open_any_letter_balance":0,"hint_open_first_letter_balance":0,"auto_openers_balance":0,
            "hint_open_several_letters_balance":0,"language":"en","level_number":19}
            """.ReplaceLineEndings(""),
            records[4]["state"]!.ToString(Formatting.None));
        Assert.Equal(32, ((string)records[4]["main_data"]!["appmetrica_id"]!).Length);
    }

    [Fact]
    public void ASecondStartTellsOnlyWhatIsNew()
    {
        HeadlessHost host = new();
        _ = new StartedGame(host, static () => StartedGame.BeAt(20));
        using StartedGame game = new(host.Restart());
        // The first run left three records, first_launch, new_session and the coins on start, and
        // the file outlives the restart. Skipping them leaves what the second run added, without
        // another first launch or start income.
        Assert.Equal(["end_session", "new_session"], Read(game.Host).Select(static record => (string)record["event_data"]!["event_name"]!).Skip(3));
    }

    [Fact]
    public void ASegmentMayComeTogetherWithTheEventListThatNamesIt()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(20));
        // Both files are written before the single update, so the event list and the segment
        // change together. The prefix and the analytics name make segment_winter, the one name on
        // the list, and the 200 coins from the start satisfy the condition of more than 5.
        RemoteConfigUtils.SaveFile("nv_bi_settings", """{"EventList":["segment_winter"]}""");
        RemoteConfigUtils.SaveFile(
            "nv_segmentation_settings",
            """{"Groups":[{"Segments":[{"Condition":"[Coins] > 5","Segment":"winter","AnalyticsName":"winter"}]}],"AnalyticsPrefix":"segment_"}""");
        game.Host.StepUntil(GameSettings.Instance.Update());
        game.Host.Step(5);
        Assert.Equal("segment_winter", (string?)Read(game.Host)[^1]["event_data"]!["event_name"]);
    }

    [Fact]
    public void DevelopersCanAskWhatHasNotArrived()
    {
        using StartedGame game = new(prepare: static () => StartedGame.BeAt(20));
        LoggerManager.Instance.SetActivityLog(true);
        Switch(true);
        BiTestValidatorLogButtonComponent button = game.Host.Stage.Find<BiTestValidatorLogButtonComponent>()!;
        // With no collector to take it, the event stays queued, and the button has something to
        // list.
        AnalyticsController.Instance.BiProvider!.SendCustomEvent("shop_opened", null);
        game.Host.Step(2);
        Assert.Empty(ScreenFaults.Find(game.Host, button));
        game.Host.Tap(button.Find<PushButton>()!);
        game.Host.Step(5);
        Assert.Contains(game.Host.Log.History, static line => line.Text.Contains("1. Waits for sending: ", StringComparison.Ordinal));
        Switch(false);
        Assert.False(button.Active);
        Switch(true);
        // Switching on again has to bring back the same button and not add a second one.
        Assert.Same(button, game.Host.Stage.FindAll<BiTestValidatorLogButtonComponent>().Single());

        static void Switch(bool isOn)
        {
            // Stored first, since the update takes no argument and has to find the new value in
            // the preferences.
            DataServices.Local.SetBool(LocalPrefsKeys.DebugIsBiTestValidatorActive, isOn);
            AnalyticsController.Instance.BiProvider!.UpdateTestValidatorButtonState();
        }
    }

    /// <summary>
    /// Three dollar signs make triple braces the holes, so the single and double braces of the JSON
    /// stay literal. The line break is removed to match the one-line output of Formatting.None.
    /// </summary>
    private static string Income(string currency, int amount, string type, string source, int coins) =>
        $$$"""
        {"event_name":"currency_income","event_data":
        {"currency":"{{{currency}}}","amount":{{{amount}}},"source_type":"{{{type}}}","source_name":"{{{source}}}","value_in_coins":{{{coins}}}}}
        """.ReplaceLineEndings("");

    /// <summary>Without a collector, all events are on disk. Ads load whenever they like, so theirs are left out.</summary>
    private static JObject[] Read(HeadlessHost host) =>
    [
        .. File.ReadAllLines(Path.Combine(host.PersistentFolder, "BI/Events/0"), Encoding.ASCII)
            .Where(static line => !line.Contains("\"event_name\":\"ad_", StringComparison.Ordinal))
            .Select(JObject.Parse),
    ];
}
