/*
 * Fixes the type to Rewarded, and inherits loading and showing.
 */
using Ads.Enums;
using Platform.Advertising;

namespace Ads.Applovin;

public sealed class ApplovinRewardedProvider(IFullscreenAds ads, string adUnitId) : ApplovinFullscreenProvider(ads, adUnitId, AdTypes.Rewarded);
