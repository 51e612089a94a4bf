/*
 * Checks shop offers by building them in code, showing them through pooled views and reading back
 * the captions, rows and pictures that result. The constructor starts a headless game for the test
 * and puts a column among its dialogs; Show takes a view from the pool into that column, binds an
 * offer to it and lets a second pass. MakeOffer supplies initialized offers, which some tests
 * change further before showing them. Pool, settings, ads manager and player are reached through
 * static members, so a test depends on the game started for it.
 */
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
        // The column joins the running scene, so that stepping the host reaches the views inside
        // it and taps can land on them.
        StartedGame.Dialogs.Add(_list);
    }

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Follows two offers that are paid for by watching ads. They give 10 coins for two ads and
    /// 1000 coins for one, so an ad credited to the wrong offer would show in the coins as well as
    /// in the counter.
    /// </summary>
    [Fact]
    public void TwoAdsPayForABundleAndOnlyForThatOne()
    {
        ScriptedAds.WaitUntil(_host, static () => AdsManager.Instance.GetPlacement(AdConst.RewardedShop)!.CanShow);
        int coins = Player.Coins;
        ShopItemPoolItemBase wanted = Show(MakeOffer("wanted", 10, 2)), other = Show(MakeOffer("other", 1000, 1));
        // Were this click kept until the connection returns, the first ad watched below could pay
        // out the 1000 coins of the other offer.
        _host.Device.Reachability = Reachability.None;
        other.FindAll<ShopRewardedButton>().Single().Click(); // in vain, and forgotten
        _host.Device.Reachability = Reachability.LocalNetwork;
        // Each round reads the counter first and only then, in the first two rounds, watches an
        // ad. The list therefore holds the counter before, between and after the two ads; it ends
        // at 0/2 because the payment starts the count anew.
        Assert.Equal([" 0/2", " 1/2", " 0/2"], Enumerable.Range(0, 3).Select(watched =>
        {
            string text = wanted.FindAll<ShopRewardedButton>().Single().Caption!.Text;
            if (watched < 2)
            {
                // Checked before both ads, so the second check proves that one ad out of two pays
                // nothing.
                Assert.Equal(coins, Player.Coins);
                _host.Tap(wanted.FindAll<ShopRewardedButton>().Single());
                _host.Step();
                wanted.UpdateLanguage(); // makes another button while the ad plays
                // The reward arrives after the tapped button has been replaced, so the progress
                // must not hang on that button. For the same reason the button is looked up afresh
                // wherever it is needed.
                _ads.End(_host, isWatched: true);
                ScriptedAds.WaitUntil(_host, static () => AdsManager.Instance.GetPlacement(AdConst.RewardedShop)!.CanShow);
                _host.StepFor(1);
            }
            // Cuts off the word in front of the counter: "Watch 1/2" becomes " 1/2", with its
            // space.
            return text["Watch".Length..];
        }));
        Assert.Equal(coins + 10, Player.Coins);
        Assert.Single(other.FindAll<ShopRewardedButton>());
    }

    /// <summary>
    /// A view that goes back to the pool in the middle of its tweens must not pass their state on
    /// to the next offer. Both tweens last one second and are cut off after half of it, with the
    /// view partly faded and partly shrunk.
    /// </summary>
    [Fact]
    public void AnEntryThatFadedAfterItsPurchaseIsWholeAgain()
    {
        ShopItemPoolItemBase view = Show(MakeOffer("a", 10, 0));
        float height = view.Size.Y;
        view.FadeTo(0, 1);
        view.TweenTo(Node.TweenablePreferredSize, new System.Numerics.Vector2(view.Size.X, 0), 1);
        _host.StepFor(0.5f);
        ShopPool.Instance.ReleasePoolItem(view);
        // Unless the pool hands out the very same view again, the checks below would say nothing
        // about reuse.
        Assert.Same(view, Show(MakeOffer("b", 20, 0)));
        // Gives a tween that survived the release time to run to its end and spoil the alpha or
        // the height.
        _host.StepFor(1);
        Assert.Equal((1, height, "20"), (view.Alpha, view.Size.Y, view.FindAll<ShopRow>().Single().Title.Text));
    }

    /// <summary>
    /// The number takes that many items from the front of the list: 1 gives coins alone, 3 gives
    /// coins, NoAds and the lamp, 6 gives them all.
    /// </summary>
    [Theory]
    [InlineData(nameof(ShopItem.SmallOfferItem), 1)]
    [InlineData(nameof(ShopItem.ShopDisableAdsItem), 1)]
    [InlineData(nameof(ShopItem.LargeOfferItem), 3)]
    [InlineData(nameof(ShopItem.LargeOfferItem), 6)]
    public void EverythingThatAnOfferConfiguresShowsAndNothingCoversAnother(string viewType, int kinds)
    {
        PlayerItem[] items = [PlayerItem.Coins, PlayerItem.NoAds, PlayerItem.Lamp, PlayerItem.Finger, PlayerItem.Plane, PlayerItem.Parachute];
        SaleOffer offer = MakeOffer("all", 10, 0);
        offer.ViewType = viewType;
        offer.Containers = [.. items.Take(kinds).Select(static item => new StoreContainer { Type = item, Amount = 5, Description = Say("Keine Werbung") })];
        offer.DescriptionPayment!.OldPayment = new() { Id = "old", Price = "12.77 $" };
        Art picture = Assets.Icon("coin");
        string[] pictures = [ViewElementKeys.ShopBackground, ViewElementKeys.ShopAdditionalBackground, ViewElementKeys.ShopButton, ViewElementKeys.ShopSticker];
        Show(offer);
        foreach ((string key, string text) in new[] { (ViewElementKeys.ShopTitle, "Bag"), (ViewElementKeys.ShopSticker, "-40%") })
        {
            offer.ViewElements[key].Text = Say(text);
        }
        // The texts were set after the first showing, so the list is emptied and the offer bound
        // once more before the view is checked.
        _list.DestroyChildren();
        ShopItemPoolItemBase view = Show(offer);
        Assert.Empty(ScreenFaults.Find(_host, view));
        // The price is configured as "12.77 $" but shown with the currency sign in front.
        Assert.Equal(["$12.77"], view.FindAll<OldPrice>().ConvertAll(static price => TextOf(price)));
        Assert.Equal("-40%", view.FindAll<Sticker>().Single().Caption.Text);

        foreach (string key in pictures)
        {
            offer.ViewElements[key].Icon = new() { LoadedFile = picture };
        }
        // The pictures were changed on an offer that is already bound; UpdateLanguage has to bring
        // them into the same view without another ReInit.
        view.UpdateLanguage();
        // One picture is expected for each of the four keys, so a key that is ignored or drawn
        // twice changes the count.
        Assert.Equal(pictures.Length, view.FindAll<Picture>().Count(shown => shown.Art == picture));
    }

    [Fact]
    public void AnOfferThatCannotShowLeavesTheOthersAlone()
    {
        SaleOffer wrong = MakeOffer("wrong", 10, 0);
        wrong.ViewType = nameof(ShopItem.OffersSet);
        // Put in front of the others, so that a failure on this offer would come before any of
        // them is shown.
        GameSettings.Instance.StoreScreenSettings.ValidatedBundleItems.Insert(0, wrong);
        BaseDialogController shop = StartedGame.Dialogs.ShowShopDialog("")!;
        Assert.Equal(GameSettings.Instance.StoreScreenSettings.ValidatedBundleItems.Count - 1, shop.FindAll<ShopItemPoolItemBase>().Count);

        wrong.ViewType = nameof(ShopItem.ShopDisableAdsItem);
        // Both offers hold 10 coins, so a second row would appear as another "10" in the list.
        Assert.Equal(["10"], TitlesOf(wrong, MakeOffer("a", 10, 0)));
        Assert.Equal(["20"], TitlesOf(MakeOffer("b", 20, 0)));

        List<string> TitlesOf(params SaleOffer[] offers)
        {
            SaleOffersSet set = new() { Offers = [.. offers] };
            set.Initialize();
            BaseDialogController dialog = StartedGame.Dialogs.ShowPlacementSaleDialog(set, "", "")!;
            List<string> titles = dialog.FindAll<ShopRow>().ConvertAll(static row => row.Title.Text);
            // The titles are read before this close, which skips the animation so that the next
            // call can follow without stepping the host.
            dialog.CloseDialog(withAnimation: false);
            return titles;
        }
    }

    /// <summary>
    /// The places are looked up by the number of cells: two cells stand at x -50 and 50, a single
    /// one at 0. A second ReInit replaces the cells of the first, and the amount goes into the
    /// format, so 2 becomes "x2".
    /// </summary>
    [Fact]
    public void CellsStandAtThePlacesForTheirNumber()
    {
        ShopHints hints = new(new() { [1] = [new(0, 5)], [2] = [new(-50, 0), new(50, 0)] }, "x{0}");
        hints.ReInit([new PlayerItemInfo { Type = PlayerItem.Lamp, Amount = 2 }, new PlayerItemInfo { Type = PlayerItem.Plane, Amount = 1 }]);
        Assert.Equal([("x2", -50f), ("x1", 50f)], Shown());
        // ReInit takes an offer as well as a list of items; the offer's only container, 10 coins,
        // gives one cell.
        hints.ReInit(MakeOffer("a", 10, 0));
        Assert.Equal([("x10", 0f)], Shown());

        IEnumerable<(string, float)> Shown() => hints.FindAll<ShopHintView>().Select(static view => (view.Amount.Text, view.Position.X));
    }

    private static LocaleContainer Say(string text) => new() { Locales = [new() { Language = "en", Value = text }] };

    /// <summary>
    /// Removes the no-break tags, which are part of the label's text, so that tests can compare
    /// what a player reads.
    /// </summary>
    private static string TextOf(Label label) => label.Text.Replace("<nobr>", "").Replace("</nobr>", "");

    /// <summary>
    /// With zero ads there is no rewarded payment at all, which leaves the purchase as the only way
    /// to pay. Initialize runs last, when payment and containers are in place.
    /// </summary>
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

    /// <summary>
    /// The second at the end lets the layout and any opening animation settle before a test
    /// measures or taps the view.
    /// </summary>
    private ShopItemPoolItemBase Show(SaleOffer offer)
    {
        ShopItemPoolItemBase view = ShopPool.Instance.GetPoolItem(offer.ViewEnumType, _list)!;
        view.ReInit(offer, ShopItemType.ShopPanel, new PurchasesCallback());
        _host.StepFor(1);
        return view;
    }
}
