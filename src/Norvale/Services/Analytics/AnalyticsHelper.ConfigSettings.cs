/*
 * Reports how remote configuration loads, through the controller's AnalyticsAggregator, which
 * throws before Setup. Both validation reports go through TrackValidation and differ in the
 * problem that heads their nested map. TrackNotAcceptedByUrlConfig posts its work to the host, so
 * the event need not be out when it returns; the other two send on the calling thread.
 */
using System.Globalization;
using Kiln;
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>How remote configuration arrives.</summary>
    public static class ConfigSettings
    {
        public const string ConfigsValidationEventName = "configs_validation";

        /// <summary>A downloaded file is no use. Any thread may say so.</summary>
        public static void TrackNotAcceptedByUrlConfig(string configKey, string configUrl) =>
            Host.Current.Post(() => TrackValidation("not_accepted_by_url", configKey, configUrl));

        /// <summary>The file that was saved earlier is no use to this build.</summary>
        public static void TrackLocalObsoleteConfig(string configKey, string configUrl) => TrackValidation("local_obsolete", configKey, configUrl);

        /// <param name="fetchTime">In seconds.</param>
        /// <param name="failData">A text or a map.</param>
        public static void TrackConfigsReadyEvent(int fetchTime, bool isSuccess, int attempt, object? failData)
        {
            // Numbers go as invariant text. The "time" entry is the clock's running time cut to
            // whole seconds, while "fb_time" is the duration that the caller passes.
            Dictionary<string, object?> parameters = new()
            {
                ["user_level"] = Text(AnalyticsDataProvider.user_level),
                ["session_number"] = Text(AnalyticsDataProvider.session_number),
                ["time"] = Text((int)Host.Current.Clock.RealTime),
                ["fb_time"] = Text(fetchTime),
                ["state"] = isSuccess ? "success" : "fail",
                ["loading_attempt"] = Text(attempt),
            };
            // A success leaves fail_message out, even if failData was given.
            if (!isSuccess && failData is not null)
            {
                parameters["fail_message"] = failData;
            }
            AnalyticsController.Instance.AnalyticsAggregator.TrackEvent("configs_ready", parameters);
        }

        /// <summary>
        /// The map is nested by problem, version and key. For version 1.4 and the key "shop",
        /// "local_obsolete" holds "1.4", which holds "shop" with its URL.
        /// </summary>
        private static void TrackValidation(string problem, string configKey, string configUrl) =>
            AnalyticsController.Instance.AnalyticsAggregator.TrackEvent(ConfigsValidationEventName, new Dictionary<string, object?>
            {
                [problem] = new Dictionary<string, object?>
                {
                    [ApplicationHelper.Version] = new Dictionary<string, object?> { [configKey] = configUrl },
                },
            });

        private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
    }
}
