/*
 * Follows the long-term offer "harbour_sale" through purchases, restarts and its end. The
 * constructor activates the main screen placement, so the offer is already running when a test
 * begins. Tests move time by setting the calendar and then stepping the host, or by a restart with
 * a time away. One test goes through 42 days to see how offers for money take turns.
 */
using Newtonsoft.Json;
using Norvale.Data;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Services.Json;

namespace Norvale.Tests;

public sealed class LongTermOfferTests : IDisposable
{
    private StartedGame _game = new(prepare: static () => StartedGame.BeAt(60));

    public LongTermOfferTests()
    {
        GameLevelData.Current.TotalUnlockedLevelId = 59;
        Assert.Equal("harbour_sale", Placements.Instance.Activate(PlacementType.MainScreenGameStart));
    }

    /// <summary>
    /// Read anew at each use, because Restart puts another game in place of the one before.
    /// </summary>
    private static OffersSettings Offers => GameSettings.Instance.OffersSettings;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ItGoesOnAfterARestartAndEndsInTime()
    {
        SaleOffersSet set = Offers.CurrentActivatedOffer!;
        // The format "g" stops at the minute, so the seconds between activation and this line do
        // not count.
        Assert.Equal((_game.Host.Clock.UtcNow + TimeSpan.FromDays(2)).ToString("g"), Offers.OfferSaleFinishTime.ToString("g"));
        Assert.True(Offers.DecreaseAvailableBuyCount(set, set.Offers[2]));
        string configured = Write(set);

        Restart(TimeSpan.FromHours(2));
        set = Offers.CurrentActivatedOffer!;
        Assert.Equal(configured, Write(set));
        // The first number belongs to the whole set: 3 less the one bought leaves 2. The rest are
        // the single offers, of which the third is used up.
        Assert.Equal([2, 1, 1, 0], (int[])[set.BuyCountAvailable, .. set.Offers.Select(static offer => offer.BuyCountAvailable)]);
        // 48 hours less the 2 away leave 46. The tolerance of 0.1 hours is six minutes.
        Assert.Equal(46, Offers.CurrentActivatedOfferTimer!.TotalTime.TotalHours, tolerance: 0.1);
        Assert.Equal("MainScreenGameStart", Offers.SavedSaleBundleItemPlacement);

        // 2 and 47 hours make 49, which is past the 48 that the offer runs.
        Restart(TimeSpan.FromHours(47));
        Assert.Null(Offers.CurrentActivatedOffer);
        Assert.Null(Offers.SavedSaleBundleItem);
    }

    [Fact]
    public void ItEndsWhileThePlayerIsThere()
    {
        int ends = 0;
        Offers.OnActivatedOfferTimerEnd += () => ends++;
        _game.Host.Calendar.SetUtcNow(_game.Host.Clock.UtcNow.AddDays(2));
        // The time has run out before the pause, and the end must be raised just once over the
        // pause and the return.
        _game.Host.SetPaused(true);
        _game.Host.StepFor(1);
        _game.Host.SetPaused(false);
        _game.Host.StepFor(2);
        Assert.Equal(1, ends);
        Assert.False(Offers.OfferSaleIsActive);
    }

    [Fact]
    public void ItEndsWithItsLastPurchaseAndTheNextOneRunsItsWholeTime()
    {
        SaleOffersSet set = Offers.CurrentActivatedOffer!;
        // The result tells whether the set has anything left: its count goes from 3 to 2, 1 and 0,
        // and the last step gives false.
        Assert.Equal([true, true, false], set.Offers.ConvertAll(offer => Offers.DecreaseAvailableBuyCount(set, offer)));
        Assert.False(Offers.OfferSaleIsActive);
        _game.Host.StepFor(1);
        _game.Host.Calendar.SetUtcNow(_game.Host.Clock.UtcNow.AddDays(1));
        Offers.ActivateOffer("harbour_sale", "ExitStore", out _);
        _game.Host.StepFor(1);
        // A day has passed since the first offer ended. Had its finish time been kept, about 24
        // hours would be left here.
        Assert.Equal(48, Offers.CurrentActivatedOfferTimer!.TotalTime.TotalHours, tolerance: 0.1);
        Assert.Equal(3, Offers.CurrentActivatedOffer!.BuyCountAvailable);
    }

    [Fact]
    public void OffersForMoneyTakeTurnsAndTheRunningOneIsRecalledOnce()
    {
        string[] free = ["wheel_of_fortune", "new_event", "finished_event"];
        List<string> shown = [];
        for (int day = 1; day <= 42; day++)
        {
            _game.Host.Calendar.SetUtcNow(_game.Host.Clock.UtcNow.AddDays(1));
            string offer;
            int opened = 0;
            do
            {
                // Allows four rounds a day: one for each of the three free offers and one for what
                // comes after them.
                Assert.True(opened++ <= free.Length, "An offer opens again and again.");
                StartedGame.Dialogs.CloseAllActiveDialogs(force: true);
                _game.Host.StepFor(1);
                offer = Placements.Instance.Activate(PlacementType.MainScreenGameStart);
            }
            while (free.Contains(offer));
            if (offer.Length > 0)
            {
                shown.Add($"{day} {offer}");
            }
        }
        // The running offer is recalled on day 1 only, then an offer for money comes every 14
        // days.
        Assert.Equal(["1 CurrentLongTermOffer", "14 travel_kit_once", "28 expedition_sale", "42 harbour_sale"], shown);
    }

    [Fact]
    public void WhatThePlayerOwnsForEverIsNotOffered()
    {
        SaleOffersSet set = new()
        {
            Offers =
            [
                new SaleOffer
                {
                    DescriptionPayment = new() { CurrentPayment = new() { ProductType = "NonConsumable" } },
                    Containers = [new() { Type = PlayerItem.NoAds, Amount = 1 }],
                },
            ],
        };
        Assert.False(set.IsThereAnyAlreadyPurchasedNonConsumable());
        // The set stays as it is; only what the player owns changes the answer.
        PlayerInventory.Instance.CloudPlayerData.NoAds.IsDisableAds = true;
        Assert.True(set.IsThereAnyAlreadyPurchasedNonConsumable());
    }

    private static string Write(SaleOffersSet set) => JsonConvert.SerializeObject(set, JsonTools.GetDefaultSerializerSettings());

    private void Restart(TimeSpan away) => _game = new StartedGame(_game.Host.Restart(away));
}
