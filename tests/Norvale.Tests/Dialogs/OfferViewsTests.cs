using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Pools;
using Norvale.Services.Purchases;

namespace Norvale.Tests;

public sealed class OfferViewsTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly ScriptedAds _ads;
    private readonly StartedGame _game;
    private readonly Column _list = new() { Spacing = 20 };

    public OfferViewsTests()
    {
        _ads = new ScriptedAds();
        _game = new StartedGame(_host, static () => StartedGame.BeAt(30));
        StartedGame.Dialogs.Add(_list);
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TwoAdsPayForABundleAndOnlyForThatOne()
    {
        ScriptedAds.WaitUntil(_host, static () => AdsManager.Instance.GetPlacement(AdConst.RewardedShop)!.CanShow);
        int coins = Player.Coins;
        ShopItemPoolItemBase wanted = Show(MakeOffer("wanted", 10, 2)), other = Show(MakeOffer("other", 1000, 1));
        _host.Device.Reachability = Reachability.None;
        other.FindAll<ShopRewardedButton>().Single().Click(); // in vain, and forgotten
        _host.Device.Reachability = Reachability.LocalNetwork;
        Assert.Equal([" 0/2", " 1/2", " 0/2"], Enumerable.Range(0, 3).Select(watched =>
        {
            string text = wanted.FindAll<ShopRewardedButton>().Single().Caption!.Text;
            if (watched < 2)
            {
                Assert.Equal(coins, Player.Coins);
                _host.Tap(wanted.FindAll<ShopRewardedButton>().Single());
                _host.Step();
                wanted.UpdateLanguage(); // makes another button while the ad plays
                _ads.End(_host, isWatched: true);
                ScriptedAds.WaitUntil(_host, static () => AdsManager.Instance.GetPlacement(AdConst.RewardedShop)!.CanShow);
                _host.StepFor(1);
            }
            return text["Watch".Length..];
        }));
        Assert.Equal(coins + 10, Player.Coins);
        Assert.Single(other.FindAll<ShopRewardedButton>());
    }

    [Fact]
    public void AnEntryThatFadedAfterItsPurchaseIsWholeAgain()
    {
        ShopItemPoolItemBase view = Show(MakeOffer("a", 10, 0));
        float height = view.Size.Y;
        view.FadeTo(0, 1);
        view.TweenTo(Node.TweenablePreferredSize, new System.Numerics.Vector2(view.Size.X, 0), 1);
        _host.StepFor(0.5f);
        ShopPool.Instance.ReleasePoolItem(view);
        Assert.Same(view, Show(MakeOffer("b", 20, 0)));
        _host.StepFor(1);
        Assert.Equal((1, height, "20"), (view.Alpha, view.Size.Y, view.FindAll<ShopRow>().Single().Title.Text));
    }

    private static SaleOffer MakeOffer(string id, int coins, int ads)
    {
        SaleOffer offer = new()
        {
            Id = id,
            ViewType = nameof(ShopItem.SmallOfferItem),
            DescriptionPayment = new()
            {
                CurrentPayment = new() { Id = id, Price = "1 $", ProductType = "Consumable" },
                RewardedPayment = ads == 0 ? null : new() { RewardedCount = ads },
            },
            Containers = [new() { Type = PlayerItem.Coins, Amount = coins }],
        };
        offer.Initialize();
        return offer;
    }

    private ShopItemPoolItemBase Show(SaleOffer offer)
    {
        ShopItemPoolItemBase view = ShopPool.Instance.GetPoolItem(offer.ViewEnumType, _list)!;
        view.ReInit(offer, ShopItemType.ShopPanel, new PurchasesCallback());
        _host.StepFor(1);
        return view;
    }
}
