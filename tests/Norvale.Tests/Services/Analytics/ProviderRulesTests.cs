/*
 * Fixes which outside service hears which report, and in what form. A started game is given known
 * settings, then reports go to the aggregator that passes them on to the providers, and Check
 * compares the lines the services were told. The second test uses the cloud provider alone, before
 * any game has been set up.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Platform.Metrics;
using Platform.Store;

namespace Norvale.Tests;

public sealed class ProviderRulesTests
{
    [Fact]
    public void EachServiceHearsWhatItHasAUseFor()
    {
        using StartedGame game = new();
        AnalyticsSettings settings = GameSettings.Instance.AnalyticsSettings;
        // An entry here works as the beginning of an event name, and the case of letters matters:
        // "now_" fits now_plain but not Now_mixed.
        settings.ManualEvents = ["now_"];
        settings.AppsFlyerEvents = ["level_complete"];
        settings.AppsFlyerMultiEvents = ["ad_show_"];
        settings.FacebookEventMappingDictionary["now_plain"] = "Plain";
        IAnalyticsProvider all = AnalyticsController.Instance.AnalyticsAggregator;
        Check(() => all.TrackEvent("now_plain"), "cloud now_plain", "metrics now_plain", "metrics sends now", "social Plain");
        // The attribution service gets the bare name, while the other two get the parameters as
        // well.
        Check(
            () => all.TrackEvent("level_complete", new() { ["number"] = 1, ["text"] = "a", ["part"] = 0.5f }),
            "cloud level_complete {[number, 1], [text, a], [part, 0.5]}",
            "metrics level_complete {[number, 1], [text, a], [part, 0.5]}",
            "attribution level_complete {}");
        // With a bool among the parameters the cloud gets the name alone, without even the number;
        // metrics keeps both.
        Check(
            () => all.TrackEvent("Now_mixed", new() { ["number"] = 1, ["isSo"] = true }),
            "cloud Now_mixed",
            "metrics Now_mixed {[number, 1], [isSo, True]}");
        Check(
            () => all.TrackCurrencyValueEvent("ad_show_banner", 0.25, "USD"),
            "cloud ad_show_banner {[value, 0.25], [currency, USD]}",
            "metrics ad_show_banner",
            "attribution ad_show_banner {}");
        // The cloud is told the value itself, the profile an amount to add.
        Check(() => all.TrackPropertyCounter("count", 5), "count 5", "profile count + 5");
        Check(() => all.TrackProperty("isSo", true), "isSo True", "profile isSo = True");
        Check(() => all.TrackProgressionStart("en", 12), "cloud level_start {[level_name, Level_12]}");
        // The payload is itself JSON text inside the JSON receipt, so it has to be serialized
        // twice. Its json and signature parts end up in the revenue.
        string receipt = JsonConvert.SerializeObject(new { Payload = JsonConvert.SerializeObject(new { json = "order", signature = "sign" }) });
        Check(() => all.TrackIAP(new StorePurchase("coins", 1.99m, "EUR", receipt)), $"revenue {new AppRevenue(1.99m, "EUR", "coins", "order", "sign")}");
        // An empty product and an empty receipt are left out, and the amount and currency are
        // still reported.
        Check(() => all.TrackIAP(new StorePurchase("", 1.99m, "EUR", "")), $"revenue {new AppRevenue(1.99m, "EUR")}");
    }

    [Fact]
    public void TheCloudHearsNothingBeforeItCanBeUsed()
    {
        using HeadlessHost host = new();
        IAnalyticsProvider cloud = new FirebaseAnalyticsProvider(OutsideServices.Current.CloudAnalytics);
        cloud.TrackEvent("early");
        cloud.TrackEvent("early", new Dictionary<string, object?>());
        cloud.TrackProperty("early", 1);
        Assert.Empty(Reports.Calls);
    }

    private static void Check(Action report, params string[] expected)
    {
        // Calls keeps growing through a test. Skipping the lines that were there before leaves
        // those of this action, which must match in number and order.
        string[] before = [.. Reports.Calls];
        report();
        Assert.Equal(expected, Reports.Calls.Skip(before.Length));
    }
}
