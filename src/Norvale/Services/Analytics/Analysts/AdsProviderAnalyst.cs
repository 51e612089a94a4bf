/*
 * Turns the callbacks of the mediation service and of the ad manager into analytics events,
 * segment values and last-show times. Initialize subscribes to the mediation formats at once, but
 * to the manager's providers only when the manager is ready. The two dictionaries are read and
 * written only inside posted callbacks, which is why they need no lock. Revenue comes in by two
 * paths: RevenuePaid of the mediation service feeds the reports about a single ad, while
 * OnRevenueEvent of the providers feeds the totals and the segments.
 */
using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Norvale.Services.Ads;
using Norvale.Services.Segmentation;
using Platform.Advertising;
using Quenmark.BiAnalytics;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Analytics;

/// <summary>
/// Reports the course and the revenue of ads, and keeps the times that decide when the next one may come. The
/// mediation service calls on any thread; everything is done in the frame after that, in the order of the calls.
/// </summary>
public sealed class AdsProviderAnalyst(AnalyticsController analytics)
{
    /// <summary>
    /// Taken once at construction, so callbacks on other threads post to this host without looking
    /// it up there.
    /// </summary>
    private readonly Host _host = Host.Current;

    /// <summary>The ad of each type that was loaded last.</summary>
    private readonly Dictionary<AdTypes, AdInfo> _lastLoadedInfo = [];

    /// <summary>The ad that was last reported to the collector, until it is shown.</summary>
    private readonly Dictionary<AdTypes, AdInfo> _biLoadedInfo = [];

    /// <summary>
    /// Looked up at each use. Null when no such provider exists, and then just the collector's
    /// reports are skipped.
    /// </summary>
    private BiEvents? BiEvents => analytics.BiProvider?.BiEvents;

    /// <summary>
    /// Call it once. The handlers stay subscribed, so a second call would double the reports.
    /// </summary>
    public void Initialize()
    {
        IAdMediation mediation = OutsideServices.Current.Ads;
        SubscribeOnOutcomes(mediation);
        SubscribeOnFullscreen(AdTypes.Interstitial, mediation.Interstitial);
        SubscribeOnFullscreen(AdTypes.Rewarded, mediation.Rewarded);
        SubscribeOnFormat(AdTypes.Banner, mediation.Banner);
        // Subscribe needs the manager's providers, which it takes to be non-null, so it has to
        // wait until the manager reports success.
        if (AdsManager.Instance.IsInitialized)
        {
            Subscribe();
        }
        else
        {
            AdsManager.Instance.OnInitialize += OnAdsManagerInitialize;
        }
    }

    private static string NameOf(AdTypes adType) => adType.ToLowerName();

    private static void OnAdsShown(AdTypes adType)
    {
        // This is the time at which the posted call runs, not the moment of the ad's own callback.
        DateTime now = Host.Current.Clock.LocalNow;
        switch (adType)
        {
            case AdTypes.Interstitial:
                AdPlacements.LastInterstitialShowTime = now;
                break;
            case AdTypes.Rewarded:
                AdPlacements.LastRewardedShowTime = now;
                break;
            case AdTypes.AppOpen:
                AdPlacements.LastAppOpenTime = now;
                break;
        }
    }

    private static void UpdateSegmentValues(AdTypes adType, double value)
    {
        // Without a segment the value is left out here, though OnRevenue has already handed it to
        // the other reports. App-open ads stop here too.
        if (Segment.IsNull || adType is not (AdTypes.Banner or AdTypes.Interstitial or AdTypes.Rewarded))
        {
            return;
        }
        // The enum's name is part of the attribute's key, as in "….Rewarded", so renaming a member
        // of AdTypes would change where the values are kept.
        Segment.Instance.Get<DoubleDateAttributeArray>($"{AttributeNames.AdRevenue}.{adType}").Apply(value);
        // Scales the revenue of one ad to a thousand ads: 0.004 becomes 4.
        Segment.Instance.Get<CompositeDateAttributeArray>($"{AttributeNames.Ecpm}.{adType}").Apply(1, value * 1000);
        // The session's count goes up with the revenue of an interstitial, not with its show
        // event.
        if (adType == AdTypes.Interstitial)
        {
            Segment.Instance.Get<IntegerTemporaryAttribute>(AttributeNames.InterstitialShowsCountInThisSession).Apply(1);
        }
    }

    /// <summary>These operations find the game's thread by themselves.</summary>
    private static void SubscribeOnOutcomes(IAdMediation mediation)
    {
        mediation.Rewarded.Loaded += static _ => AnalyticsHelper.Ads.TrackRewardedLoad();
        mediation.Rewarded.Displayed += static _ => AnalyticsHelper.Ads.TrackRewardedShow();
        mediation.Rewarded.LoadFailed += AnalyticsHelper.Ads.TrackRewardedLoadFail;
        mediation.Rewarded.DisplayFailed += static (_, error) => AnalyticsHelper.Ads.TrackRewardedShowFail(error);
        mediation.Interstitial.Loaded += static _ => AnalyticsHelper.Ads.TrackInterstitialLoad();
        mediation.Interstitial.Displayed += static _ => AnalyticsHelper.Ads.TrackInterstitialShow();
        mediation.Interstitial.LoadFailed += AnalyticsHelper.Ads.TrackInterstitialLoadFail;
        mediation.Interstitial.DisplayFailed += static (_, error) => AnalyticsHelper.Ads.TrackInterstitialShowFail(error);
    }

