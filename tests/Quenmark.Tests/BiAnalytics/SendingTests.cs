/*
 * Checks that events reach the collector once and in order, through refusals, endless answers,
 * missing addresses, full storage and restarts. The tests set the collector's answer on BiClient,
 * send events, step the host and compare what was taken. Reading records also removes them, so
 * each reading shows only what is new. After a restart the client must send what the previous one
 * had stored and not yet delivered.
 */
using System.IO.Pipelines;
using System.Net;
using Kiln;

namespace Quenmark.Tests.BiAnalytics;

public sealed class SendingTests
{
    /// <summary>
    /// Success, 400 and 500 end the matter for a batch, while 401 and 503 keep it for another try.
    /// </summary>
    [Theory]
    [InlineData(201, true)]
    [InlineData(200, true)]
    [InlineData(400, true)]
    [InlineData(500, true)]
    [InlineData(401, false)]
    [InlineData(503, false)]
    public void TheAnswerDecidesWhetherABatchIsSentAgain(int answer, bool isDone)
    {
        using BiClient client = new();
        // Asked before the request is added to the list, so a count of 0 means the first request,
        // and every later one is accepted.
        client.Answer = () => client.Requests.Count == 0 ? (HttpStatusCode)answer : HttpStatusCode.Created;
        client.WaitFor(() => client.Requests.Count == 1);
        client.Host.StepFor(1);
        client.Client.SendEvent("shop_opened", null);
        client.WaitFor(() => client.Requests[^1].Contains("shop_opened"));
        // The first request held first_launch; seeing it in a later one means that the batch was
        // repeated.
        Assert.Equal(!isDone, client.Requests.Skip(1).Any(static request => request.Contains("\"event_name\":\"first_launch\"")));
    }

    [Fact]
    public void WhatWasTakenIsNotSentAgainThoughTheAnswerNeverEnds()
    {
        using BiClient client = new(configure: static config => config.EventsSendingTimeout = 1);
        // Nobody writes to the pipe or closes it, so reading the body would never end. The status
        // alone has to settle the batch, and the timeout of 1 frees the client for the next one.
        client.Body = static () => new StreamContent(new Pipe().Reader.AsStream());
        Assert.Equal(["first_launch", "new_session default"], client.Take(2));
        client.Client.SendEvent("shop_opened", null);
        Assert.Equal(["shop_opened"], client.Take(1));
    }

    [Fact]
    public void AFullBatchGoesAtOnceAndAnotherOneWaitsForMore()
    {
        using BiClient client = new(configure: static config => (config.BatchSize, config.EventsSendingCooldown) = (20_000, 5));
        // The start's two events do not fill a batch, so after 1.5 seconds they are still waiting
        // for company.
        client.Host.StepFor(1.5f);
        Assert.Empty(client.Requests);
        client.Take(2);
        double first = client.Host.Clock.Time;
        client.Client.SendEvent("shop_opened", new() { ["long"] = new string('x', 12_000) }); // larger than a batch may be
        client.Client.SendEvent("shop_opened", null);
        // Exactly one record: the long event travels without the short one behind it.
        Assert.Equal("shop_opened " + new string('x', 12_000), client.Take(1).Single());
        Assert.InRange(client.Host.Clock.Time - first, 4.5, 5.5); // the pause after the last one
        client.Take(1);
        // The small event is no full batch, so it waits longer: 5 for the first pause, 5 for the
        // second and about 2 for the countdown make 12.
        Assert.InRange(client.Host.Clock.Time - first, 11.5, 12.5); // another pause, then the countdown
    }

    [Fact]
    public void WithoutAnAddressNobodyIsAskedAndNothingIsLost()
    {
        using BiClient client = new(configure: static config => config.RequestUrl = "");
        client.Client.SendEvent("shop_opened", null);
        client.Host.StepFor(10);
        Assert.Empty(client.Requests);
        // Killed without a farewell, so only what was already stored can come back. The empty
        // action matters: null would keep the configuration without an address.
        client.Restart(isKilled: true, configure: static _ => { });
        // The fourth record belongs to the new start; the three stored ones must come before it.
        Assert.Equal(["first_launch", "new_session default", "shop_opened"], client.Take(4)[..3]);
    }

