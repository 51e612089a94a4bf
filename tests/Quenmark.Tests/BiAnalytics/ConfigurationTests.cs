/*
 * Checks what the client keeps between starts, how it replaces its configuration, how it encrypts
 * a key and what it tells on test devices. A restart of the host stands for the next start of the
 * game: it carries the saved preferences over, while settings and containers are made anew and
 * must find their values there. The last test goes through BiClient, whose collector can be told
 * to refuse.
 */
using System.Net;
using System.Security.Cryptography;
using Kiln;
using Quenmark.BiAnalytics;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;

namespace Quenmark.Tests.BiAnalytics;

public sealed class ConfigurationTests
{
    /// <summary>
    /// A new text replaces the whole configuration: without an EventList the count is 0, not the
    /// default 13. Names match in any case and unknown ones are ignored. Nonsense empties the list
    /// for this run only; the next start has the defaults again.
    /// </summary>
    [Theory]
    [InlineData("", 600, 13, false)]
    [InlineData("""{"SessionTimeout":300}""", 300, 0, true)]
    [InlineData("""{"sessiontimeout":300,"EventList":["a"],"unknown":1}""", 300, 1, true)]
    [InlineData("nonsense", 600, 0, false)]
    public void ANewConfigurationHoldsAlsoAfterTheNextStart(string text, int timeout, int events, bool isKept)
    {
        HeadlessHost host = new();
        BiSettings settings = Make();
        new BiAnalyticsImp(settings).SetConfig(text);
        Assert.Equal((timeout, events), (settings.Config.SessionTimeout, settings.Config.EventList!.Count));
        using HeadlessHost next = host.Restart();
        settings = Make();
        // Constructing the client is enough to put the kept configuration into the settings.
        _ = new BiAnalyticsImp(settings);
        Assert.Equal(isKept ? (timeout, events) : (600, 13), (settings.Config.SessionTimeout, settings.Config.EventList!.Count));

        static BiSettings Make() => new() { Config = BiConfig.GetDefault() };
    }

    [Fact]
    public void AnOldAddressIsReplaced()
    {
        using HeadlessHost host = new();
        BiSettings settings = new() { ObsoleteNonBatchRequestUrl = "https://old.test/event", DefaultBatchRequestUrl = "https://new.test/events/" };
        // The incoming address equals the obsolete one, so the default batch address takes its
        // place.
        new BiAnalyticsImp(settings).SetConfig("""{"RequestUrl":"https://old.test/event"}""");
        Assert.Equal("https://new.test/events/", settings.Config.RequestUrl);
    }

    [Fact]
    public void SavedValuesAreTextsThatAnyCultureReads()
    {
        HeadlessHost host = new();
        InternalDataContainer data = new();
        data.SetDouble("double", 1.23456789);
        data.SetBool("bool", true);
        data.SetLong("long", long.MaxValue);
        data.SetString("text", "yes");
        data.Save();
        // In memory the number keeps all its digits; only the saved text is cut to six, 1.23457,
        // which is what the next start reads.
        Assert.Equal(1.23456789, data.GetDouble("double", 0));
        using HeadlessHost next = host.Restart();
        Assert.Contains("\"double\":\"1.23457\"", next.Preferences.GetText("bi_analytics_user_data"));
        data = new InternalDataContainer();
        Assert.Equal((1.23457, true, long.MaxValue), (data.GetDouble("double", 0), data.GetBool("bool", false), data.GetLong("long", 0)));
        // A text that is no number gives the caller's default, 7, but one that is no truth value
        // gives false even where the default is true.
        Assert.Equal((false, 0, 7), (data.GetBool("text", true), data.GetInt("text", 7), data.GetInt("missing", 7)));
    }

    [Fact]
    public void OnlyTheOwnerOfTheKeyCanRead()
    {
        using RSA owner = RSA.Create(2048);
        // The engine gets only the public half of the key, so it can encrypt but not decrypt. The
        // padding has to be the same on both sides.
        byte[] secret = RsaHelper.CreateEncryptEngine(owner.ExportSubjectPublicKeyInfoPem()).CreateKeyExchange("text"u8.ToArray());
        Assert.Equal("text"u8, owner.Decrypt(secret, RSAEncryptionPadding.Pkcs1));
    }

    [Fact]
    public void OnTestDevicesTheClientTellsWhatHasNotArrived()
    {
        using BiClient client = new();
        Func<string> info = client.Client.ActivateEventValidationFunc(true);
        // Takes the two events of the start out of the way, so that only the next one is listed as
        // waiting.
        client.Take(2);
        client.Answer = static () => HttpStatusCode.ServiceUnavailable;
        client.Client.SendEvent("shop_opened", null);
        client.Host.Step(2);
        Assert.Matches("^Events validation info:\n\n1. Waits for sending: [0-9a-f-]{36}\n$", info());
        client.Answer = static () => HttpStatusCode.Created;
        string[] id = [(string)client.TakeRecords(1)[0]["main_data"]!["event_id"]!];
        // The client drops the id only after it has heard the answer, so the test steps on until
        // it is gone.
        client.WaitFor(() => !info().Contains(id[0], StringComparison.Ordinal));
        Assert.Equal("Events validation info: Currently, all events accepted into BI have been sent to the server.", info());
        client.Client.ActivateEventValidationFunc(false);
        // The function handed out earlier stays usable and reports the new state.
        Assert.Equal("Cannot get events validation info: BI events validator is disabled.", info());
    }
}
