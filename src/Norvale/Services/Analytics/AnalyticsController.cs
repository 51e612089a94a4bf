using Kiln;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

/// <summary>
/// Everything that the game reports goes through here: there is an operation for each event, and they make its name and
/// parameters. Ready after <see cref="Setup"/>.
/// </summary>
public sealed partial class AnalyticsController : BaseMonoSystem<AnalyticsController>
{
    private static readonly HostLocal<string?> OpenSource = new();

    private AnalyticsAggregator? _analyticsAggregator;

    /// <summary>In the order in which they hear of everything.</summary>
    public IReadOnlyList<IAnalyticsProvider> Providers { get; init; } = [new RecordingAnalyticsProvider()];

    public IAnalyticsProvider AnalyticsAggregator => Aggregator;

    public IBiProvider? BiProvider => Aggregator.BiProvider;

    /// <summary>How the player came to the level that opens next. Whoever opens the game screen sets it just before.</summary>
    public static string? LevelOpenSource
    {
        get => OpenSource.Value;
        set => OpenSource.Value = value;
    }

    private static string UserLevel => AnalyticsDataProvider.user_level.ToString();

    private AnalyticsAggregator Aggregator =>
        _analyticsAggregator ?? throw new InvalidOperationException("Analytics is not set up yet.");

    public override async Task Setup()
    {
        await base.Setup();
        _analyticsAggregator = new AnalyticsAggregator(Providers);
        _analyticsAggregator.Initialize();
    }

    protected override void OnCreated()
    {
        Host.Current.PauseChanged += OnPauseChanged;
    }

    protected override void OnDestroyed()
    {
        Host.Current.PauseChanged -= OnPauseChanged;
    }

    private void OnPauseChanged(bool isPaused)
    {
        if (!ApplicationHelper.IsQuitting)
        {
            _analyticsAggregator?.TrackEvent(isPaused ? "application_pause" : "application_resume");
        }
    }
}
