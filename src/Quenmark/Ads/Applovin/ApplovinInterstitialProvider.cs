/*
 * Fixes the type to Interstitial; the base class does the rest.
 */
using Ads.Enums;
using Platform.Advertising;

namespace Ads.Applovin;

public sealed class ApplovinInterstitialProvider(IFullscreenAds ads, string adUnitId) : ApplovinFullscreenProvider(ads, adUnitId, AdTypes.Interstitial);
