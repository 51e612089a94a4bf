/*
 * Plays purchases through a started game on a headless host: a test opens an offer or the shop,
 * presses a price, waits for the store's card, presses Buy and compares the player's possessions
 * with those noted before. Time passes only when the host is stepped, so the waits between presses
 * are part of each scenario. Tests about restarts, languages or slow services dispose or restart
 * the game and put another into the shared field. SlowStore and SlowServices hold back their
 * answers until told, which makes the moments in between testable.
 */
using System.Text.Json;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using Norvale.Services.Purchases;
using Platform.OnlineServices;
using Platform.Store;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Tests;

public sealed class PurchasesTests : IDisposable
{
    /// <summary>
    /// Not readonly, because some tests replace the running game; Dispose then ends whichever one
    /// is current.
    /// </summary>
    private StartedGame _game = new(prepare: static () => StartedGame.BeAt(60));

    /// <summary>
    /// Built anew on each access from the current host, so it stays right after the game has been
    /// replaced.
    /// </summary>
    private Player Player => new(_game.Host);

    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    /// <summary>
    /// Looked up among the kept scenes of the current host, and null while no card is open, which
    /// is what the waits for it rely on.
    /// </summary>
    private static PurchaseCard? Card => Host.Current.Scenes.Kept.FindAll<PurchaseCard>().FirstOrDefault();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnOfferIsBoughtFliesToTheCountersAndCloses()
    {
        // Taken before anything is bought, so that the later checks compare gains and do not
        // depend on the starting amounts.
        int coins = Player.Coins, lamps = Player.Possessions.Hints.HintCount(PlayerItem.Lamp);
        RecordingAnalyticsProvider reports = RecordingAnalyticsProvider.Join();
        Show("harbour_sale");
        Assert.Empty(ScreenFaults.Find(_game.Host, StartedGame.Dialogs.GetCurrentActiveDialog()));
        Player.Press("9.99");
        _game.Host.StepUntil(static () => Card is not null);
        _game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(_game.Host, Card));
        // Going back from the card is a refusal: the coins stay as they were, and the same price
        // can be pressed again.
        _game.Host.Keyboard.Post(Key.Back);
        _game.Host.StepFor(1);
        Assert.Equal(coins, Player.Coins);
        Player.Press("9.99");
        _game.Host.StepUntil(static () => Card is not null);
        // The card has been there for just 0.4 seconds when Buy is pressed, and it must ignore
        // that press. After one more second the same press counts. Other tests wait a full second
        // after the card appears for this reason.
        _game.Host.StepFor(0.4f);
        Player.Press("Buy"); // the second click of a slow double click
        _game.Host.StepFor(1);
        Assert.NotNull(Card);
        Player.Press("Buy");
        _game.Host.StepFor(5);
        Assert.Equal((coins + 1200, lamps + 5), (Player.Coins, Player.Possessions.Hints.HintCount(PlayerItem.Lamp)));
        Assert.False(StartedGame.Dialogs.HasActiveDialog());
        string[] told = [.. reports.Records.Select(static record => record.ToString())];
        Assert.Contains("placements {ExitStore: {harbour_sale: {bought: explorers_trunk}}}", told);
        Assert.Contains("sale_offer_dialog_buy {offer_id: explorers_trunk, is_successful: True, place: mainscreen}", told);
        // The visible counter must have caught up with the real amount, written with thousands
        // separators, so 1200 would read 1,200 in an English culture.
        Assert.Equal($"{Player.Coins:#,0}", StartedGame.Router.Screens[AppScreenType.Main].FindAll<CoinsView>().Single().Amount.Text);
        // One of the three offers is gone; the dialog opened next must list just the two that are
        // left, in their order.
        Assert.Equal(2, Offers.CurrentActivatedOffer!.BuyCountAvailable);
        BaseDialogController rest = StartedGame.Dialogs.ShowPlacementSaleDialog(Offers.CurrentActivatedOffer, "", "")!;
        Assert.Equal(["Weekend bag", "Coin purse"], rest.FindAll<OfferCard>().ConvertAll(static card => card.Title.Text));
    }

    /// <summary>It is the first thing in the shop, and counts in two ways.</summary>
    [Theory]
    [MemberData(nameof(PackagedTexts.Languages), MemberType = typeof(PackagedTexts))]
    public void TheRunningSaleHasRoomInTheShop(string language)
    {
        // The language belongs to the device and has to be set before the game starts, so the game
        // from the field initializer is thrown away and another is started on a prepared host.
        _game.Dispose();
        HeadlessHost host = new();
        host.Device.Language = language;
        _game = new StartedGame(host, () => StartedGame.BeAt(60, language));
        Show("harbour_sale");
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        host.StepFor(1);
        StartedGame.Dialogs.ShowShopDialog("");
        host.StepFor(1);
        Node row = host.Stage.FindAll<ShopOffersButtonItem>().Single(static row => row.IsLive);
        Assert.Empty(ScreenFaults.Find(host, row));
        // A day later the countdown has to be in its form with colons, starting with a 2. The 1.5
        // seconds of steps give the row time to redraw, and its layout is checked again because
        // the text has changed its width.
        host.Calendar.SetUtcNow(host.Clock.UtcNow.AddDays(1));
        host.StepFor(1.5f);
        Assert.Contains(row.FindAll<Label>(), static label => label.Text.StartsWith("2", StringComparison.Ordinal) && label.Text.Contains(':'));
        Assert.Empty(ScreenFaults.Find(host, row));
    }

    [Fact]
    public void ASaleWithoutAPictureDoesNotShowThatOfTheSaleBefore()
    {
        Art picture = Assets.Icon("plane");
        // Only the first sale is given a picture of its own, so finding that picture during the
        // second sale would mean it was left over.
        Offers.SetsMap["harbour_sale"].ViewElements[ViewElementKeys.MainMenuSticker] = new ViewElement { Icon = new SpriteWebFile { LoadedFile = picture } };
        Show("harbour_sale");
        Assert.Equal(picture, Icon());
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        // The calendar jumps thirty days between the two sales, and the two seconds of steps let
        // the game react before the next one is activated.
        _game.Host.Calendar.SetUtcNow(_game.Host.Clock.UtcNow.AddDays(30));
        _game.Host.StepFor(2);
        Show("expedition_sale");
        // Just the old picture is ruled out: no picture at all passes as well as a different one.
        Assert.NotEqual(picture, Icon());

        static Art? Icon() => StartedGame.Router.Screens[AppScreenType.Main].FindAll<LongTermOfferMainMenu>().Single().FindAll<EntryCard>().Single().Icon!.Art;
    }

    [Fact]
    public void AWholeSetIsSoldAsOneInItsDialogAndInTheShop()
    {
        int coins = Player.Coins;
        Show("expedition_sale");
        BaseDialogController dialog = StartedGame.Dialogs.GetCurrentActiveDialog()!;
        Assert.Empty(ScreenFaults.Find(_game.Host, dialog));
        dialog.CloseDialog();
        _game.Host.StepFor(1);
        StartedGame.Dialogs.ShowShopDialog("");
        _game.Host.StepFor(1);
        // Single also checks that the set takes one entry in the shop, not one for each of its
        // offers.
        Assert.Empty(ScreenFaults.Find(_game.Host, _game.Host.Stage.FindAll<ShopSaleOfferViewItem>().Single()));
        Player.Press("5.99");
        _game.Host.StepUntil(static () => Card is not null);
        _game.Host.StepFor(1);
        Player.Press("Buy");
        _game.Host.StepFor(5);
        // Buying the set ends the sale as a whole: it is no longer active, and its price can no
        // longer be found to press.
        Assert.Equal((coins + 800, false), (Player.Coins, Offers.OfferSaleIsActive));
        Assert.Null(Player.FindButton("5.99"));
    }

    [Fact]
    public void TheStoreShowsWhatIsBoughtAlsoWhenOthersShareItsProduct()
    {
        int coins = Player.Coins;
        SaleOffer bag = Offers.SetsMap["harbour_sale"].Offers[1];
        // The bag now shares its product with the ordinary pack of 250 coins. A lookup by product
        // id alone could find either, so both the card and the delivery must follow the offer that
        // was pressed.
        bag.DescriptionPayment!.CurrentPayment!.Id = "com.quenmark.norvale.coins_250";
        Show("harbour_sale");
        // Buttons are found by the number alone: a price such as "7.77 $" is cut at the first
        // space to "7.77".
        Player.Press(bag.DescriptionPayment.CurrentPayment.Price!.Split(' ')[0]);
        _game.Host.StepUntil(static () => Card is not null);
        // Read from the settings instead of written out, so the test holds whatever amount the bag
        // contains.
        int shown = bag.Containers.Single(static item => item.Type == PlayerItem.Coins).Amount;
        Assert.Contains(Card!.FindAll<Label>(), label => label.Text.Contains($"{shown:#,0}", StringComparison.Ordinal));
        _game.Host.StepFor(1);
        Player.Press("Buy");
        _game.Host.StepFor(5);
        Assert.Equal(coins + shown, Player.Coins);
    }

    [Fact]
    public void APriceThatWasPressedOfflineIsForgotten()
    {
        RecordingAnalyticsProvider reports = RecordingAnalyticsProvider.Join();
        Show("harbour_sale");
        _game.Host.Device.Reachability = Reachability.None;
        // Pressed without a connection, this must start nothing, neither now nor once the
        // connection is back.
        Player.Press("9.99");
        _game.Host.Device.Reachability = Reachability.LocalNetwork;
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        _game.Host.StepFor(1);
        StartedGame.Dialogs.ShowPlacementSaleDialog(Offers.CurrentActivatedOffer!, "", "");
        _game.Host.StepFor(1);
        Player.Press("9.99");
        // Single fails if the offline press was reported as well, and also if the second press was
        // not reported.
        Assert.Contains("location: main_shop", Assert.Single(reports.Records, static record => record.Name == "iap_started").ToString());
    }

    [Fact]
    public void WhileTheStoreThinksNothingElseIsBought()
    {
        _game.Dispose();
        SlowStore store = new();
        _game = new StartedGame(prepare: () =>
        {
            StartedGame.BeAt(60);
            // The store is swapped while the game is being prepared, so the game starts with this
            // one and hands it its listener.
            OutsideServices.Current.Store = store;
        });
        int coins = Player.Coins;
        StartedGame.Dialogs.ShowShopDialog("");
        _game.Host.StepFor(1);
        Player.Press("1.99");
        // The first purchase has no answer yet, so this press must not reach the store; Asked
        // still holds one product.
        Player.Press("4.99");
        Assert.Equal(["com.quenmark.norvale.coins_250"], store.Asked);
        // A refusal of a product other than the pending one must not free the way: the press that
        // follows is still ignored.
        store.Refuse("com.quenmark.norvale.coins_750"); // of long ago: the purchase under way goes on
        Player.Press("4.99");
        Assert.Single(store.Asked);
        store.Answer();
        _game.Host.StepFor(5);
        Assert.Equal(coins + 250, Player.Coins);
        // Once the answer has been handled the store may be asked again, which makes this the
        // second request.
        Player.Press("4.99");
        Assert.Equal(2, store.Asked.Count);
    }

    [Fact]
    public void WhatIsNewWhileTheStoreStartsIsSoldAsSoonAsItHasStarted()
    {
        _game.Dispose();
        SlowStore store = new() { IsStarting = true };
        _game = new StartedGame(prepare: () =>
        {
            StartedGame.BeAt(60);
            OutsideServices.Current.Store = store;
        });
        // Changed after the game has started, so the product list given to the store at its start
        // does not know this id.
        StorePaymentItem payment = GameSettings.Instance.StoreScreenSettings.ValidatedBundleItems[0].DescriptionPayment!.CurrentPayment!;
        (payment.Id, payment.Price) = ("com.quenmark.norvale.brand_new", "7.77 $");
        StartedGame.Dialogs.ShowShopDialog("");
        _game.Host.StepFor(1);
        // The store reports the list from the latest Initialize call. The first report ends the
        // start that was under way with the old list; the step after it gives the game time to
        // hand over a new one, which the second report then confirms. Without the second, the new
        // product would have no answer from the store.
        store.FinishStart();
        _game.Host.StepFor(1);
        store.FinishStart();
        Player.Press("7.77");
        Assert.Equal([payment.Id], store.Asked);
    }

    [Fact]
    public void TheStoreStartsAlsoWhenItsServicesAreSlowerThanTheFirstScreen()
    {
        _game.Dispose();
        SlowServices services = new();
        _game = new StartedGame(prepare: () => OutsideServices.Current.OnlineServices = services);
        // The game is already running although the online services have not answered; the
        // purchases must wait for them and not give up.
        Assert.False(PurchasesController.Instance.IsInitialized);
        services.Started.SetResult();
        _game.Host.StepFor(1);
        Assert.True(PurchasesController.Instance.IsInitialized);
    }

    [Fact]
    public void WhatWasPaidForArrivesAfterARestart()
    {
        int coins = Player.Coins;
        SaleOffer bag = Offers.SetsMap["harbour_sale"].Offers[1];
        // An offer noted as in progress lets the next start connect the paid product with this bag
        // and its 600 coins. The note has to be written before the restart, since it must survive
        // in what the host keeps.
        bag.PurchaseContextInfo.Source = "a test";
        new PurchaseInProgressCollector().AddStoreBundleItemToPurchaseInProgressList(bag);
        Restart(Bought("com.quenmark.norvale.weekend_bag", ProductType.Consumable));
        Assert.Equal(coins + 600, Player.Coins);
        Assert.Equal($"{Player.Coins:#,0}", StartedGame.Router.Screens[AppScreenType.Main].FindAll<CoinsView>().Single().Amount.Text);
        // This restart adds no purchase, so the coins would grow again only if the one before had
        // not been marked as finished.
        Restart();
        Assert.Equal(coins + 600, Player.Coins);
    }

    [Theory]
    [InlineData(ProductType.Consumable, 100)]
    [InlineData(ProductType.NonConsumable, 0)]
    public void WhatNobodyKnowsYetIsKeptUntilTheConfigurationExplainsIt(ProductType type, int expectedCoins)
    {
        const string Id = "com.quenmark.norvale.to_come";
        int coins = Player.Coins;
        Restart(Bought(Id, type));
        // No item in the settings has this product id yet: nothing may be given, and the purchase
        // must stay in the unfinished list.
        UpdateSettings();
        Assert.Equal((false, true), (Player.Possessions.NoAds.IsDisableAds, IsUnfinished()));
        // The explanation arrives now, with both no-ads and 100 coins. A consumable brings both,
        // while a non-consumable found this way brings just the lasting part, hence the 0 in its
        // case.
        GameSettings.Instance.NonConsumableSettings.NonConsumableItems.Add(new StoreBundleItem
        {
            Id = "to_come",
            DescriptionPayment = new() { CurrentPayment = new() { Id = Id, Price = "1 $", ProductType = type.ToString() } },
            Containers = [new() { Type = PlayerItem.NoAds, Amount = 1 }, new() { Type = PlayerItem.Coins, Amount = 100 }],
        });
        ConfiguredGame.Keep(GameSettings.Instance.NonConsumableSettings);
        UpdateSettings();
        // A second update must change nothing, otherwise the consumable would bring 200 coins
        // instead of 100.
        UpdateSettings();
        Assert.Equal((true, false, coins + expectedCoins), (Player.Possessions.NoAds.IsDisableAds, IsUnfinished(), Player.Coins));

        void UpdateSettings() => _game.Host.StepUntil(GameSettings.Instance.Update());

        // Searches the stored text for the id; a missing entry reads as empty text and so counts
        // as finished.
        bool IsUnfinished() => _game.Host.Preferences.GetText("LocalStore.UnfinishedPurchases", "").Contains(Id, StringComparison.Ordinal);
    }

    [Fact]
    public void ANoAdsPurchaseIsKeptAndNeverBringsItsCoinsTwice()
    {
        StoreBundleItem bundle = GameSettings.Instance.NonConsumableSettings.NonConsumableItems[0];
        bundle.Containers.Add(new StoreContainer { Type = PlayerItem.Coins, Amount = 100 });
        int coins = Player.Coins;
        // The first call gives the 100 coins added above. The second, marked as already bought,
        // also succeeds but leaves them at 100, and a call without a bundle returns false.
        Assert.True(PurchasesHelper.SuccessBuy(bundle, null, new SuccessBuyStatusesInfo(IsNonConsumable: true)));
        Assert.True(PurchasesHelper.SuccessBuy(bundle, null, new SuccessBuyStatusesInfo(IsNonConsumable: true, AlreadyBought: true)));
        Assert.Equal((coins + 100, true), (Player.Coins, Player.Possessions.NoAds.IsDisableAds));
        Assert.False(PurchasesHelper.SuccessBuy(null, null, new SuccessBuyStatusesInfo(IsNonConsumable: true)));
    }

    [Fact]
    public void WhoeverWaitsForTheNoAdsOfferAlsoWaitsForTheThanks()
    {
        NoAdsPromoDialogController dialog = StartedGame.Dialogs.ShowNoAdsPromoDialog("ExitStore", "no_ads")!;
        // Taken before the purchase, so that it is the task a caller of this dialog would be
        // waiting for.
        Task closed = dialog.DialogClosedCompletionSource.Task;
        _game.Host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(_game.Host, dialog));
        Player.Press("5.99");
        _game.Host.StepUntil(static () => Card is not null);
        _game.Host.StepFor(1);
        Player.Press("Buy");
        _game.Host.StepUntil(static () => StartedGame.Dialogs.IsActiveDialog<NoAdsPurchasedDialogController>());
        _game.Host.StepFor(2);
        // The offer has given way to the thanks, yet the task may complete only after those are
        // dismissed; a caller would otherwise go on underneath them.
        Assert.False(closed.IsCompleted);
        Player.Press("Thank you");
        _game.Host.StepUntil(closed);
        Assert.True(Player.Possessions.NoAds.IsDisableAds);

        // With the flag cleared, only the restoring can set it again. Its message comes as a
        // silent dialog, which does not count as an active one.
        Player.Possessions.NoAds.IsDisableAds = false; // as on another device
        new PurchaseRestorer(PurchasesController.Instance, OutsideServices.Current.Store) { IsSupported = true }.RestorePurchases();
        _game.Host.StepFor(1);
        Assert.Equal("We have checked your purchases", StartedGame.Dialogs.GetActiveSilentDialog<NotificationDialogController>()?.NotificationMessage);
        Assert.Equal((true, false), (Player.Possessions.NoAds.IsDisableAds, StartedGame.Dialogs.HasActiveDialog()));
    }

    [Fact]
    public void TheShopSellsAndPutsAwayWhatIsBoughtForGood()
    {
        int coins = Player.Coins;
        _game.Host.Tap(StartedGame.Router.Screens[AppScreenType.Main].FindAll<CoinsView>().Single());
        _game.Host.StepFor(1);
        ShopView shop = Host.Current.Stage.FindAll<ShopView>().Single();
        Buy("1.99");
        Assert.Equal(coins + 250, Player.Coins);
        GameSettings.Instance.StoreScreenSettings.ValidatedBundleItems.Add(GameSettings.Instance.NoAdsPromoSettings.FirstPaymentItem);
        // The bundle was added to the settings while the shop was open, so the list is built again
        // and then scrolled to its end before the entries are counted.
        shop.ReInit();
        shop.Offset = shop.LargestOffset;
        int entries = shop.FindAll<ShopItemPoolItemBase>().Count;
        Buy("5.99");
        Player.Press("Thank you");
        _game.Host.StepFor(3);
        // Exactly one entry may go: the bundle for good leaves, while the coin pack bought earlier
        // stays on sale.
        Assert.Equal(entries - 1, shop.FindAll<ShopItemPoolItemBase>().Count);
        Assert.Empty(shop.FindAll<DisableAdsOfferViewItem>());

        // Waits for the card, then a second until it accepts presses, and after Buy five seconds
        // for the delivery to finish.
        void Buy(string price)
        {
            Player.Press(price);
            _game.Host.StepUntil(static () => Card is not null);
            _game.Host.StepFor(1);
            Player.Press("Buy");
            _game.Host.StepFor(5);
        }
    }

    [Fact]
    public void WhoLeavesTheShopAtOnceFindsItWholeAgain()
    {
        List<SaleOffer> bundles = GameSettings.Instance.StoreScreenSettings.ValidatedBundleItems;
        bundles.Add(GameSettings.Instance.NoAdsPromoSettings.FirstPaymentItem);
        // With no-ads in a second bundle too, the purchase concerns more than the entry that was
        // pressed.
        bundles.FindLast(static bundle => bundle.ViewEnumType == ShopItem.LargeOfferItem)!.Containers.Add(new StoreContainer { Type = PlayerItem.NoAds, Amount = 1 });
        ShopDialogController shop = Open();
        shop.FindAll<ShopView>().Single().NormalizedPosition = 0;
        _game.Host.Step();
        Player.Press("5.99");
        _game.Host.StepUntil(static () => Card is not null);
        _game.Host.StepFor(1);
        Player.Press("Buy");
        // The shop is closed 0.2 seconds after the purchase, when entries may still be on their
        // way out. On reopening, each must be opaque and taller than 50, with nothing left half
        // faded or shrunk.
        _game.Host.StepFor(0.2f);
        StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
        _game.Host.StepFor(0.4f);
        shop = Open();
        Assert.All(shop.FindAll<ShopItemPoolItemBase>(), static entry => Assert.True(entry is { Alpha: 1, Size.Y: > 50 }));

        ShopDialogController Open()
        {
            var dialog = (ShopDialogController)StartedGame.Dialogs.ShowShopDialog("")!;
            _game.Host.StepFor(1);
            return dialog;
        }
    }

    /// <summary>
    /// The transaction id is the same for each purchase, so tests tell them apart by product and
    /// type.
    /// </summary>
    private static StorePurchase Bought(string productId, ProductType type) => new(productId, 0, "", "") { Type = type, TransactionId = "t1" };

    /// <summary>
    /// Unfinished purchases are written to the preferences before the new game starts, because that
    /// start is what picks them up. Without arguments the preferences stay as the last game left
    /// them.
    /// </summary>
    private void Restart(params StorePurchase[] unfinished)
    {
        HeadlessHost host = _game.Host.Restart();
        if (unfinished.Length > 0)
        {
            host.Preferences.SetText("LocalStore.UnfinishedPurchases", JsonSerializer.Serialize(unfinished));
        }
        _game = new StartedGame(host);
        _game.Host.StepFor(1);
    }

    /// <summary>
    /// Fails at once if the offer opens no dialog, then gives the dialog a second to come in.
    /// </summary>
    private void Show(string offerId)
    {
        Offers.ActivateOffer(offerId, "ExitStore", out BaseDialogController? dialog);
        Assert.NotNull(dialog);
        _game.Host.StepFor(1);
    }

    /// <summary>
    /// Initialize hands out one pending task whatever the environment, so the start hangs until a
    /// test sets the result.
    /// </summary>
    private sealed class SlowServices : IOnlineServices
    {
        public TaskCompletionSource Started { get; } = new();

        public Task Initialize(string environment) => Started.Task;
    }

    /// <summary>Answers when it is told to.</summary>
    private sealed class SlowStore : IPurchaseStore
    {
        /// <summary>
        /// Null until Initialize has run, so FinishStart, Answer and Refuse need a game that has
        /// already handed over its listener.
        /// </summary>
        private IStoreListener? _listener;
        private StoreProduct[] _products = [];

        public bool IsStarting { get; init; }

        public List<string> Asked { get; } = [];

        public void Initialize(IReadOnlyCollection<StoreProduct> products, IStoreListener listener)
        {
            (_products, _listener) = ([.. products], listener);
            if (!IsStarting)
            {
                FinishStart();
            }
        }

        public void FinishStart() => _listener!.OnInitialized(_products);

        public void InitiatePurchase(StoreProduct product) => Asked.Add(product.Id);

        /// <summary>
        /// Answers the latest request as a consumable; at least one product must have been asked
        /// for.
        /// </summary>
        public void Answer() => _listener!.ProcessPurchase(Bought(Asked[^1], ProductType.Consumable));

        /// <summary>
        /// The product must occur exactly once in the list of the latest Initialize call, or Single
        /// throws.
        /// </summary>
        public void Refuse(string productId) =>
            _listener!.OnPurchaseFailed(_products.Single(product => product.Id == productId), PurchaseFailureReason.UserCancelled);

        /// <summary>
        /// Confirmation is accepted without a trace, so these tests judge a purchase by what the
        /// player receives.
        /// </summary>
        public void ConfirmPendingPurchase(StorePurchase purchase)
        {
        }

        public Task<(bool IsRestored, string Error)> RestorePurchases() => Task.FromResult((true, ""));
    }
}
