/*
 * Fetches bids and attaches each answer, or its error, to an ad unit of the mediation service as a
 * local extra parameter. Initialize comes first, as it sets the ad unit ids and starts the
 * bidding. RequestAllAds does nothing until the bidding is ready, while the single requests make
 * no such check. All requests end in Request, and the Update methods also reach those still under
 * way.
 */
using Platform.Advertising;

namespace QuenMark.AmazonMaxAdapter.Services.Ads.AmazonApplovinMaxAdapter;

/// <summary>Asks the bidding partner once for each kind of ad, and hands its answers to the mediation service.</summary>
public sealed class AmazonMaxAdapter(AmazonAdSettings settings, IHeaderBidding bidding, IAdMediation mediation)
{
    private const string MediationNetwork = "MAX", ResponseKey = "amazon_ad_response", ErrorKey = "amazon_ad_error";
    private const int VideoWidth = 320, VideoHeight = 480;

    // Bids come back on any thread, and go to the ad unit that counts then.
    private volatile string _maxInterstitialAdId = "", _maxVideoAdId = "", _maxBannerAdId = "";
    /// <summary>
    /// Held so that the next banner request can dispose of this one; the other requests are not
    /// kept.
    /// </summary>
    private IDisposable? _bannerAdRequest;

    public bool IsInitialized => bidding.IsInitialized;

    public void Initialize(string interstitialAdUnitId, string rewardedAdUnitId, string bannerAdUnitId)
    {
        (_maxInterstitialAdId, _maxVideoAdId, _maxBannerAdId) = (interstitialAdUnitId, rewardedAdUnitId, bannerAdUnitId);
        // The ad unit ids are in place before the bidding starts, so an early answer finds them.
        bidding.Initialize(settings.AppId);
        bidding.SetMediationNetwork(MediationNetwork);
    }

    public void UpdateInterstitialAdUnitId(string id) => _maxInterstitialAdId = id;

    public void UpdateRewardedAdUnitId(string id) => _maxVideoAdId = id;

    public void UpdateBannerAdUnitId(string id) => _maxBannerAdId = id;

    public void RequestAllAds()
    {
        if (IsInitialized)
        {
            RequestBanner();
            RequestInterstitialVideo();
            RequestRewardedVideo();
        }
    }

    public void RequestBanner()
    {
        _bannerAdRequest?.Dispose();
        // Tablets have a slot and size of their own, 728 by 90 instead of 320 by 50.
        BidRequest request = mediation.IsTablet
            ? new BidRequest(BidKind.Banner, settings.AmazonBannerTabletSlotId, 728, 90)
            : new BidRequest(BidKind.Banner, settings.AmazonBannerSlotId, 320, 50);
        _bannerAdRequest = Request(request, mediation.Banner, () => _maxBannerAdId);
    }

    public void RequestInterstitialVideo() => Request(
        new BidRequest(BidKind.Video, settings.AmazonInterstitialVideoSlotId, VideoWidth, VideoHeight), mediation.Interstitial, () => _maxInterstitialAdId);

    public void RequestRewardedVideo() => Request(
        new BidRequest(BidKind.Video, settings.AmazonRewardedVideoSlotId, VideoWidth, VideoHeight), mediation.Rewarded, () => _maxVideoAdId);

    /// <summary>
    /// Writes to the same ad unit and keys as RequestInterstitialVideo, and is not part of
    /// RequestAllAds.
    /// </summary>
    public void RequestInterstitial() =>
        Request(new BidRequest(BidKind.Interstitial, settings.AmazonInterstitialSlotId), mediation.Interstitial, () => _maxInterstitialAdId);

    /// <summary>
    /// Takes a function instead of an id, since an id read now could be out of date when the bid
    /// comes back.
    /// </summary>
    private IDisposable Request(BidRequest request, IAdFormat ads, Func<string> getAdUnitId) => bidding.RequestBid(
        request,
        response => ads.SetLocalExtraParameter(getAdUnitId(), ResponseKey, response),
        error => ads.SetLocalExtraParameter(getAdUnitId(), ErrorKey, error));
}
