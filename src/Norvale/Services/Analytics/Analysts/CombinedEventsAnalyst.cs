/*
 * Checks the configured events at the first ready screen, after each completed level and whenever
 * the count of successful rewarded ads changes. An event whose conditions are all met is sent, and
 * its name is then added to a stored list that blocks it from then on.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.EventsCounter;

namespace Norvale.Services.Analytics;

/// <summary>Sends the events that the configuration ties to several conditions, each once per installation.</summary>
public sealed class CombinedEventsAnalyst(IAnalyticsProvider aggregator)
{
    /// <summary>
    /// Read from storage at each use, so a name marked within the loop counts at once. Nothing
    /// stored means an empty list.
    /// </summary>
    private static List<string> SentCombinedEventsList =>
        DataServices.Local.GetObject<List<string>>(LocalPrefsKeys.AnalyticsSentCombinedEventsList) ?? [];

    public void Initialize()
    {
        TrySendAnyCombinedEventAtStart().Forget();
        GameLevelData.Current.OnLevelCompleted += _ => TrySendAnyCombinedEvent();
        AdsGameEventsCounter.OnRewardedSuccessShowCountChanged += TrySendAnyCombinedEvent;
    }

    private static void MarkThatEventHasBeenSent(string eventName) =>
        DataServices.Local.SetObject(LocalPrefsKeys.AnalyticsSentCombinedEventsList, (List<string>)[.. SentCombinedEventsList, eventName]);

    private async Task TrySendAnyCombinedEventAtStart()
    {
        // The check waits for the screens, without holding up Initialize.
        await Wait.Until(static () => !ScreensRouter.IsNull && ScreensRouter.Instance.IsScreenReady);
        TrySendAnyCombinedEvent();
    }

    private void TrySendAnyCombinedEvent()
    {
        foreach (CombinedEventInfo combined in GameSettings.Instance.AnalyticsSettings.CombinedEvents)
        {
            // An event without conditions passes, since All is true for an empty set.
            if (!SentCombinedEventsList.Contains(combined.EventName)
                && combined.Conditions.Values.All(static condition => condition.IsConditionCompleted()))
            {
                aggregator.TrackEvent(combined.EventName);
                MarkThatEventHasBeenSent(combined.EventName);
            }
        }
    }
}
