/*
 * Builds the ad events and hands them to the aggregator. Results of load and show requests go
 * through Queue and are sent in the next frame, while the start of a show, preloads, clicks and
 * the rewarded button are sent at once on the calling thread. When the rewarded button appears or
 * changes, its state also goes to the maker's collector, but only if it differs from the last one
 * remembered for that placement.
 */
using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Norvale.Services.Network;
using Platform.Advertising;

namespace Norvale.Services.Analytics;

public static partial class AnalyticsHelper
{
    /// <summary>How ads are loaded and shown. Loading and showing may be reported from any thread.</summary>
    public static class Ads
    {
        private const string RewardedEvent = "ad_request_rewarded";
        private const string InterstitialEvent = "ad_request_interstitial";
        private const string AdRequestLoadParameter = "request_load";
        private const string AdRequestShowParameter = "request_show";
        private const string Ready = "ready";
        private const string NoAdvertise = "no_advertise";
        private const string NoInternet = "no_internet";

        /// <summary>
        /// Last state handled for each placement. An unknown placement reads as null, so its first
        /// state always counts as a change. The dictionary has no lock, so keep its users on one
        /// thread.
        /// </summary>
        private static readonly HostLocal<Dictionary<string, string>> BiPlacementStateMap = new(static () => []);

        public static void TrackRewardedLoad() => TrackAdLoad(RewardedEvent);

        public static void TrackInterstitialLoad() => TrackAdLoad(InterstitialEvent);

        public static void TrackRewardedLoadFail(AdError errorInfo) => TrackAdLoadFail(RewardedEvent, errorInfo);

        public static void TrackInterstitialLoadFail(AdError errorInfo) => TrackAdLoadFail(InterstitialEvent, errorInfo);

        public static void TrackRewardedShow() => TrackAdShow(RewardedEvent);

        public static void TrackInterstitialShow() => TrackAdShow(InterstitialEvent);

        public static void TrackRewardedShowFail(AdError errorInfo) => TrackAdShowFail(RewardedEvent, errorInfo);

        public static void TrackInterstitialShowFail(AdError errorInfo) => TrackAdShowFail(InterstitialEvent, errorInfo);

        /// <summary>
        /// The ad type picks the event and the request picks the key: a loaded rewarded ad sends
        /// ad_request_rewarded with request_load: success.
        /// </summary>
        public static void TrackAdLoad(string adTypeEventName) => TrackSuccess(adTypeEventName, AdRequestLoadParameter);

        /// <summary>
        /// Same event and key as a success, but the value is a map: request_load: { failure: {
        /// type, message, ... } }.
        /// </summary>
        public static void TrackAdLoadFail(string adTypeEventName, AdError errorInfo) =>
            TrackFailure(adTypeEventName, AdRequestLoadParameter, errorInfo);

        public static void TrackAdShow(string adTypeEventName) => TrackSuccess(adTypeEventName, AdRequestShowParameter);

        public static void TrackAdShowFail(string adTypeEventName, AdError errorInfo) =>
            TrackFailure(adTypeEventName, AdRequestShowParameter, errorInfo);

        /// <summary>
        /// The ad type becomes part of the event name, so "rewarded" gives ad_show_rewarded.
        /// Without ad info the additional_info key is left out, not sent as null.
        /// </summary>
        public static void TrackAdStartsShow(string adType, string placement, AdInfo? additionalAdInfo)
        {
            Dictionary<string, object?> parameters = new() { ["placement"] = placement, ["user_level"] = UserLevel };
            if (additionalAdInfo is not null)
            {
                parameters["additional_info"] = Describe(additionalAdInfo);
            }
            Aggregator.TrackEvent($"ad_show_{adType}", parameters);
        }

        /// <param name="time">Seconds.</param>
        public static void TrackAdPreloadEvent(string adType, float time) => Aggregator.TrackEvent("ad_preload_complete", new()
        {
            ["type"] = adType,
            ["loading_time"] = MathF.Round(time).ToString("0"),
        });

