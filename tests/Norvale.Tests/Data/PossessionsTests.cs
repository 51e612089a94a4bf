/*
 * Follows coins, hints and the freedom from ads through the player's inventory, and compares the
 * amounts with the segmentation attributes and the analytics reports that changes leave behind.
 * The constructor sets a start of 100 coins and a single kind of hint, the lamp, before a test
 * touches either. Tests then change amounts through Items or PlayerInventory and read the results
 * back with Attribute, Today and TakeReports.
 */
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Segmentation;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Tests;

/// <summary>Coins, hints and miles: what comes in, what goes out, and who hears of it.</summary>
public sealed class PossessionsTests : IDisposable
{
    private readonly ConfiguredGame _game = new();
    /// <summary>
    /// Kept in a field because the settings hold this same object: a test that changes it changes
    /// the configuration of the running game.
    /// </summary>
    private readonly HintInfo _lamp =
        new() { PlayerItemType = PlayerItem.Lamp, Enabled = true, InitHintCount = 3, HintUnlockLevel = 5, HintPrice = 30 };

    public PossessionsTests()
    {
        _game.Settings.EconomySettings.Coins.AmountAtStart = 100;
        _game.Settings.HintsSettings.Hints = [_lamp];
        // Takes out the reports made during the setup, so that a test sees only its own.
        _game.TakeReports();
    }

    private static CloudPlayerData Items => PlayerInventory.Instance.CloudPlayerData;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ANewPlayerBeginsWithSomeCoins()
    {
        Assert.Equal(100, Items.Coins.CoinsCount);
        // The read above has already settled the amount, so a new configuration gives nothing
        // more.
        _game.Settings.EconomySettings.Coins.AmountAtStart = 500;
        Assert.Equal(100, Items.Coins.CoinsCount);
        Assert.Equal(100, Attribute(AttributeNames.Coins));
    }

    [Fact]
    public void EarnedAndSpentCoinsAreCountedApart()
    {
        int updates = 0;
        Items.Coins.ViewsOutdated += () => updates++;
        // From 100 to 70 counts as 30 spent; 50 and 5 make 55 earned and 125 in hand.
        // AddCoinsSilence counts as earning but does not raise ViewsOutdated, hence two updates.
        Items.Coins.CoinsCount = 70;
        Items.Coins.AddCoins(50);
        Items.Coins.AddCoinsSilence(5);
        Assert.Equal((125, 125), (Items.Coins.CoinsCount, Attribute(AttributeNames.Coins)));
        Assert.Equal((55, 30), (Today(AttributeNames.EarnCoins), Today(AttributeNames.SpentCoins)));
        Assert.Equal(2, updates);
    }

    [Fact]
    public void GrantsOfOneKindAreAddedUpAndReportedOnce()
    {
        PlayerInventory.Instance.StoreItemsToInventory(
            [Item(PlayerItem.Coins, 50), Item(PlayerItem.Lamp, 1), Item(PlayerItem.Coins, 25)], "gift", "gifts", "welcome", silence: false);
        Assert.Equal((175, 4), (Items.Coins.CoinsCount, Items.Hints.HintCount(PlayerItem.Lamp)));
        // The two coin grants become one report of 75. The lamp first gets its initial 3, reported
        // apart and worth 3 * 30 = 90 coins, and only then the 1 from the gift. The order is
        // compared too.
        Assert.Equal(
            [
                "nv_coins 175",
                "currency_income {currency: coins, amount: 75, source_type: gifts, source_name: welcome, value_in_coins: 75}",
                "coins_income {user_level: 0, source: gift, amount: 75}",
                "currency_income {currency: hint_open_first_letter, amount: 3, source_type: core, source_name: tutorial_hints, value_in_coins: 90}",
                "nv_hint_lamp 4",
                "currency_income {currency: hint_open_first_letter, amount: 1, source_type: gifts, source_name: welcome, value_in_coins: 30}",
                "hint_income {user_level: 0, source: gift, type: lamp, amount: 1}",
            ],
            _game.TakeReports());
    }

