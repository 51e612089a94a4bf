/*
 * Turns the service's calls about an interstitial into states, results and events; being displayed
 * already counts as success, since no reward is awaited.
 */
using Ads.Abstract;
using Ads.Enums;
using Platform.Advertising;

namespace Ads.Applovin;

public class ApplovinInterstitialListener : BaseMonoAdListener
{
    public ApplovinInterstitialListener(IFullscreenAds ads)
    {
        ListenToLoading(ads);
        ads.Displayed += ad => Post(() =>
        {
            // The state goes first, so placements hear that the ad is used up before the success
            // is told.
            Tell(AdStates.NotReady);
            Tell(AdResults.Success);
            Tell(AdEvents.Shown);
            TellRevenue(ad);
        });
        ads.DisplayFailed += (_, _) => Post(() => Tell(AdResults.Fail));
        ads.Hidden += _ => Post(() =>
        {
            Tell(AdStates.NotReady);
            Tell(AdEvents.Hide);
        });
    }
}

/// <summary>Ads while the game opens are told of in the same way.</summary>
public sealed class ApplovinAppOpenListener(IFullscreenAds ads) : ApplovinInterstitialListener(ads);
