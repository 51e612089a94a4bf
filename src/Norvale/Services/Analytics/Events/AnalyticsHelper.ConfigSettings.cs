/*
 * Reports refused or outdated configuration files as configs_validation, and the outcome of a
 * fetch as configs_ready. Both validation methods share TrackValidation. A refusal is queued for
 * the next frame because it may come from another thread; the other reports are sent at once.
 */
using QuenMark.Utils;

namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>How the configuration arrives.</summary>
    public static class ConfigSettings
    {
        private const string ConfigsValidationEventName = "configs_validation";

        /// <summary>A downloaded file was refused. Call it from any thread.</summary>
        public static void TrackNotAcceptedByUrlConfig(string configKey, string configUrl) =>
            Queue(() => TrackValidation("not_accepted_by_url", configKey, configUrl));

        /// <summary>A saved file was out of date.</summary>
        public static void TrackLocalObsoleteConfig(string configKey, string configUrl) => TrackValidation("local_obsolete", configKey, configUrl);

        /// <param name="firebaseTime">Seconds since the fetch began.</param>
        /// <param name="failMessageData">Why it failed.</param>
        public static void TrackConfigsReadyEvent(int firebaseTime, bool successState, int attemptNumber, object? failMessageData)
        {
            Dictionary<string, object?> parameters = new()
            {
                ["user_level"] = UserLevel,
                ["session_number"] = SessionNumber,
                ["time"] = SecondsSinceStart,
                ["fb_time"] = firebaseTime.ToString(),
                ["state"] = successState ? "success" : "fail",
                ["loading_attempt"] = attemptNumber.ToString(),
            };
            // A message passed along with a success is dropped. The object goes into the map
            // unchanged, so it must be one of the kinds of value that providers accept.
            if (!successState && failMessageData is not null)
            {
                parameters["fail_message"] = failMessageData;
            }
            Aggregator.TrackEvent("configs_ready", parameters);
        }

        /// <summary>
        /// Nests the address under result, application version and file key. For version 2.1 and
        /// key "words" that is local_obsolete: { 2.1: { words: address } }.
        /// </summary>
        private static void TrackValidation(string result, string configKey, string configUrl) =>
            Aggregator.TrackEvent(ConfigsValidationEventName, Map(result, Map(ApplicationHelper.Version, Map(configKey, configUrl))));
    }
}
