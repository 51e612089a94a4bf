using System.Diagnostics.CodeAnalysis;
using System.Net;
using Kiln;
using Newtonsoft.Json.Linq;
using Quenmark.BiAnalytics;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Records;

namespace Quenmark.Tests.BiAnalytics;

/// <summary>A started client, and the collector that it speaks to.</summary>
internal sealed class BiClient : IDisposable
{
    private readonly List<JObject> _taken = [];
    private readonly List<string> _log = [];
    private Action<BiConfig>? _configure;
    private volatile bool _isSending;

    public BiClient(HeadlessHost? host = null, Action<BiConfig>? configure = null)
    {
        (Host, _configure) = (host ?? new HeadlessHost(), configure);
        Start();
    }

    public HeadlessHost Host { get; private set; }

    public BiAnalyticsImp Client { get; private set; }

    /// <summary>What the collector says to the next batches.</summary>
    public Func<HttpStatusCode> Answer { get; set; } = () => HttpStatusCode.Created;

    /// <summary>What follows that.</summary>
    public Func<HttpContent?> Body { get; set; } = () => null;

    /// <summary>What the next question for the player's country brings.</summary>
    public string? Country { get; set; }

    /// <summary>The latest requests, as they came.</summary>
    public List<string> Requests { get; } = [];

    /// <summary>What was logged since the last reading.</summary>
    public string[] TakeLog()
    {
        lock (_log)
        {
            string[] lines = [.. _log];
            _log.Clear();
            return lines;
        }
    }

    /// <summary>What has arrived since the last reading; waits until it is so much.</summary>
    public JObject[] TakeRecords(int atLeast = 0)
    {
        WaitFor(() => atLeast == 0 || (_taken.Count >= atLeast && !_isSending)); // the client must hear of it too
        lock (_taken)
        {
            JObject[] records = [.. _taken];
            _taken.Clear();
            return records;
        }
    }

    /// <summary>The same as the name and the values of each event.</summary>
    public string[] Take(int atLeast) => [.. TakeRecords(atLeast).Select(Describe)];

    /// <summary>Steps until it is so. The game's time stands still while the collector answers, however busy the machine is.</summary>
    public void WaitFor(Func<bool> isSo)
    {
        int patience = 10_000;
        for (double end = Host.Clock.Time + 300; !isSo(); patience -= _isSending ? 1 : 0)
        {
            Assert.True(Host.Clock.Time < end && patience > 0, "Still not so.");
            if (_isSending || Country is not null)
            {
                Thread.CurrentThread.Join(1);
            }
            Host.StepOnce(_isSending ? 0 : HeadlessHost.FrameTime);
        }
    }

    /// <param name="isKilled">The program has no time for a farewell.</param>
    /// <param name="configure">Another configuration from now on.</param>
    public void Restart(TimeSpan away = default, bool isKilled = false, Action<BiConfig>? configure = null)
    {
        Host = Host.Restart(away, isKilled);
        _isSending = false;
        _configure = configure ?? _configure;
        Start();
    }

    public void Dispose() => Host.Dispose();

    private static string Describe(JObject record)
    {
        JToken told = record["event_data"]!;
        return $"{told["event_name"]} {string.Join(' ', told["event_data"]?.Values<JProperty>().Select(static one => $"{one!.Value}") ?? [])}".Trim();
    }

    [MemberNotNull(nameof(Client))]
    private void Start()
    {
        BiConfig config = BiConfig.GetDefault();
        config.RequestUrl = "https://collector.test/events/";
        _configure?.Invoke(config);
        HeadlessHost host = Host;
        Host.Web.Answer = request => Take(request, host);
        Client = new BiAnalyticsImp(new BiSettings { AppId = "game", Config = config });
        Client.SetLogFunc((_, line) => Write(line)).SetExceptionFunc((_, failure) => Write(failure.Message));
        Client.Init([new ReadProperty<int>("coins", () => 5), new ReadProperty<string>("nothing", () => null)], "flyer");
    }

    private void Write(string line)
    {
        // The client says when a request begins, and how it ended.
        if (line.StartsWith("Sending events batch", StringComparison.Ordinal))
        {
            _isSending = true;
        }
        else if (line.StartsWith("Sent events batch", StringComparison.Ordinal) || line.StartsWith("The events were not taken", StringComparison.Ordinal))
        {
            _isSending = false;
        }
        lock (_log)
        {
            _log.Add(line);
        }
    }

    private HttpResponseMessage Take(HttpRequestMessage request, HeadlessHost host)
    {
        if (request.Method == HttpMethod.Get)
        {
            StringContent country = new(Country ?? "");
            Country = null;
            return new HttpResponseMessage { Content = country };
        }
        string body = request.Content!.ReadAsStringAsync().Result;
        HttpStatusCode answer = Answer();
        lock (_taken)
        {
            if (host != Host)
            {
                return new HttpResponseMessage(HttpStatusCode.ServiceUnavailable); // still on its way when the program ended
            }
            Requests.Add($"{request.Method} {request.RequestUri} {request.Content.Headers.ContentType} {body}");
            if (answer == HttpStatusCode.Created)
            {
                _taken.AddRange(JArray.Parse(body).Cast<JObject>());
            }
        }
        return new HttpResponseMessage(answer) { Content = Body() };
    }
}
