/*
 * Reports how level packs load, as levels_config, and the end of the loading screen, as
 * loading_complete. Each pack report, good or bad, passes through TrackLevelsConfig, which puts
 * its details under the locale.
 */
using Norvale.RemoteConfig;

namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>Level packs, and the way to the first screen.</summary>
    public static class GameScreen
    {
        /// <summary>
        /// These two texts are sent as parameter keys, so changing one renames it in the reports.
        /// </summary>
        public const string LevelsConfigLevelsLoadedFromParameter = "levels_loaded_from";
        public const string LevelsConfigDictionaryLoadedFromParameter = "dictionary_loaded_from";

        /// <summary>A pack was loaded.</summary>
        /// <param name="loadedFilesParamsNames">Which files it held: the two names above.</param>
        public static void TrackLevelsConfigFinishLoadFiles(string locale, IEnumerable<string> loadedFilesParamsNames, string fromUrl)
        {
            // Two clocks: time counts from the start of the session, fb_time from the start of the
            // configuration fetch.
            Dictionary<string, object?> parameters = new()
            {
                ["time"] = SecondsSinceStart,
                ["fb_time"] = RemoteConfigManager.GetTimeInSecondsAfterFirebaseFetchStart().ToString(),
            };
            foreach (string name in loadedFilesParamsNames)
            {
                // Each file name becomes a key with the same address as its value. A repeated name
                // leaves one entry, and an empty list leaves just the two times.
                parameters[name] = fromUrl;
            }
            TrackLevelsConfig(locale, parameters);
        }

        // The blanks before two of the names are part of them: the reports know them so.

        public static void TrackLevelsConfigArrayParseError(string locale, string levelSource) =>
            TrackLevelsConfig(locale, Map(" levels_array_parse_error", Map("level_source", levelSource)));

        /// <summary>
        /// For level 57 of locale "en" the map is en: { " level_parse_error": { level_id: 57,
        /// level_source: ... } }, with the id as a number.
        /// </summary>
        public static void TrackLevelsConfigLevelParseError(string locale, int levelId, string levelSource) =>
            TrackLevelsConfig(locale, Map(" level_parse_error", new Dictionary<string, object?>
            {
                ["level_id"] = levelId,
                ["level_source"] = levelSource,
            }));

        /// <summary>
        /// The source of a dictionary goes under level_source too, the key that the level errors
        /// use.
        /// </summary>
        public static void TrackLevelsConfigDictionaryParseError(string locale, string dictionarySource) =>
            TrackLevelsConfig(locale, Map("dictionary_parse_error", Map("level_source", dictionarySource)));

        public static void TrackLevelsConfigDictionaryIsEmpty(string locale, string dictionarySource) =>
            TrackLevelsConfig(locale, Map("dictionary_is_empty", Map("level_source", dictionarySource)));

        /// <summary>The loading screen has gone.</summary>
        public static void TrackGameLoadingComplete() => Aggregator.TrackEvent("loading_complete", new()
        {
            ["user_level"] = UserLevel,
            ["session_number"] = SessionNumber,
            ["time"] = SecondsSinceStart,
        });

        private static void TrackLevelsConfig(string locale, Dictionary<string, object?> parameters) =>
            Aggregator.TrackEvent("levels_config", Map(locale, parameters));
    }
}