        /// <summary>
        /// Unlike the start of a show, a click needs its ad info, because the placement is read
        /// from it.
        /// </summary>
        public static void TrackAdClickEvent(string adType, AdInfo adInfo) =>
            Aggregator.TrackEvent($"ad_click_{adType}", new() { ["user_level"] = UserLevel, ["placement"] = adInfo.Placement });

        public static void TrackRewardedButtonShow(IAdPlacement placement)
        {
            // CanShow is read once, so both reports below carry the same state.
            string state = GetButtonState(placement.CanShow);
            BiTrySendAdAvailable(placement.Placement, state);
            TrackRewardedButton("rewarded_button_show", placement, state);
        }

        public static void TrackRewardedButtonChange(IAdPlacement placement, AdStates adState)
        {
            // The state comes from the argument, not from CanShow. Every value other than Ready
            // counts as not ready.
            string state = GetButtonState(adState == AdStates.Ready);
            BiTrySendAdAvailable(placement.Placement, state);
            TrackRewardedButton("rewarded_button_change", placement, state);
        }

        /// <summary>
        /// A click goes to the aggregator alone and leaves the remembered state as it is.
        /// </summary>
        public static void TrackRewardedButtonClick(IAdPlacement placement) =>
            TrackRewardedButton("rewarded_button_click", placement, GetButtonState(placement.CanShow));

        private static void TrackSuccess(string eventName, string request) =>
            Queue(() => Aggregator.TrackEvent(eventName, Map(request, "success")));

        /// <summary>
        /// The error is described inside the queued action, so its fields are read in the next
        /// frame and must not change before then.
        /// </summary>
        private static void TrackFailure(string eventName, string request, AdError error) =>
            Queue(() => Aggregator.TrackEvent(eventName, Map(request, Map("failure", Describe(error)))));

        private static void TrackRewardedButton(string eventName, IAdPlacement placement, string state) => Aggregator.TrackEvent(eventName, new()
        {
            ["placement"] = placement.Placement,
            ["button_state"] = state,
            ["user_level"] = UserLevel,
        });

        /// <summary>
        /// The connection is checked first: offline gives no_internet even when an ad is ready.
        /// Only online does readiness choose between ready and no_advertise.
        /// </summary>
        private static string GetButtonState(bool isReady) => !NetworkSystem.IsInternetAvailable ? NoInternet : isReady ? Ready : NoAdvertise;

        /// <summary>Only changes are reported.</summary>
        private static void BiTrySendAdAvailable(string placement, string state)
        {
            // For one placement, the states ready, ready, no_internet, ready make three reports:
            // the second is skipped, and the last counts again because the state in between
            // replaced the first.
            if (BiPlacementStateMap.Value.GetValueOrDefault(placement) == state)
            {
                return;
            }
            BiPlacementStateMap.Value[placement] = state;
            AnalyticsController.Instance.BiProvider?.BiEvents?.SendAdAvailable("rewarded", placement, state);
        }

        /// <summary>
        /// The code is turned into text because providers accept only texts, whole numbers, bools,
        /// lists of texts and maps of these.
        /// </summary>
        private static Dictionary<string, object?> Describe(AdError error) => new()
        {
            ["type"] = error.Code.ToString(),
            ["message"] = error.Message,
            ["ad_load_failure_info"] = error.AdLoadFailureInfo,
            ["mediated_network_error_code"] = error.MediatedNetworkErrorCode,
            ["mediated_network_error_message"] = error.MediatedNetworkErrorMessage,
        };

        /// <summary>
        /// Only the two names of the waterfall are copied, into a nested map, since the object
        /// itself is not a kind of value that providers take.
        /// </summary>
        private static Dictionary<string, object?> Describe(AdInfo ad) => new()
        {
            ["placement"] = ad.Placement,
            ["ad_format"] = ad.AdFormat,
            ["creative_identifier"] = ad.CreativeIdentifier,
            ["dsp_name"] = ad.DspName,
            ["network_name"] = ad.NetworkName,
            ["network_placement"] = ad.NetworkPlacement,
            ["ad_unit_identifier"] = ad.AdUnitIdentifier,
            ["waterfall_info"] = new Dictionary<string, object?> { ["name"] = ad.Waterfall.Name, ["test_name"] = ad.Waterfall.TestName },
        };
    }
}
