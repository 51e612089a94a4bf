/*
 * Reports loading as usual, and takes a paid impression as the success of the banner, with the
 * revenue told first.
 */
using Ads.Abstract;
using Ads.Enums;
using Platform.Advertising;

namespace Ads.Applovin;

public sealed class ApplovinBannerListener : BaseMonoAdListener
{
    public ApplovinBannerListener(IBannerAds ads)
    {
        ListenToLoading(ads);
        ads.RevenuePaid += ad => Post(() =>
        {
            TellRevenue(ad);
            Tell(AdResults.Success);
        });
    }
}
