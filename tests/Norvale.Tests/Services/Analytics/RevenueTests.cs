/*
 * Checks how money from ads and purchases is added up and reported, and how ads shown are counted.
 * All tests work on one configured game whose launch reports are thrown away first, then compare
 * what TakeReports gives after each step. Ad revenue goes out with the next step of the host,
 * while purchases and periods are reported within the call. Periods and months are crossed by
 * moving the calendar, without stepping through the time.
 */
using Ads.Abstract;
using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.EventsCounter;

namespace Norvale.Tests;

public sealed class RevenueTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    public RevenueTests() => _game.TakeReports();

    private static AnalyticsController Analytics => AnalyticsController.Instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AThresholdIsToldWhenItIsPassed()
    {
        _game.Settings.AnalyticsSettings.RevenueEvents = [new RevenueEventsInfo { Revenue = 0.5f, Event = "half" }];
        // Paid from another thread, as the report may not come from the game's own. It is held
        // back until the host steps, so the reading before that is empty.
        Task.Run(() => Analytics.TrackAdRevenuePaidEvent(AdTypes.Banner, 0.5)).Wait();
        Assert.Empty(_game.TakeReports());
        _game.Host.Step();
        Assert.Equal(Money("ad_revenue_banner", "ad_revenue", "total_revenue").Select(static line => line + "0.5, currency: USD}"), _game.TakeReports());

        Analytics.TrackAdRevenuePaidEvent(AdTypes.AppOpen, 0.25);
        _game.Host.Step();
        Assert.DoesNotContain("half", _game.TakeReports()); // it was reached exactly, and never crossed

        _game.Settings.AnalyticsSettings.RevenueEvents = [new RevenueEventsInfo { Revenue = 0.8f, Event = "more" }];
        // The total goes from 0.75 to 1 and passes 0.8 on the way. The event comes third, after
        // the two lines for ad revenue.
        Analytics.TrackAdRevenuePaidEvent(AdTypes.Rewarded, 0.25);
        _game.Host.Step();
        Assert.Equal("more", _game.TakeReports()[2]);
        // The total is 0.5 + 0.25 + 0.25 and includes the app open ad, which is in none of the
        // three other sums. These fractions are exact in binary, so they can be compared without a
        // tolerance.
        Assert.Equal((1, 0.5, 0.25, 0), (
            RevenueInfo.Instance.TotalAdRevenue, RevenueInfo.Instance.BannerAdRevenue,
            RevenueInfo.Instance.RewardedAdRevenue, RevenueInfo.Instance.InterstitialAdRevenue));

        // Gives the common beginning of a money line; the caller adds the amount and the closing
        // part.
        static IEnumerable<string> Money(params string[] names) => names.Select(static name => name + " {value: ");
    }

    [Fact]
    public void PurchasesOfAMonthAddUp()
    {
        // Before the first purchase there is no month to report, so nothing is told.
        AnalyticsHelper.Shop.TrackMonthIapProperty();
        Assert.Empty(_game.TakeReports());
        AnalyticsHelper.Shop.TrackIapProperty(2);
        // 30 days are enough to put the first purchase outside the month: the month starts again
        // at 5 with one purchase, while the total goes on to 2 + 5 = 7 with two.
        _game.Host.Calendar.SetUtcNow(_game.Host.Clock.UtcNow.AddDays(30));
        _game.TakeReports();
        AnalyticsHelper.Shop.TrackIapProperty(5);
        Assert.Equal(
            [
                "nv_month_iap_revenue 5", "nv_month_iap_count 1", "nv_total_iap_revenue 7", "nv_total_iap_count 2",
                "total_revenue {value: 5, currency: USD}",
            ],
            _game.TakeReports());
    }

    [Fact]
    public void EachPeriodReportsWhatItBrought()
    {
        TimeRevenueEventInfo period = _game.Settings.AnalyticsSettings.TimeRevenueEvent;
        AnalyticsHelper.Revenue.AddRevenueForAPeriod(0.5);
        Assert.Empty(Check(hoursLater: 0)); // no period is configured
        (period.DelayHours, period.EventName) = (24, "daily");
        // The first check with a period set only starts it, however many hours have gone by.
        Assert.Empty(Check(hoursLater: 100)); // the first one begins
        AnalyticsHelper.Revenue.AddRevenueForAPeriod(0.25);
        Assert.Empty(Check(hoursLater: 23));
        // 23 + 1 hours make the full 24, and reaching the limit is enough. The 0.5 earned before
        // the period was configured is included: 0.5 + 0.25 = 0.75.
        Assert.Equal(["daily {value: 0.75, currency: USD}"], Check(hoursLater: 1));
        // The report emptied the sum, so this one says 0. Though 50 hours hold two periods of 24,
        // one report is made.
        Assert.Equal(["daily {value: 0, currency: USD}"], Check(hoursLater: 50));

        // Moves the clock and asks for the check directly, so no frame of the host runs in
        // between.
        string[] Check(int hoursLater)
        {
            _game.Host.Calendar.SetUtcNow(_game.Host.Clock.UtcNow.AddHours(hoursLater));
            AnalyticsHelper.Revenue.CheckTimeForAPeriodRevenueAndTrackIfNeed();
            return _game.TakeReports();
        }
    }

    [Fact]
    public void AdsSeenAreCounted()
    {
        GameEventsCounter counter = new();
        _game.Host.StepUntil(counter.Setup());
        // Subscribed before the ads are shown, so that both shows are heard.
        counter.SubscribeToEvents();
        int changes = 0;
        AdsGameEventsCounter.OnRewardedSuccessShowCountChanged += () => changes++;

        ScriptedAds player = new();
        AdsManager ads = new();
        _game.Host.StepUntil(ads.Setup());
        IAdPlacement wheel = ads.GetPlacement(AdConst.RewardedWheelFortune)!, levelComplete = ads.GetPlacement(AdConst.FullscreenLevelComplete)!;
        for (int i = 0; i < 2; i++)
        {
            // The placement has to become ready again before the second show.
            ScriptedAds.WaitUntil(_game.Host, () => wheel.CanShow);
            ads.Rewarded!.Show(wheel);
            // Both ads end with isWatched false and still count as shown in the checks below.
            player.End(_game.Host, isWatched: false);
        }
        // The failed result adds nothing, so the two results leave the count at 1.
        levelComplete.OnResultChange(AdResults.Fail);
        levelComplete.OnResultChange(AdResults.Success);
        // The count changes some time after an ad ends, so the host runs on until both changes
        // have arrived.
        ScriptedAds.WaitUntil(_game.Host, () => changes == 2);

        Assert.Equal((2, 2, 1), (changes, counter.Ads.RewardedSuccessShowCount, counter.Ads.InterstitialOnLevelCompleteSuccessShowCount));
        Assert.Equal(["nv_rewarded_finish 1", "nv_rewarded_finish 2"], _game.TakeReports().Where(static report => report.Contains("rewarded_finish")));
    }

    [Fact]
    public void TheRewardedButtonTellsTheCollectorOnlyOfChanges()
    {
        ReadyPlacement placement = new();
        AnalyticsHelper.Ads.TrackRewardedButtonShow(placement);
        // The button is reported at each show, but ad_available comes once, as the status is still
        // ready.
        AnalyticsHelper.Ads.TrackRewardedButtonShow(placement);
        _game.Host.Device.Reachability = Reachability.None;
        // Ready is passed in, yet no_internet is reported: a missing connection outweighs the
        // given state. The status has now changed, so ad_available is told again.
        AnalyticsHelper.Ads.TrackRewardedButtonChange(placement, AdStates.Ready);
        Assert.Equal(
            [
                "ad_available {ad_type: rewarded, placement: fake, status: ready}",
                "rewarded_button_show {placement: fake, button_state: ready, user_level: 0}",
                "rewarded_button_show {placement: fake, button_state: ready, user_level: 0}",
                "ad_available {ad_type: rewarded, placement: fake, status: no_internet}",
                "rewarded_button_change {placement: fake, button_state: no_internet, user_level: 0}",
            ],
            _game.TakeReports());
    }

    /// <summary>
    /// Can be shown at all times, so that the connection alone decides the state that is reported.
    /// </summary>
    private sealed class ReadyPlacement() : BaseAdPlacement("fake", AdTypes.Rewarded)
    {
        public override bool CanShow => true;
    }
}
