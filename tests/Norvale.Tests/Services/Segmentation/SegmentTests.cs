/*
 * Checks how player attributes, conditions over them and the resulting segments work together.
 * Tests set attributes on the shared Segment instance, give it conditions through Configure, and
 * compare the reports that one round of UpdateSegments produces. Others evaluate a condition
 * directly. The game from ConfiguredGame is created before each test and disposed after it.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Ads;
using Norvale.Services.Purchases;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Tests;

public sealed class SegmentTests : IDisposable
{
    private readonly ConfiguredGame _game = new();

    /// <summary>
    /// The prefix goes in front of the analytics name, so "poor" is reported as "seg_poor".
    /// </summary>
    public SegmentTests() => _game.Settings.SegmentationSettings.AnalyticsPrefix = "seg_";

    private static IntegerAttribute Coins => Segment.Instance.Get<IntegerAttribute>(AttributeNames.Coins);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EnteringASegmentIsToldOnceEachTime()
    {
        Configure(("[coins] < 50", "poor", "poor"), ("[coins] > 500", "rich", ""));
        // The keywords are reported on every round, but the entry only when the segment was not
        // held the round before. Coins going from 0 to 600 to 20 therefore enter "poor" twice.
        // "rich" has an empty analytics name and so reports no entry.
        Assert.Equal(["nv_fb_segment_keywords poor", "seg_poor"], Update());
        Assert.Equal(["nv_fb_segment_keywords poor"], Update());
        Coins.SetValue(600);
        Assert.Equal(["nv_fb_segment_keywords rich"], Update());
        Coins.SetValue(20);
        Assert.Equal(["nv_fb_segment_keywords poor", "seg_poor"], Update());
        // With no segments left, the keywords are still reported, but empty, which clears the
        // earlier ones.
        Configure();
        Assert.Equal(["nv_fb_segment_keywords "], Update());
    }

    [Fact]
    public void AdsAreChosenByAllSegments()
    {
        AdsManager ads = new();
        _game.Host.StepUntil(ads.Setup());
        // One segment matches in each group, and both count: they are joined as "a;b" in the
        // report and reach the ads as two keywords.
        _game.Settings.SegmentationSettings.Groups =
        [
            new SegmentGroup { Segments = [new SegmentModel { Condition = "[coins] == 0", Segment = "a" }] },
            new SegmentGroup { Segments = [new SegmentModel { Condition = "[levelid] == 0", Segment = "b" }] },
        ];
        Segment.Instance.Update();
        Assert.Equal(["nv_fb_segment_keywords a;b"], Update());
        Assert.Equal(["a", "b"], OutsideServices.Current.Ads.Keywords);
    }

    [Theory]
    [InlineData("")]
    [InlineData("[gems] > 5")]
    [InlineData("[deviceid] == a")]
    [InlineData("[coins.shows] > 5 &")]
    public void ASlipInAConditionStopsNothing(string condition)
    {
        // The faulty condition comes first, so the second segment is reached only if the fault
        // costs no more than its own segment and a warning.
        Configure((condition, "broken", "broken"), ("[coins] == 0", "poor", ""));
        Assert.Equal(["nv_fb_segment_keywords poor"], Update());
        Assert.Contains(_game.Host.Log.History, static line => line.Kind == LogKind.Warning);
    }

    [Fact]
    public void OffersAreCountedWhereTheyAreKnown()
    {
        SaleOffer bundle = new() { Id = "com.shop.Pack", DescriptionPayment = new StoreDescriptionPayment { CurrentPayment = new StorePaymentItem() } };
        SaleOffersSet set = new() { OfferId = "Spring", Id = "set", Offers = [bundle, bundle] };
        _game.Settings.OffersSettings.Sets = [set];
        Segment.Instance.Update();
        Segment.Instance.OnSaleActivate(bundle);
        Segment.Instance.OnSaleActivate(set);
        // Null must be accepted and not counted: the bundle and the set make two shows, of which
        // one belongs to the pack. The unknown "Autumn" is ignored too. Conditions use the ids in
        // lower case.
        Segment.Instance.OnSaleActivate(null);
        Segment.Instance.OnOfferActivate("Spring");
        Segment.Instance.OnOfferActivate("Autumn");
        Segment.Instance.Update();

        Assert.True(Segment.Instance.ExecuteCondition(
            "[iap.shows] == 2 && [iap.conversion.count] == 2 && [iap_com.shop.pack.allshows] == 1 && [offer_spring] == 1"));
    }

    [Fact]
    public void GroupsAddUpTheirChildren()
    {
        Segment.Instance.Get<IntegerDateAttributeArray>(AttributeNames.HintsLamps).Apply(2);
        Segment.Instance.Get<IntegerDateAttributeArray>(AttributeNames.HintsPlanes).Apply(3);
        Segment.Instance.Get<IntegerAttribute>(AttributeNames.HintsFingersCurrentCount).SetValue(4);
        Segment.Instance.Get<IntegerDateAttributeArray>(AttributeNames.RewardedWheelFortune).Increment();
        // The hints add up to 2 + 3 = 5 used; the 4 in hand are a separate number and stay out of
        // that sum.
        Assert.True(Segment.Instance.ExecuteCondition("[hints] == 5 && [hintscount] == 4 && [rewarded] == 1 && [rewarded.wheelfortune] == 1"));

        Assert.False(Segment.Instance.ExecuteCondition("[store.anypurchaseafterstoreexit]"));
        // Seen by the very next evaluation, with no Update in between.
        PurchasesController.IsPurchased = true;
        Assert.True(Segment.Instance.ExecuteCondition("[store.anypurchaseafterstoreexit]"));
    }

    [Fact]
    public void EveryNameHasItsAttribute()
    {
        Assert.Equal(25, Segment.Instance.GetContainer().Attributes().Count);
        foreach (string name in typeof(AttributeNames).GetFields().Select(static field => (string)field.GetValue(null)!))
        {
            // Names with a brace are patterns to be filled in, and those of the app-open ads are
            // left out as well; the others must each resolve to an attribute.
            if (!name.Contains('{') && !name.StartsWith(AttributeNames.AppOpenAds, StringComparison.Ordinal))
            {
                Assert.NotNull(Segment.Instance.Get(name));
            }
        }
    }

    /// <summary>
    /// Puts all conditions into a single group, replacing the earlier ones, and lets Segment take
    /// them over.
    /// </summary>
    private void Configure(params (string Condition, string Segment, string AnalyticsName)[] segments)
    {
        _game.Settings.SegmentationSettings.Groups =
        [
            new SegmentGroup
            {
                Segments = [.. segments.Select(static segment => new SegmentModel
                {
                    Condition = segment.Condition,
                    Segment = segment.Segment,
                    AnalyticsName = segment.AnalyticsName,
                })],
            },
        ];
        Segment.Instance.Update();
    }

    private string[] Update()
    {
        // Reports from before are taken and dropped, so the result holds just those of this round.
        _game.TakeReports();
        Segment.Instance.UpdateSegments();
        return _game.TakeReports();
    }
}