    /// <summary>
    /// Holds what banners and fullscreen ads have in common. A handler captures its ad and works on
    /// it later, in the posted call.
    /// </summary>
    private void SubscribeOnFormat(AdTypes adType, IAdFormat format)
    {
        format.Clicked += ad => _host.Post(() => AnalyticsHelper.Ads.TrackAdClickEvent(NameOf(adType), ad));
        format.RevenuePaid += ad => _host.Post(() =>
        {
            analytics.TrackFirebaseAdRevenue(ad.AdUnitIdentifier, ad);
            analytics.TrackAppsFlyerAdRevenue(ad);
        });
        // OnStartShowEvent brings a type and a placement but no ad, so the last loaded one is kept
        // for that report.
        format.Loaded += ad => _host.Post(() => _lastLoadedInfo[adType] = ad);
    }

    private void SubscribeOnFullscreen(AdTypes adType, IFullscreenAds ads)
    {
        SubscribeOnFormat(adType, ads);
        string type = NameOf(adType);
        ads.Loaded += ad => _host.Post(() => OnAdLoadedBiEvent(adType, ad));
        ads.LoadFailed += error => _host.Post(() => BiEvents?.SendAdLoadedEvent(type, "failure", 0, error.ToBiEventsMap()));
        // Once shown, the ad is forgotten, so the next load is reported even if it brings an equal
        // ad.
        ads.Displayed += _ => _host.Post(() => _biLoadedInfo.Remove(adType));
        // A failed show also ends the ad's life: it is forgotten like a shown one and reported as
        // finished with false and the error.
        ads.DisplayFailed += (ad, error) => _host.Post(() =>
        {
            _biLoadedInfo.Remove(adType);
            BiEvents?.SendAdFinishedEvent(type, ad.Placement, false, (float)ad.Revenue, ad.ToBiEventsMap(), error.ToBiEventsMap());
        });
        // The successful finish is sent when the revenue is paid, because the report carries the
        // amount.
        ads.RevenuePaid += ad => _host.Post(() =>
            BiEvents?.SendAdFinishedEvent(type, ad.Placement, true, (float)ad.Revenue, ad.ToBiEventsMap(), null));
    }

    /// <summary>
    /// After a failed start nothing is subscribed to the providers, while the mediation handlers
    /// from Initialize keep working.
    /// </summary>
    private void OnAdsManagerInitialize(bool success)
    {
        if (success)
        {
            Subscribe();
        }
    }

    private void Subscribe()
    {
        AdsManager ads = AdsManager.Instance;
        foreach (IAdProvider provider in new[] { ads.Banner!, ads.Interstitial!, ads.Rewarded! })
        {
            provider.OnRevenueEvent += (adType, value) => _host.Post(() => OnRevenue(adType, value));
            provider.OnShowEvent += (adType, eventType) =>
            {
                if (eventType == AdEvents.Shown)
                {
                    _host.Post(() => OnAdsShown(adType));
                }
            };
        }
        // Banners are left out because their start is taken from the Loaded event below.
        foreach (IAdProvider provider in new[] { ads.Interstitial!, ads.Rewarded! })
        {
            // The dictionary is read inside the posted call, so loads posted earlier are already
            // in it. With no load so far, the report gets null.
            provider.OnStartShowEvent += (adType, placement) =>
                _host.Post(() => AnalyticsHelper.Ads.TrackAdStartsShow(NameOf(adType), placement.Placement, _lastLoadedInfo.GetValueOrDefault(adType)));
            provider.OnPreloadSuccess += (adType, seconds) =>
                _host.Post(() => AnalyticsHelper.Ads.TrackAdPreloadEvent(adType.ToString(), seconds));
        }
        // A banner shows what it has loaded, so loading is its start.
        OutsideServices.Current.Ads.Banner.Loaded += ad =>
            _host.Post(() => AnalyticsHelper.Ads.TrackAdStartsShow(NameOf(AdTypes.Banner), AdConst.BannerGameScreen, ad));
    }

    /// <summary>
    /// TrackAdRevenuePaidEvent posts its work once more, so the steps after it must not count on
    /// the new totals in RevenueInfo.
    /// </summary>
    private void OnRevenue(AdTypes adType, double value)
    {
        analytics.TrackAdRevenuePaidEvent(adType, value);
        AnalyticsHelper.Revenue.AddRevenueForAPeriod(value);
        UpdateSegmentValues(adType, value);
    }

    /// <summary>The service reports the same ad repeatedly until it is shown.</summary>
    private void OnAdLoadedBiEvent(AdTypes adType, AdInfo ad)
    {
        // Compare before storing, or the ad would be compared with itself and no load would be
        // reported. With no entry SameAs gets null and gives false, so a first load is sent. A
        // repeat that differs just in its waterfall, say 300 ms and then 900 ms of latency, is
        // not.
        bool isKnown = _biLoadedInfo.GetValueOrDefault(adType).SameAs(ad);
        _biLoadedInfo[adType] = ad;
        if (!isKnown)
        {
            BiEvents?.SendAdLoadedEvent(NameOf(adType), "success", (float)ad.Revenue, ad.ToBiEventsMap());
        }
    }
}
