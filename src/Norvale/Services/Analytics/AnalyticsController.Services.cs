/*
 * Sends ad revenue and the player's level straight to OutsideServices, past the Aggregator, so
 * these calls do not depend on Setup. Cloud analytics and the crash reporter are used only once
 * FirebaseManager has finished its dependency check; the attribution call has no such condition.
 * Both revenue reports name the same platform and currency.
 */
using System.Globalization;
using Norvale.Services.Firebase;
using Platform.Advertising;

namespace Norvale.Services.Analytics;

/// <summary>What is reported to a single service only.</summary>
public sealed partial class AnalyticsController
{
    private const string AdPlatform = "mediation";

    /// <summary>An ad was paid for.</summary>
    public void TrackFirebaseAdRevenue(string adUnitId, AdInfo impressionData)
    {
        // Revenue that comes before the check is finished is dropped, not queued.
        if (!FirebaseManager.DependenciesCheckFinished)
        {
            return;
        }
        OrderedDictionary<string, object> parameters = new()
        {
            ["ad_platform"] = AdPlatform,
            ["ad_source"] = impressionData.NetworkName,
            ["ad_unit_name"] = impressionData.AdUnitIdentifier,
            ["ad_format"] = impressionData.AdFormat,
            ["value"] = impressionData.Revenue,
            ["currency"] = UsDollar,
        };
        OutsideServices.Current.CloudAnalytics.LogEvent("ad_impression", parameters);
        // Both events carry the same map, so a change to its keys reaches both.
        OutsideServices.Current.CloudAnalytics.LogEvent("max_ad_impression", parameters);
    }

    /// <summary>
    /// The amount goes twice, as a number and as text. The invariant culture keeps 0.25 from
    /// becoming "0,25" under some regional settings.
    /// </summary>
    public void TrackAppsFlyerAdRevenue(AdInfo impressionData) => OutsideServices.Current.Attribution.LogAdRevenue(
        impressionData.NetworkName, AdPlatform, impressionData.Revenue, UsDollar, new OrderedDictionary<string, string>
        {
            ["ad_source"] = impressionData.NetworkName,
            ["ad_unit_name"] = impressionData.AdUnitIdentifier,
            ["ad_format"] = impressionData.AdFormat,
            ["value"] = impressionData.Revenue.ToString(CultureInfo.InvariantCulture),
            ["currency"] = UsDollar,
        });

    /// <summary>The player's progress, for reports of crashes.</summary>
    public void TrackCrashlyticsCurrentLevelProperty(int value)
    {
        // An early value is not kept, so the key is set only by a later call.
        if (FirebaseManager.DependenciesCheckFinished)
        {
            OutsideServices.Current.CrashReporter.SetCustomKey("nv_user_level", value.ToString());
        }
    }
}