    [Fact]
    public void HintsNeverFallBelowZeroAndSpentOnesAreCounted()
    {
        Items.Hints.SetHintCount(PlayerItem.Lamp, 2);
        // From the initial 3 to 2 is one spent. The -5 stops at 0, so only the 2 that were there
        // count, and the sum is 3.
        Items.Hints.SetHintCount(PlayerItem.Lamp, -5);
        Assert.Equal((0, 0), (Items.Hints.HintCount(PlayerItem.Lamp), Attribute(AttributeNames.HintsLampsCurrentCount)));
        Assert.Equal(3, Today(AttributeNames.HintsLamps));
    }

    /// <summary>A kind can be switched off by configuration for a while.</summary>
    [Fact]
    public void HintsOfAKindThatIsSwitchedOffAreKept()
    {
        Items.Hints.SetHintCount(PlayerItem.Lamp, 7);
        _lamp.Enabled = false;
        Assert.Equal((0, false), (Items.Hints.HintCount(PlayerItem.Lamp), Items.Hints.IsHintUnlocked(PlayerItem.Lamp)));
        // Granted while the count reads as 0, yet added to the hidden 7, which gives 9 once the
        // kind is on again.
        PlayerInventory.Instance.StoreItemToInventory(PlayerItem.Lamp, 2, "gift", "gifts", "welcome", silence: true);
        _lamp.Enabled = true;
        Assert.Equal(9, Items.Hints.HintCount(PlayerItem.Lamp));
    }

    [Fact]
    public void AHintIsUnlockedByItsLevelOrByHavingHadSome()
    {
        GameLevelData levels = GameLevelData.Current;
        // Ids count from 0 and HintUnlockLevel from 1: id 3 is level 4, one short of 5, and id 4
        // is level 5.
        levels.ChaptersUnlockedLevelId = 3;
        Assert.False(Items.Hints.IsHintUnlocked(PlayerItem.Lamp));
        levels.ChaptersUnlockedLevelId = 4;
        Assert.True(Items.Hints.IsHintUnlocked(PlayerItem.Lamp));
        // An unlock level of 0 opens nothing by itself, even this far on; here the initial hints
        // unlock the kind.
        _lamp.HintUnlockLevel = 0;
        Assert.False(Items.Hints.IsHintUnlocked(PlayerItem.Lamp));
        Items.Hints.InitHintCountValue(PlayerItem.Lamp);
        Assert.True(Items.Hints.IsHintUnlocked(PlayerItem.Lamp));
    }

    [Fact]
    public void BoughtFreedomFromAdsStays()
    {
        // The amount is 0, for owning this item does not depend on a count.
        PlayerInventory.Instance.StoreItemToInventory(PlayerItem.NoAds, 0, "shop", "shop", "bundle", silence: false);
        Assert.True(PlayerItemHelper.IsNonConsumableAlreadyBought(PlayerItem.NoAds));
        using ConfiguredGame later = _game.Restart();
        // Items looks up the instance again, so this asks the restarted game and not the first
        // one.
        Assert.True(Items.NoAds.IsDisableAds);
    }

    [Fact]
    public void EveryItemHasAnIcon()
    {
        _game.Host.StepUntil(new GameSettingsService().Setup());
        Assert.All(Enum.GetValues<PlayerItem>().Where(static item => item != PlayerItem.None), static item =>
            Assert.True(GameSettingsService.Get.PlayerItemsMap[item].Icon.NaturalSize.X > 0));
    }

    private static StoreContainer Item(PlayerItem type, int amount) => new() { Type = type, Amount = amount };

    private static int Attribute(string name) => Segment.Instance.Get<IntegerAttribute>(name).GetValue();

    private static int Today(string name) => Segment.Instance.Get<IntegerDateAttributeArray>(name).GetValue();
}
