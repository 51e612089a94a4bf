using Kiln;

namespace Norvale.Services.Analytics;

/// <summary>The events of services and of features that come and go, in groups.</summary>
public static partial class AnalyticsHelper
{
    /// <summary>Has no events yet.</summary>
    public static class GameMechanics;

    private static IAnalyticsProvider Aggregator => AnalyticsController.Instance.AnalyticsAggregator;

    private static string UserLevel => AnalyticsDataProvider.user_level.ToString();

    private static string SessionNumber => AnalyticsDataProvider.session_number.ToString();

    private static string SecondsSinceStart => AnalyticsDataProvider.time_in_seconds_from_session_begin.ToString();

    /// <summary>For what other threads report: it is sent in the next frame.</summary>
    private static void Queue(Action send) => Host.Current.Post(send);

    private static Dictionary<string, object?> Map(string key, object? value) => new() { [key] = value };
}
