using System.Diagnostics.CodeAnalysis;
using System.Net;
using Kiln;
using Newtonsoft.Json.Linq;
using Quenmark.BiAnalytics;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.Logging;
using Quenmark.BiAnalytics.Records;

namespace Quenmark.Tests.BiAnalytics;

/// <summary>A started client, and the collector that it speaks to.</summary>
internal sealed class BiClient : IDisposable
{
    private readonly List<JObject> _taken = [];
    private readonly List<string> _log = [];
    private Action<BiConfig>? _configure;

    public BiClient(HeadlessHost? host = null, Action<BiConfig>? configure = null)
    {
        (Host, _configure) = (host ?? new HeadlessHost(), configure);
        Start();
    }

    public HeadlessHost Host { get; private set; }

    public BiAnalyticsImp Client { get; private set; }

    /// <summary>What the collector says to the next batches.</summary>
    public Func<HttpStatusCode> Answer { get; set; } = () => HttpStatusCode.Created;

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
        WaitFor(() => _taken.Count >= atLeast);
        lock (_taken)
        {
            JObject[] records = [.. _taken];
            _taken.Clear();
            return records;
        }
    }

    /// <summary>The same as the name and the values of each event.</summary>
    public string[] Take(int atLeast) => [.. TakeRecords(atLeast).Select(Describe)];

    /// <summary>Steps slowly enough for the collector, which answers from another thread.</summary>
    public void WaitFor(Func<bool> isSo) => Host.StepUntil(() => isSo() || Thread.CurrentThread.Join(1), atMostSeconds: 300);

    /// <param name="isKilled">The program has no time for a farewell.</param>
    /// <param name="configure">Another configuration from now on.</param>
    public void Restart(TimeSpan away = default, bool isKilled = false, Action<BiConfig>? configure = null)
    {
        Host = Host.Restart(away, isKilled);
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
        // A host that is gone may still have had a request on its way.
        Host.Web.Answer = request => host == Host ? Take(request) : new HttpResponseMessage(HttpStatusCode.ServiceUnavailable);
        Client = new BiAnalyticsImp(new BiSettings { AppId = "game", Config = config });
        Client.SetLogFunc((_, line) => Write(line)).SetExceptionFunc((_, failure) => Write(failure.Message));
        Client.Init([new ReadProperty<int>("coins", () => 5), new ReadProperty<string>("nothing", () => null)], "flyer");
    }

    private void Write(string line)
    {
        lock (_log)
        {
            _log.Add(line);
        }
    }

    private HttpResponseMessage Take(HttpRequestMessage request)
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
            Requests.Add($"{request.Method} {request.RequestUri} {request.Content.Headers.ContentType} {body}");
            if (answer == HttpStatusCode.Created)
            {
                _taken.AddRange(JArray.Parse(body).Cast<JObject>());
            }
        }
        return new HttpResponseMessage(answer);
    }
}
