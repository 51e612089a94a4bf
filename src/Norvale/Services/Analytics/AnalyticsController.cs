using Kiln;
using Norvale.Screens;
using Norvale.Services.Ads;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

/// <summary>
/// Everything that the game reports goes through here: there is an operation for each event, and they make its name and
/// parameters. Ready after <see cref="Setup"/>.
/// </summary>
public sealed partial class AnalyticsController : BaseMonoSystem<AnalyticsController>
{
    private AnalyticsAggregator? _analyticsAggregator;

    /// <summary>In the order in which they receive everything. More of them may join at any time.</summary>
    public List<IAnalyticsProvider> Providers
    {
        get => field ??= MakeProviders();
        init;
    }

    public IAnalyticsProvider AnalyticsAggregator => Aggregator;

    public IBiProvider? BiProvider => Aggregator.BiProvider;

    /// <summary>There after <see cref="Setup"/>.</summary>
    public UserIdProvider UserIdProvider { get; private set; } = null!;

    public PurchaseCompleteScheduledEventsAnalyst PurchaseCompleteScheduledEventsAnalyst { get; } = new(DataServices.Local);

    /// <summary>The crossword of the game screen, also while another screen shows. Null until a level was there.</summary>
    private static CrosswordController? LastCrossword =>
        ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)?.CrosswordController is { LevelInfo: not null } crossword ? crossword : null;

    private static string UserLevel => AnalyticsDataProvider.user_level.ToString();

    private AnalyticsAggregator Aggregator =>
        _analyticsAggregator ?? throw new InvalidOperationException("Analytics is not set up yet.");

    public override async Task Setup()
    {
        await base.Setup();
        _analyticsAggregator = new AnalyticsAggregator(Providers);
        UserIdProvider = new UserIdProvider(_analyticsAggregator);
        _analyticsAggregator.Initialize();
        if (!AdsManager.IsNull)
        {
            Guard.Run(new AdsProviderAnalyst(this), static ads => ads.Initialize());
        }
        new CombinedEventsAnalyst(_analyticsAggregator).Initialize();
        RuntimeSetup();
    }

    /// <summary>The player is here again: the time counts for the level.</summary>
    public void ContinueTrackLevelTime() => TrackActiveLevelTime(true);

    public void StopTrackLevelTime() => TrackActiveLevelTime(false);

    protected override void OnCreated()
    {
        Host.Current.PauseChanged += OnPauseChanged;
        Host.Current.FocusChanged += OnFocusChanged;
    }

    protected override void OnDestroyed()
    {
        Host.Current.PauseChanged -= OnPauseChanged;
        Host.Current.FocusChanged -= OnFocusChanged;
    }

    /// <summary>The level that is being played, if the player is at one.</summary>
    private static CrosswordController? TryGetActiveGameScreen() =>
        LastCrossword is { } crossword && ScreensRouter.Instance.CurrentScreen == AppScreenType.Game ? crossword : null;

    private List<IAnalyticsProvider> MakeProviders()
    {
        List<IAnalyticsProvider> providers =
        [
            new FirebaseAnalyticsProvider(OutsideServices.Current.CloudAnalytics),
            new AppMetricaAnalyticsProvider(OutsideServices.Current.AppMetrics),
            new AppsFlyerAnalyticsProvider(OutsideServices.Current.Attribution, this),
            new BIAnalyticsProvider(),
        ];
        if (FacebookHelper.IsFacebookAvailable())
        {
            providers.Add(new FacebookAnalyticsProvider(OutsideServices.Current.SocialNetwork));
        }
        return providers;
    }

    private void OnPauseChanged(bool isPaused)
    {
        if (!ApplicationHelper.IsQuitting)
        {
            _analyticsAggregator?.TrackEvent(isPaused ? "application_pause" : "application_resume");
        }
    }

    private void OnFocusChanged(bool isFocused)
    {
        if (!ApplicationHelper.IsQuitting)
        {
            TrackActiveLevelTime(isFocused);
        }
    }

    private void TrackActiveLevelTime(bool track)
    {
        if (TryGetActiveGameScreen() is { } crossword)
        {
            TryTrackLevelTime(crossword.LevelInfo.Type, track);
        }
    }
}
