/*
 * Checks that ad unit ids fetched from the remote configuration reach an ads manager that is
 * already running. The interstitial and the banner take their new ids, and the rewarded ad in
 * stock is dropped until another has loaded.
 */
using Norvale.Services.Ads;

namespace Norvale.Tests;

public sealed class AdUnitTests
{
    [Fact]
    public void TheConfigurationMayNameOtherAdUnits()
    {
        ScriptedCloud cloud = new();
        using ConfiguredGame game = new(service: cloud);
        // Registers the local mediation, which has to happen before the manager is set up.
        _ = new ScriptedAds();
        AdsManager ads = new();
        game.Host.StepUntil(ads.Setup());
        ScriptedAds.WaitUntil(game.Host, () => ads.IsInitialized);
        Assert.Equal(("", ""), (ads.Interstitial!.GetAdUnitId(), ads.Banner!.GetAdUnitId()));

        ScriptedAds.WaitUntil(game.Host, CanShowRewarded);
        cloud.Values["nv_ad_unit_id_rewarded"] = "rewarded2";
        cloud.Values["nv_ad_unit_id_inter"] = "inter2";
        cloud.Values["nv_ad_unit_id_banner"] = "banner2";
        // Empties the earlier reports, so that the banner id found below must come from this
        // fetch.
        game.TakeReports();
        game.Fetch();
        game.Host.Step(5);
        Assert.Equal(("inter2", "banner2"), (ads.Interstitial.GetAdUnitId(), ads.Banner.GetAdUnitId()));
        Assert.True(ads.Banner.GetBannerLayout().Size.X > 0); // it was made again
        Assert.Contains("nv_ad_unit_id_banner banner2", game.TakeReports());
        Assert.False(CanShowRewarded());
        ScriptedAds.WaitUntil(game.Host, CanShowRewarded); // the next ad comes from the new unit

        bool CanShowRewarded() => ads.GetPlacement(AdConst.RewardedShop)!.CanShow;
    }
}
