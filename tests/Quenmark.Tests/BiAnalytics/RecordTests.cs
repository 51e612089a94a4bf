/*
 * Checks what a record carries, what the log leaves out and how the player's country is found.
 * Each test drives a BiClient and reads either the parsed records or the raw requests, the latter
 * where the exact text counts. The events of the start, first_launch and new_session, come before
 * anything a test sends.
 */
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quenmark.BiAnalytics.Configuration;

namespace Quenmark.Tests.BiAnalytics;

public sealed class RecordTests
{
    [Fact]
    public void ARecordHoldsWhatTheClientTheGameAndTheEventTell()
    {
        HeadlessHost host = new();
        // The unusual offset shows that half hours and the sign survive: it becomes "-03:30".
        host.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("west", new TimeSpan(-3, -30, 0), "west", "west");
        host.Device.OperatingSystem = "Android OS 13 / API-33";
        using BiClient client = new(host);
        // The empty group must not overwrite "blue".
        client.Client.SetAppmetricaId("metrica").SetAbTestGroup("blue").SetAbTestGroup("");
        client.Client.SendEvent("shop_opened", new()
        {
            ["text"] = "a\"\\\n\u007fж/",
            ["numbers"] = new object?[] { 0.1, 1.0, 2.5f, 3L, null, true },
            ["map"] = new Dictionary<string, object?>(),
        });
        // The first two records belong to the start, so the event sent here is the third.
        JObject record = client.TakeRecords(3)[2];
        Assert.Equal(["main_data", "state", "event_data"], record.Properties().Select(static part => part.Name));
        // The property "nothing" yields null and is left out of the state.
        Assert.Equal("""{"coins":5}""", record["state"]!.ToString(Formatting.None));
        // Compared as raw text, since parsing would hide how it is written: 1.0 becomes 1, letters
        // beyond ASCII and the control character are escaped, the slash is not.
        Assert.EndsWith(
            """
            "event_data":{"event_name":"shop_opened","event_data":{"text":"a\"\\\n\u007f\u0436/","numbers":[0.1,1,2.5,3,null,true],"map":{}}}}]
            """.Trim(),
            client.Requests[^1]);
        var facts = (JObject)record["main_data"]!;
        Assert.Equal(
            "event_id build_version build_number device_time platform time_zone app_id install_build_version ab_test_group install_build_number "
            + "active_day first_launch appmetrica_id appsflyer_id is_test playtime session_number country device_info",
            string.Join(' ', facts.Properties().Select(static fact => fact.Name)));
        // Active day and session count from 1, the country is Unknown until someone answers, and
        // only the 13 is cut out of the system's name.
        Assert.Equal("android -03:30 game 1.0.0 blue 0 1 metrica flyer False 1 Unknown 13", string.Join(' ', new[]
        {
            "platform", "time_zone", "app_id", "install_build_version", "ab_test_group", "install_build_number", "active_day", "appmetrica_id",
            "appsflyer_id", "is_test", "session_number", "country", "device_info.os_version",
        }.Select(path => facts.SelectToken(path)!.ToString())));
        Assert.InRange((long)facts["device_time"]! - (long)facts["first_launch"]!, 0, 10_000);
    }

    [Fact]
    public void TheLogNeverTellsWhoseEventsTheseAre()
    {
        using BiClient client = new();
        client.Client.SetAppmetricaId("metrica").SetConfig(JsonConvert.SerializeObject(BiConfig.GetDefault()));
        // The order id lies three layers deep, each a JSON text inside the other, and the client
        // has to unpack them all to send order_id.
        string receipt = JsonConvert.SerializeObject(
            new { Payload = JsonConvert.SerializeObject(new { json = JsonConvert.SerializeObject(new { orderId = "order" }) }) });
        client.Client.Events!.SendIapPurchaseCompleted("coins", receipt, "EUR", 1.99, 2.5, 0, "shop");
        // Comes after the purchase, because the new list names only shop_opened and would keep the
        // purchase out. It also gives back the collector's address, which the default
        // configuration had replaced.
        client.Client.SetConfig("""{"RequestUrl":"https://collector.test/","EventList":["shop_opened"]}""");
        client.Client.SendEvent("shop_opened", null);
        client.WaitFor(() => client.Requests.Count > 0);
        Assert.Contains("\"order_id\":\"order\",\"currency\":\"EUR\"", client.Requests[0]);
        string log = string.Join('\n', client.TakeLog());
        Assert.Contains("iap_purchase_completed", log);
        // The quotation mark in each pattern matters: the value metrica is followed by one, while
        // the field name appmetrica_id is not and may be logged.
        Assert.DoesNotMatch("metrica\"|flyer\"|:\"order\"", log);
    }

    [Fact]
    public void TheCountryIsAskedForUntilItIsKnown()
    {
        using BiClient client = new(configure: static config => config.LocationRequestUrl = "https://where.test/");
        // Neither a broken answer nor "Unknown" settles the question. Each answer is served once
        // and then cleared, so a null Country proves that the client has asked again.
        foreach (string answer in new[] { "broken", """{"country":"Unknown"}""", """{"country":"NO"}""" })
        {
            client.Country = answer;
            SendUntil(() => client.Country is null);
        }
        SendUntil(() => client.Requests.Any(static request => request.Contains("\"country\":\"NO\"")));
        // No answer is prepared this time, so the country in the new session can only come from
        // what was saved.
        client.Restart();
        client.WaitFor(() => client.TakeRecords().Any(static record =>
            (string?)record.SelectToken("event_data.event_name") == "new_session" && (string?)record.SelectToken("main_data.country") == "NO"));

        // The condition has a side effect: it sends an event before every step, so that there is
        // always something to go out.
        void SendUntil(Func<bool> isSo) => client.WaitFor(() =>
        {
            client.Client.SendEvent("shop_opened", null);
            return isSo();
        });
    }
}
