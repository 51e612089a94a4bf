/*
 * Reports the course of the weekly events along two routes, the aggregator and the maker's
 * collector. Reaching a reward goes to both under different names, opening the dialog goes to the
 * aggregator alone, and the end of an event to the collector alone. Nothing is counted or
 * remembered here, so callers must pass the numbers and see to it that a reward is reported once.
 */
namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>The weekly events.</summary>
    public static class Events
    {
        /// <summary>The player has reached a reward of the chain for the first time.</summary>
        /// <param name="eventActivationNumber">How often there was this kind of event.</param>
        /// <param name="allEventsActivationNumber">How often there was any.</param>
        public static void TrackSimpleEventElementProgress(
            string eventTypeAnalyticsName, int rewardIdInOrder, int eventActivationNumber, int timeLeftInMinutes, int allEventsActivationNumber)
        {
            // The collector gets whole numbers and the aggregator gets texts: the third reward is
            // prize_number 3 here and progress "3" below. Without a provider only this half is
            // skipped.
            AnalyticsController.Instance.BiProvider?.SendCustomEvent("event_prize", new()
            {
                ["event_name"] = eventTypeAnalyticsName,
                ["event_number"] = eventActivationNumber,
                ["prize_number"] = rewardIdInOrder,
            });
            // The time left and the count of all events go only to the aggregator.
            Aggregator.TrackEvent("simple_event_progress", new()
            {
                ["type"] = eventTypeAnalyticsName,
                ["user_level"] = UserLevel,
                ["unique_level_id"] = AnalyticsDataProvider.unique_level_id,
                ["progress"] = rewardIdInOrder.ToString(),
                ["event_number"] = eventActivationNumber.ToString(),
                ["time_left"] = timeLeftInMinutes.ToString(),
                ["all_events_number"] = allEventsActivationNumber.ToString(),
            });
        }

        /// <summary>
        /// The source is sent as given, under the key appearance.
        /// </summary>
        public static void TrackSimpleEventDialogShow(string eventTypeAnalyticsName, string openSource) => Aggregator.TrackEvent("simple_event_show", new()
        {
            ["type"] = eventTypeAnalyticsName,
            ["user_level"] = UserLevel,
            ["unique_level_id"] = AnalyticsDataProvider.unique_level_id,
            ["appearance"] = openSource,
        });

        /// <param name="result"><c>completed</c> or <c>timeout</c>.</param>
        public static void TrackBiSimpleEventFinish(string eventAnalyticsName, int eventActivationNumber, int unlockedRewardsCount, string result) =>
            AnalyticsController.Instance.BiProvider?.SendCustomEvent("event_end", new()
            {
                ["event_name"] = eventAnalyticsName,
                ["event_number"] = eventActivationNumber,
                ["goals_completed"] = unlockedRewardsCount,
                ["result"] = result,
            });
    }
}
