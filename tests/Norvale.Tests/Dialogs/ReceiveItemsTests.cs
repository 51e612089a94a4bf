/*
 * Hands received items to the player through their dialogs and follows what becomes of a locked
 * one: unlocked by ads, unlocked by a purchase, or left behind. Open shows the dialog with the
 * shared list, attaches handlers that store the items and note the source in _resource, and
 * presses the button that reveals them. Unlocking changes the items in that list, so the tests
 * watch the list itself. A single item goes through a simpler dialog with a handler of its own.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;

namespace Norvale.Tests;

public sealed class ReceiveItemsTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly ScriptedAds _ads = new();
    private readonly StartedGame _game;
    /// <summary>
    /// The plane, at index 2, is the only locked item.
    /// </summary>
    private readonly List<ReceiveItemInfo> _items = [Item(PlayerItem.Coins, 60), Item(PlayerItem.Parachute, 1), Item(PlayerItem.Plane, 1, isLocked: true)];
    /// <summary>
    /// Stays null until the dialog reports how the items were gained: "rewarded", "in_app" or
    /// "free".
    /// </summary>
    private string? _resource;

    public ReceiveItemsTests() => _game = new StartedGame(_host, static () => StartedGame.BeAt(60));

    /// <summary>
    /// The property bears the name of its type, so Player.Coins reads the static member while
    /// Player.Press acts on an instance for this host.
    /// </summary>
    private Player Player => new(_host);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AdsUnlockTheRestOnce()
    {
        int coins = Player.Coins;
        Open(new StoreBundleItem { Id = "gift", DescriptionPayment = new StoreDescriptionPayment { RewardedPayment = new StoreRewardedPayment { RewardedCount = 2 } } });
        // The unlocked coins are paid on opening, before any ad has been watched.
        Assert.Equal(coins + 60, Player.Coins);
        Player.Press("0/2");
        _ads.End(_host, isWatched: true);
        // The next press needs the new counter and also an enabled button, since the next ad has
        // to be ready.
        ScriptedAds.WaitUntil(_host, () => Player.FindButton("1/2") is RewardedButton { IsEnable: true });
        // One ad of two must not unlock anything yet.
        Assert.True(_items[2].IsLocked);
        Player.Press("1/2");
        _ads.End(_host, isWatched: true);
        ScriptedAds.WaitUntil(_host, () => !_items[2].IsLocked);
        _host.StepFor(1);
        Assert.Null(Player.FindButton("Unlock"));
        Player.Press("Collect");
        _host.StepFor(4);
        Assert.Equal(("rewarded", false), (_resource, StartedGame.Dialogs.HasActiveDialog()));
    }

    /// <summary>
    /// The bundle bought here serves only as the price of unlocking: the player gets the 60 coins
    /// and one plane, not the bundle's own contents.
    /// </summary>
    [Fact]
    public void APurchaseBringsExactlyWhatWasLocked()
    {
        (int coins, int planes) = (Player.Coins, Player.Possessions.Hints.HintCount(PlayerItem.Plane));
        StoreBundleItem bundle = GameSettings.Instance.StoreScreenSettings.ValidatedBundleItems.Find(static item => item.ItsPurchase)!;
        int containers = bundle.Containers.Count;
        Open(bundle);
        Player.Press("Unlock the rest");
        _host.StepUntil(() => Player.FindButton("Buy") is not null);
        _host.StepFor(1);
        Player.Press("Buy");
        _host.StepUntil(() => !_items[2].IsLocked);
        _host.StepFor(1);
        Assert.Null(Player.FindButton("Unlock"));
        Player.Press("Collect");
        _host.StepFor(4);
        Assert.Equal(("in_app", coins + 60, planes + 1), (_resource, Player.Coins, Player.Possessions.Hints.HintCount(PlayerItem.Plane)));
        // The bundle belongs to the shared settings, so the dialog must not have altered its
        // containers.
        Assert.Equal(containers, bundle.Containers.Count);
    }

    [Fact]
    public void WhatNobodyCanUnlockStaysBehind()
    {
        int planes = Player.Possessions.Hints.HintCount(PlayerItem.Plane);
        // Without a purchase to offer there is no way to unlock the plane.
        Open(null);
        // Closing from outside does not take the items away; "Collect" can still be pressed
        // afterwards.
        StartedGame.Dialogs.CloseLastActiveDialog();
        Assert.Null(Player.FindButton("Unlock"));
        Player.Press("Collect");
        _host.StepFor(4);
        Assert.Equal(("free", planes, false), (_resource, Player.Possessions.Hints.HintCount(PlayerItem.Plane), StartedGame.Dialogs.HasActiveDialog()));
    }

    [Fact]
    public void ASingleItemOnlyHasToBeTaken()
    {
        int coins = Player.Coins;
        SimpleReceiveItemsDialogController dialog = StartedGame.Dialogs.ShowSimpleReceiveItemsDialog(
            null, ReceiveItemsDialogType.None, _items[0], Placement.None, AnalyticsController.ResourceId.Level)!;
        dialog.ItemsReceived += () => _items[0].StoreItemToInventory("gift", "gift", "gift", silence: true);
        _host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(_host, dialog));
        Player.Press("Collect");
        // The second press must not pay again: the coins grow by 60, not by 120.
        Player.Press("Collect");
        _host.StepFor(4);
        Assert.Equal((coins + 60, false), (Player.Coins, StartedGame.Dialogs.HasActiveDialog()));
    }

    private static ReceiveItemInfo Item(PlayerItem type, int amount, bool isLocked = false) =>
        new(new StoreContainer { Type = type, Amount = amount }, isLocked);

    private void Open(StoreBundleItem? purchase)
    {
        ReceiveItemsDialogController dialog = StartedGame.Dialogs.ShowReceiveItemsDialog(
            null, ReceiveItemsDialogType.None, _items, Placement.RewardedButtonFinalScreen, AnalyticsController.ResourceId.Level, purchase)!;
        // An item that is still locked is passed over here, so the plane counts only once its lock
        // is gone.
        dialog.ItemsReceived += () => _items.StoreReceivedItems("gift", "gift", "gift", silence: true, canReceiveLockedItems: false);
        dialog.ItemsReceivedWithBonus += (resource, _) => _resource = resource;
        _host.StepFor(1);
        Assert.Empty(ScreenFaults.Find(_host, dialog));
        Player.Press("Open");
        _host.StepFor(2);
        Assert.Empty(ScreenFaults.Find(_host, dialog));
    }
}
