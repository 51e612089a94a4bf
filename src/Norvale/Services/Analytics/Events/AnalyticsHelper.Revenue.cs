/*
 * Adds up ad revenue and sends the sum as one event when a period is over. The sum and the start
 * of the period are kept in DataServices.Local, not in fields. AddRevenueForAPeriod only adds;
 * CheckTimeForAPeriodRevenueAndTrackIfNeed has to be called from time to time, since no timer here
 * ends a period.
 */
using Kiln;
using Norvale.RemoteConfig;

namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Ad revenue in each period, in US dollars. The configuration names the period and its event.</summary>
    public static class Revenue
    {
        private const string AccumulatedRevenueForAPeriodKey = "_AnalyticsAccumulatedRevenueForAPeriod";
        private const string LastTrackedDateForAPeriodRevenueKey = "_AnalyticsLastTrackedDateForAPeriodRevenue";

        public static double AccumulatedRevenueForAPeriod
        {
            get => DataServices.Local.GetDouble(AccumulatedRevenueForAPeriodKey, 0);
            private set => DataServices.Local.SetDouble(AccumulatedRevenueForAPeriodKey, value);
        }

        /// <summary>When the period began; the least date before the first one.</summary>
        public static DateTime LastTrackedDateForAPeriodRevenue
        {
            get => DataServices.Local.GetDateTime(LastTrackedDateForAPeriodRevenueKey);
            private set => DataServices.Local.SetDateTime(LastTrackedDateForAPeriodRevenueKey, value);
        }

        public static void AddRevenueForAPeriod(double revenue) => AccumulatedRevenueForAPeriod += revenue;

        /// <summary>Reports the period if it is over, and begins the next one.</summary>
        public static void CheckTimeForAPeriodRevenueAndTrackIfNeed()
        {
            TimeRevenueEventInfo period = GameSettings.Instance.AnalyticsSettings.TimeRevenueEvent;
            // A length below one hour or an empty event name switches the report off. Revenue that
            // is added meanwhile stays in the sum.
            if (period.DelayHours < 1 || period.EventName.Length == 0)
            {
                return;
            }
            DateTime now = Host.Current.Clock.UtcNow, begin = LastTrackedDateForAPeriodRevenue;
            // The first check only starts the period. Revenue added before it is kept and counts
            // towards the first report.
            if (begin == DateTime.MinValue)
            {
                LastTrackedDateForAPeriodRevenue = now;
            }
            else if ((now - begin).TotalHours >= period.DelayHours)
            {
                // The sum must be sent before it is set to zero below.
                TrackAccumulatedRevenueForAPeriodWithCustomEventName(period.EventName, AccumulatedRevenueForAPeriod);
                // The next period starts now, not at the planned end. With 24 hours, a check after
                // 29 hours reports all 29, and the next report is due 24 hours after this check.
                LastTrackedDateForAPeriodRevenue = now;
                AccumulatedRevenueForAPeriod = 0;
            }
        }

        /// <summary>
        /// Only sends the given amount; the stored sum and date stay as they are.
        /// </summary>
        public static void TrackAccumulatedRevenueForAPeriodWithCustomEventName(string eventName, double revenue) =>
            Aggregator.TrackCurrencyValueEvent(eventName, revenue, AnalyticsController.UsDollar);
    }
}
