using System.Text.RegularExpressions;
using Kiln;
using Norvale.Data;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Platform.Metrics;

namespace Norvale.Tests;

/// <summary>A game whose reports can be read. Use it wherever player data is changed: that reports too.</summary>
internal sealed class Reports : IDisposable
{
    private readonly RecordingAnalyticsProvider _provider = new();

    public Reports(HeadlessHost? host = null)
    {
        Host = host ?? new HeadlessHost();
        PlayerInventory.Instance.LocalPlayerData.Settings.SetLocalName("en");
        Controller = new AnalyticsController { Providers = [_provider] };
        Host.Scenes.Kept.Add(Controller);
        Host.StepUntil(Controller.Setup());
        Host.StepUntil(new Segment().Setup());
        Clear();
    }

    public HeadlessHost Host { get; }

    public AnalyticsController Controller { get; }

    /// <summary>What the services that measure were told, the oldest first.</summary>
    public static IReadOnlyCollection<string> Calls => ((LocalMetrics)OutsideServices.Current.CloudAnalytics).Calls;

    /// <summary>One parameter of each such event that a whole game has told its services.</summary>
    public static string[] Sent(string eventName, string parameter) =>
    [
        .. Calls
            .Where(call => call.StartsWith($"cloud {eventName} ", StringComparison.Ordinal))
            .Select(call => Regex.Match(call, $@"\[{parameter}, (\w+)\]").Groups[1].Value),
    ];

    /// <summary>What was reported since the last reading, each as one line.</summary>
    public string[] Take()
    {
        string[] lines = [.. _provider.Records.Select(static record => record.ToString())];
        Clear();
        return lines;
    }

    public void Clear() => _provider.Clear();

    /// <summary>The program ends; the player comes back after a while.</summary>
    public Reports Restart(TimeSpan away) => new(Host.Restart(away));

    public void Dispose() => Host.Dispose();
}
