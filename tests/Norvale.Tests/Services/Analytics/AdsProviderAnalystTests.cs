/*
 * Follows rewarded ads through the analytics events they cause, from the request and the load to
 * the show, the finish and the revenue. A recording provider joins the running game, two ads are
 * played one after the other, and the records of each are joined into one text that is searched
 * for the expected lines. Along the way it checks that a combined event is sent only once, and
 * that the last show time and the segmentation attribute are kept up to date.
 */
using Ads.Interfaces;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Tests;

public sealed class AdsProviderAnalystTests
{
    [Fact]
    public void ARewardedAdIsFollowedFromItsLoadingToWhatItBrings()
    {
        // Filled inside prepare, because the scripted mediation has to be in place before the game
        // starts.
        ScriptedAds ads = null!;
        using StartedGame game = new(prepare: () =>
        {
            ads = new ScriptedAds();
            StartedGame.BeAt(30);
        });
        IAdPlacement placement = AdsManager.Instance.GetPlacement(AdConst.RewardedShop)!;
        ScriptedAds.WaitUntil(game.Host, () => placement.CanShow);
        // The first event needs a revenue of 0.5, which ads that bring 0 never reach. The second
        // needs one rewarded ad and level 29, and both hold as soon as the first ad has been
        // shown.
        GameSettings.Instance.AnalyticsSettings.CombinedEvents =
        [
            new() { EventName = "too_early", Conditions = { ["a"] = new AdRevenueCombinedEventConditionComponent { Total = 0.5 } } },
            new()
            {
                EventName = "one_ad_at_level_29",
                Conditions =
                {
                    ["a"] = new AdRewardedShownCombinedEventConditionComponent { Count = 1 },
                    ["b"] = new CompleteLevelCombinedEventConditionComponent { LevelId = 29 },
                },
            },
        ];
        RecordingAnalyticsProvider provider = RecordingAnalyticsProvider.Join();
        DateTime before = game.Host.Clock.LocalNow;
        for (int i = 0; i < 2; i++)
        {
            ScriptedAds.WaitUntil(game.Host, () => placement.CanShow);
            // Drops the loading events of this ad, so that the story starts with its showing.
            provider.Clear();
            AdsManager.Instance.Rewarded!.Show(placement);
            ads.End(game.Host, isWatched: true);
            // Waits for both closing records, as the checks below need the two of them.
            ScriptedAds.WaitUntil(game.Host, () => provider.Records.Count(static record => record.Name is "total_revenue" or "ad_finished") == 2);
            string story = Story(provider);
            Assert.Contains("ad_show_rewarded {placement: RewardedShop, user_level: 29, additional_info: {", story);
            Assert.Contains("ad_started {ad_type: rewarded, placement: RewardedShop, status: success, additional_info: {", story);
            Assert.Contains("ad_finished {ad_type: rewarded, placement: RewardedShop, revenue: 0.00000000, additional_info: {", story);
            Assert.Contains("ad_revenue_rewarded {value: 0, currency: USD}", story);
            // Only the first ad completes the combined event; the second must not send it again.
            Assert.Equal(i == 0, story.Contains("one_ad_at_level_29", StringComparison.Ordinal));
            Assert.DoesNotContain("too_early", story);
        }
        ScriptedAds.WaitUntil(game.Host, () => placement.CanShow); // the next one has loaded
        Assert.Contains("ad_loaded {ad_type: rewarded, status: success, revenue: 0.00000000, additional_info: ", Story(provider));
        // The records are joined by line breaks, and (?s) lets the dot run across them, so this
        // proves that the request came before the load.
        Assert.Matches("(?s)ad_request_rewarded {request_load: success}.*ad_loaded", Story(provider));
        Assert.InRange(AdPlacements.LastRewardedShowTime, before, game.Host.Clock.LocalNow);
        // The key of the value has counted both ads.
        Assert.Equal(2, Segment.Instance.Get<CompositeDateAttributeArray>(AttributeNames.EcpmRewarded).GetValue().Key);
    }

    private static string Story(RecordingAnalyticsProvider provider) => string.Join('\n', provider.Records);
}
