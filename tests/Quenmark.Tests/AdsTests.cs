/*
 * Checks how ads are loaded, shown and bid for, against a headless host whose clock and device the
 * tests control. The test class is itself the screen that the local mediation shows ads on, and it
 * ends every break at once. Place gathers the results a placement is given, and Bidder holds bid
 * requests open until a test answers them. Retries and loading need game time, so such tests first
 * put their listener among the kept scene nodes and then step the host.
 */
using Ads.Abstract;
using Ads.Applovin;
using Ads.Enums;
using Helpers;
using Kiln;
using Platform.Advertising;
using QuenMark.AmazonMaxAdapter.Services.Ads.AmazonApplovinMaxAdapter;

namespace Quenmark.Tests;

public sealed class AdsTests : IDisposable, IAdScreen
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EachAttemptWaitsLongerUntilThereIsAnAd()
    {
        Node listener = new();
        _host.Scenes.Kept.Add(listener);
        List<double> loads = [];
        List<float> reports = [];
        PreloadHandler handler = new(listener, () => loads.Add(_host.Clock.Time), reports.Add, 2, 6);
        double before = _host.Clock.Time;
        List<int> waits = [];
        for (int i = 0; i < 8; i++)
        {
            Tell(AdStates.NotReady);
            // Counted after the state is told, so only a load that comes later ends the wait; 100
            // seconds leave room for the longest wait of 64.
            int count = loads.Count;
            _host.StepUntil(() => loads.Count > count, atMostSeconds: 100);
            waits.Add((int)Math.Round(loads[^1] - before));
            before = loads[^1];
        }
        // The waits double from 2 to the first power up to 2 to the sixth, 64, and stay there.
        Assert.Equal([2, 4, 8, 16, 32, 64, 64, 64], waits);
        Tell(AdStates.Ready);
        Tell(AdStates.NotReady);
        Tell(AdStates.Ready);
        // The reported number has no such ceiling: eight failures give 2 to the eighth, 256. Ready
        // starts the count over, so one more failure gives 2.
        Assert.Equal([256, 2], reports);

        void Tell(AdStates state) => handler.Call(state);
    }

    [Fact]
    public void APlacementOfAnotherTypeIsRefusedAtOnce()
    {
        LocalAdMediation mediation = new(this);
        ApplovinInterstitialProvider interstitials = new(mediation.Interstitial, "unit");
        Place own = new(AdTypes.Interstitial), other = new(AdTypes.Rewarded);
        ApplovinInterstitialListener listener = new(mediation.Interstitial);
        _host.Scenes.Kept.Add(listener);
        interstitials.Initialize(listener, [own, other], new ApllovinExtraDataProvider());
        // The refusal of the wrong type needs no step of the host, and it leaves the results of
        // the other placement alone.
        interstitials.Show(other);
        interstitials.Show(own);
        _host.Device.Reachability = Reachability.None;
        interstitials.Show(own);
        Assert.Equal([AdResults.GlobalError], other.Results);
        // With no ad loaded yet the answer is NoAdvertise; once the network is gone, that is told
        // instead.
        Assert.Equal([AdResults.NoAdvertise, AdResults.NoInternet], own.Results);
        _host.Device.Reachability = Reachability.LocalNetwork;

        _host.StepUntil(Wait.Until(() => own.CanShow));
        interstitials.Show(own);
        // Showing uses the ad up at once, before its result is in.
        Assert.False(own.CanShow);
        _host.StepUntil(Wait.Until(() => own.Results.Count == 3));
        Assert.Equal(AdResults.Success, own.Results[^1]); // what is not rewarded counts as soon as it shows
    }

    [Theory]
    [InlineData("remote", "remote")]
    [InlineData("", "own")]
    [InlineData(null, "own")]
    public void AnAdUnitOfTheConfigurationComesFirst(string? configured, string expected)
    {
        AdsUnitIdExternalProvider units = new(new() { [AdTypes.Banner] = new AdUnitIdInfo("own", () => configured) });
        // An empty or missing configured id falls back to the built-in one, and a type without an
        // entry is reported as not contained.
        Assert.Equal((expected, false), (units.GetAdUnitId(AdTypes.Banner), units.ContainsAdUnitId(AdTypes.Rewarded)));
    }

    [Fact]
    public void ExtraDataAreOneLine()
    {
        ApllovinExtraDataProvider data = new();
        data.SetExtraData("fbase_id", "a");
        data.SetExtraData("lvl", "1");
        // Setting a name again replaces its value, so "lvl" occurs once in the line.
        data.SetExtraData("lvl", "2");
        Assert.Equal("fbase_id:a;lvl:2", data.GetExtraData());
        data.RemoveExtraData("fbase_id");
        Assert.Equal("lvl:2", data.GetExtraData());
    }

    [Theory]
    [InlineData(false, 320, "phone")]
    [InlineData(true, 728, "tablet")]
    public void ABidGoesToTheAdUnitThatCountsWhenItComes(bool isTablet, int width, string slot)
    {
        LocalAdMediation mediation = new(this) { IsTablet = isTablet };
        Bidder bidder = new();
        AmazonMaxAdapter adapter = new(new AmazonAdSettings(AmazonBannerSlotId: "phone", AmazonBannerTabletSlotId: "tablet"), bidder, mediation);
        adapter.Initialize("inter", "rewarded", "banner");
        adapter.RequestAllAds();
        // Until the bidder is initialized a request for all ads asks for nothing, and the caller
        // has to repeat it.
        Assert.Empty(bidder.Requests);
        bidder.IsInitialized = true;
        adapter.RequestAllAds();
        Assert.Equal((3, width, slot), (bidder.Requests.Count, bidder.Requests[0].Request.Width, bidder.Requests[0].Request.SlotId));

        // The id changes between request and answer. The bid must land under "banner2", because it
        // is looked up when the answer comes.
        adapter.UpdateBannerAdUnitId("banner2");
        bidder.Requests[0].OnSuccess("bid");
        bidder.Requests[2].OnFailure("none");
        Assert.Equal("bid", mediation.Banner.LocalExtraParameters[("banner2", "amazon_ad_response")]);
        Assert.Equal("none", mediation.Rewarded.LocalExtraParameters[("rewarded", "amazon_ad_error")]);
    }

    Task<bool> IAdScreen.ShowBreak(bool isRewarded) => Task.FromResult(true);

    void IAdScreen.ShowBanner(BannerPlace place)
    {
    }

    void IAdScreen.HideBanner()
    {
    }

    private sealed class Place : BaseAdPlacement
    {
        /// <summary>
        /// Property initializers run before the constructor's body, so Results exists when its Add
        /// is subscribed.
        /// </summary>
        public Place(AdTypes adType) : base("place", adType) => OnResult += Results.Add;

        public List<AdResults> Results { get; } = [];
    }

    private sealed class Bidder : IHeaderBidding, IDisposable
    {
        public List<(BidRequest Request, Action<object> OnSuccess, Action<object> OnFailure)> Requests { get; } = [];

        public bool IsInitialized { get; set; }

        public void Initialize(string appId)
        {
        }

        public void SetMediationNetwork(string name)
        {
        }

        public IDisposable RequestBid(BidRequest request, Action<object> onSuccess, Action<object> onFailure)
        {
            // Both callbacks are kept, so the test picks the moment and the outcome; disposing the
            // returned object cancels nothing.
            Requests.Add((request, onSuccess, onFailure));
            return this;
        }

        public void Dispose()
        {
        }
    }
}