    [Fact]
    public void WithoutAnAddressTheEventsStayBelowAMegabyte()
    {
        using BiClient client = new(configure: static config => config.RequestUrl = "");
        // 150 events of 10,000 letters are 1.5 million bytes, more than may stay on disk, so some
        // have to go.
        for (int i = 0; i < 150; i++)
        {
            client.Client.SendEvent("shop_opened", new() { ["number"] = i, ["long"] = new string('x', 10_000) });
            client.Host.Step();
        }
        string folder = Path.Combine(client.Host.PersistentFolder, "BI");
        Assert.InRange(new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(static file => file.Length), 500_000, 1_000_000);
        client.Restart(configure: static _ => { });
        // The newest event must be among those that were kept.
        client.WaitFor(() => Numbers(client).Contains("149"));
    }

    [Fact]
    public void WithoutItsFolderEventsStillArrive()
    {
        HeadlessHost host = new();
        // A file where the folder should be keeps the client from storing anything there. It has
        // to be in place before the client starts.
        WholeFile.Write(Path.Combine(host.PersistentFolder, "BI"), "in the way");
        using BiClient client = new(host);
        client.Client.SendEvent("shop_opened", null);
        Assert.Equal(["first_launch", "new_session default", "shop_opened"], client.Take(3));
    }

    [Fact]
    public void OnlyNamedEventsAreSentSomeUnderAnotherName()
    {
        using BiClient client = new();
        // The list and the map both let events through: "word" is only in the map and goes out as
        // "found", while "both" is in the list and keeps its name despite its entry in the map.
        client.Client.SetConfig("""{"EventList":["level","both"],"EventMap":{"word":"found","both":"other"}}""");
        client.TakeLog();
        foreach (string name in new[] { "level", "word", "click", "both" })
        {
            client.Client.SendEvent(name, null);
        }
        Assert.Equal(["first_launch", "new_session default", "level", "found", "both"], client.Take(5));
        Assert.Contains("Event click was rejected by filters", client.TakeLog());
    }

    /// <summary>Whatever the collector says and however the program ends: each event arrives, once, and in its order.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryEventArrivesOnce(int seed)
    {
        // A fixed seed repeats the same choices, so a failing case can be run again.
        Random dice = new(seed);
        using BiClient client = new(configure: static config =>
            (config.EventsBucketSize, config.EventsCacheSize, config.BatchSize, config.EventsSendingCooldown) = (5000, 30_000, 12_000, 0));
        List<string> arrived = [];
        int sent = 0;
        for (int round = 0; round < 60; round++)
        {
            // The collector accepts in about two rounds of three; in the others the events pile up
            // and must be kept.
            bool isReachable = dice.Next(3) > 0;
            client.Answer = () => isReachable ? HttpStatusCode.Created : HttpStatusCode.ServiceUnavailable;
            for (int i = dice.Next(12); i > 0; i--)
            {
                client.Client.SendEvent("shop_opened", new() { ["number"] = ++sent, ["long"] = new string('x', dice.Next(400)) });
            }
            client.Host.StepFor(dice.Next(4));
            if (dice.Next(8) == 0)
            {
                // Events whose arrival nobody heard of would come again, and rightly so. The next request shows that all was heard.
                bool isHeard = false;
                // The client sends its next batch only when it is done with the last, so this call
                // proves that earlier answers were heard. The refusal leaves the new batch to the
                // client after the restart.
                client.Answer = () =>
                {
                    isHeard = true;
                    return HttpStatusCode.ServiceUnavailable;
                };
                client.Client.SendEvent("shop_opened", new() { ["number"] = ++sent });
                client.Host.Step(); // until then an event is only an intention
                client.WaitFor(() => isHeard);
                // Collected before the restart, so that arrivals are joined in the order in which
                // they came.
                arrived.AddRange(Numbers(client));
                client.Restart(isKilled: dice.Next(2) == 0);
            }
        }
        client.Answer = static () => HttpStatusCode.Created;
        // Each check also gathers what has come since the last one; no record is seen twice by the
        // test itself.
        client.WaitFor(() =>
        {
            arrived.AddRange(Numbers(client));
            return arrived.Count >= sent;
        });
        // Comparing the whole sequence from 1 to the last number finds gaps, repeats and swapped
        // events alike.
        Assert.Equal(Enumerable.Range(1, sent).Select(static number => $"{number}"), arrived);
    }

    /// <summary>
    /// Removes all waiting records from the client, even those without a number, such as
    /// new_session, which are then left out.
    /// </summary>
    private static IEnumerable<string> Numbers(BiClient client) =>
        client.TakeRecords().Select(static record => $"{record.SelectToken("event_data.event_data.number")}").Where(static number => number.Length > 0);
}
