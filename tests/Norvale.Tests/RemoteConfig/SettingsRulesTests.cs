/*
 * Checks what the settings make of configuration values, packaged or fetched, and what stays in
 * force when a value is unusable. Where a test needs a fetched value, Fetch puts it into the
 * scripted cloud and lets the configured game fetch it; the result is then read from
 * _game.Settings or from the log of the host. Tests that restart the game put its successor into
 * _game, so whatever they read afterwards comes from the new one. The tests of texts, prices,
 * bundles and gifts build their objects by hand and call the code directly.
 */
using Newtonsoft.Json.Linq;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Purchases;

namespace Norvale.Tests;

/// <summary>What single settings make of their configuration.</summary>
public sealed class SettingsRulesTests : IDisposable
{
    /// <summary>
    /// Outlives a restart: a test that hands it to Restart lets the new game meet the values set
    /// before.
    /// </summary>
    private readonly ScriptedCloud _cloud = new();
    /// <summary>
    /// Not readonly, because Restart returns another game that takes the place of this one. Dispose
    /// ends whichever is held last.
    /// </summary>
    private ConfiguredGame _game;

    /// <summary>
    /// xUnit builds a new instance for each test case, so what one row of a theory puts into _cloud
    /// is not there for the next row.
    /// </summary>
    public SettingsRulesTests() => _game = new ConfiguredGame(service: _cloud);

    public void Dispose() => _game.Dispose();

    /// <summary>Configuration counts levels from 1, the player's progress from 0. Which side a setting is on differs.</summary>
    [Fact]
    public void LevelNumbersBecomeIdsWhereTheyAreComparedWithIds()
    {
        (int Difference, string File, string Field, int Value)[] levels =
        [
            (1, "Ads/nv_ads_settings", "BannerUnlockLevelId", _game.Settings.AdvertisingSettings.BannerUnlockLevelId),
            (1, "Ads/nv_ads_settings", "InterstitialUnlockLevelId", _game.Settings.AdvertisingSettings.InterstitialUnlockLevelId),
            (0, "Ads/nv_game_screen_rewarded_video_settings", "UnlockLevel", _game.Settings.GameScreenRewardedButtonSettings.UnlockLevel),
            (1, "GamePlay/nv_attention_last_word_settings", "HighlightingStartLevel", _game.Settings.AttentionLastWordSettings.HighlightingStartLevel),
            (0, "GamePlay/nv_bonus_words_settings", "BonusWordsStart", _game.Settings.BonusWordsSettings.BonusWordsStart),
            (1, "GamePlay/nv_dictionary_settings", "UnlockLevelId", _game.Settings.DictionarySettings.UnlockLevelId),
            (0, "GamePlay/nv_hints_settings", "Hints[0].HintUnlockLevel", _game.Settings.HintsSettings.Hints[0].HintUnlockLevel),
            (1, "GameEvents/nv_simple_events_settings", "Events.balloon_days.UnlockLevel", _game.Settings.SimpleEventsSettings.Events["balloon_days"].UnlockLevel),
            (1, "Offers/nv_wheel_of_fortune_settings", "UnlockLevelId", _game.Settings.WheelOfFortuneSettings.UnlockLevelId),
            (1, "Offers/nv_wheel_of_fortune_settings", "TutorialRewardsForFirstRecoveryCycle[0]", _game.Settings.WheelOfFortuneSettings.TutorialRewardsForFirstRecoveryCycle[0]),
            (1, "nv_offline_mode_settings", "CheckAtLevelStartUnlockLevel", _game.Settings.OfflineModeSettings.CheckAtLevelStartUnlockLevel),
            (1, "nv_rate_us_settings", "CompletedLevel", _game.Settings.RateUsSettings.CompletedLevel),
            (1, "nv_reward_hint_in_cell_settings", "UnlockLevel", _game.Settings.RewardHintInCellSettings.UnlockLevel),
            (1, "nv_rewarded_button_final_screen_settings", "UnlockLevel", _game.Settings.RewardedButtonFinalScreenSettings.UnlockLevel),
            (1, "nv_rewarded_dialog_exit_store_settings", "UnlockLevel", _game.Settings.RewardedDialogExitStoreSettings.UnlockLevel),
            (0, "nv_screens_settings", "MainScreen.UnlockLevelId", _game.Settings.ScreensSettings.MainScreen.UnlockLevelId),
            (1, "nv_skip_animation_settings", "FinalScreenUnlockLevelId", _game.Settings.SkipAnimationSettings.FinalScreenUnlockLevelId),
            (1, "nv_welcome_gift_settings", "ShowWelcomeGiftLevel", _game.Settings.WelcomeGiftSettings.ShowWelcomeGiftLevel),
        ];
        // The expected number is read from the packaged file itself, so editing a level there does
        // not break the test. With Difference 1 a file that says 10 must give 9, the id of the
        // tenth level; with Difference 0 it must give 10 unchanged. SelectToken follows paths such
        // as Hints[0].HintUnlockLevel, and a field missing from the file fails at the cast to int.
        Assert.All(levels, level => Assert.Equal(
            (int)JObject.Parse(_game.Host.Packaged.ReadText($"Settings/{level.File}")!).SelectToken(level.Field)! - level.Difference, level.Value));
    }

    [Fact]
    public void ChaptersFollowEachOtherInTheOrderOfTheirNumbers()
    {
        // Chapter 9 is written before chapter 2 on purpose: the order in the file must not decide
        // which one comes first.
        Fetch("nv_chapters_settings", """
            {
              "GameDataUrlRoot": "https://example.invalid/", "BackgroundsPath": "/back/",
              "Chapters": {
                "9": {
                  "Id": "b",
                  "LevelsCount": 30,
                  "Stages": [
                    { "Level": 1, "Back": "$egypt-1" }, { "Level": 5, "Back": "https://example.org/b" }, { "Level": 9, "Back": "$not-drawn" }
                  ]
                },
                "2": { "Id": "a", "LevelsCount": 20, "Stages": [{ "Level": 1, "Back": "/a.png" }] }
              }
            }
            """);
        ChaptersSettings journey = _game.Settings.ChaptersSettings;
        // Global level ids run on from chapter to chapter, and both ends belong to the chapter.
        // Chapter a has 20 levels and takes 1 to 20; b has 30, begins at 20 + 1 = 21 and ends at
        // 20 + 30 = 50.
        Assert.Equal([("a", 1, 20), ("b", 21, 50)], journey.ChaptersList.Select(
            static chapter => (chapter.Id, chapter.GlobalLevelIdOfChapterBegin, chapter.GlobalLevelIdOfChapterEnd)));
        Assert.Equal(50, journey.TotalLevelsCount);
        // Four ways to name a background, in the order of the chapters. A path is joined to the
        // root and BackgroundsPath without doubled slashes; a known name with $ and a full address
        // stay as they are; the unknown $not-drawn takes over the background of the stage before
        // it, which is why the third entry appears twice.
        Assert.Equal(
            ["https://example.invalid/back/a.png", "$egypt-1", "https://example.org/b", "https://example.org/b"],
            journey.ChaptersList.SelectMany(static chapter => chapter.Stages).Select(static stage => stage.ReadyBackSource));
    }

    /// <summary>
    /// Each row pairs a value that is refused with a piece of the line that the log must then hold.
    /// The rows cover missing parts, misspelled fields, colors, prices, amounts and times out of
    /// range, and null inside lists and maps. An empty entry is named by its place, as in
    /// Notifications[0] or Messages.7, so that it can be found in a long file.
    /// </summary>
    [Theory]
    [InlineData("nv_chapters_settings", """{"Chapters":{"1":{"LevelsCount":5}}}""", "each chapter a stage")]
    [InlineData("nv_palette_settings", """{"DefaultPalette":{"ColorOfLettersOnCircle":"sea"}}""", "'sea' is no color")]
    [InlineData("nv_combo_settings", """{"ColorInfos":[{"TextOutlineColor":"#12345G"}]}""", "'#12345G' is no color")]
    [InlineData("nv_wheel_of_fortune_settings", """{"Enabled":true}""", "8 slots")]
    [InlineData("nv_simple_events_settings", """{"Events":{"Harbour":{}}}""", "Harbour is not complete")]
    [InlineData("nv_game_screen_rewarded_video_settings", """{"UnlockLevel":5}""", "one reward")]
    [InlineData("nv_economy_settings", """{"Url":"https://example.invalid/economy.json"}""", "none of its fields: Coins")]
    [InlineData("nv_hints_settings", """{"Hint":[]}""", "none of its fields: Hints")]
    [InlineData("nv_store_screen_settings", """{"BundleItem":[]}""", "none of its fields: BundleItems")]
    [InlineData("nv_store_screen_settings", """{"BundleItems":[]}""", "something to sell")]
    [InlineData("nv_rewarded_button_final_screen_settings", """{"Enabled":true,"UnlockLevel":1}""", "RewardValue is no reward")]
    [InlineData("nv_welcome_gift_settings", """{"Enabled":true,"Rewards":[{"Type":"Coins","Amount":2147483647}]}""", "Rewards[0] is no reward")]
    [InlineData("nv_store_screen_settings", """{"BundleItems":[{"Id":"a","ViewElements":{"ShopTitle":{"TextColor":"red"}}}]}""", "'red' is no color")]
    [InlineData("nv_notifications_settings", """{"Notifications":[{"Days":[1,20261224]}]}""", "20261224 days are too many")]
    [InlineData("nv_notifications_settings", """{"Notifications":[{"Time":"10000000d"}]}""", "Notifications[0].Time is too long a time")]
    [InlineData("nv_notifications_settings", """{"Notifications":[null]}""", "Notifications[0] is empty")]
    [InlineData("nv_notifications_settings", """{"Notifications":[{"Messages":{"7":null}}]}""", "Messages.7 is empty")]
    [InlineData("nv_segmentation_settings", """{"Groups":[,]}""", "Groups[0] is empty")]
    [InlineData("nv_segmentation_settings", """{"Groups":[{"Segments":[null]}]}""", "Segments[0] is empty")]
    [InlineData("nv_simple_events_settings", """{"EventsStartCalendar":{"Friday":[null]}}""", "Friday[0] is empty")]
    [InlineData("nv_simple_events_settings", """{"EventsStartCalendar":{"Friday":[{"Duration":"-10000000d"}]}}""", "Duration is too long a time")]
    [InlineData("nv_palette_settings", """{"DefaultPalette":{"ColorOfLettersOnCircle":"#000000","ColorOfOpenLetterCells":[null]}}""", "ColorOfOpenLetterCells[0] is empty")]
    [InlineData("nv_placements_settings", """{"Orders":[{"PlacementType":"MenuOpen","Offers":[null]}]}""", "Offers[0] is empty")]
    [InlineData("nv_items_converter_settings", """{"Hints":{"ConvertingStrategy":7}}""", "ConvertingStrategy knows no 7")]
    [InlineData("nv_store_screen_settings", """{"BundleItems":[null]}""", "BundleItems[0] is empty")]
    [InlineData("nv_store_screen_settings", """{"BundleItems":[{"DescriptionPayment":{"OldPayment":{"Price":"-1.99 $"}}}]}""", "-1.99 $ is no price")]
    [InlineData("nv_hints_settings", """{"Hints":[{"PlayerItemType":"Lamp","HintPrice":-50}]}""", "-50 is no price")]
    [InlineData("nv_analytics_settings", """{"AppsFlyerEvents":["a",null]}""", "AppsFlyerEvents[1] is empty")]
    public void WhatTheGameCouldNotGoOnWithIsRefused(string key, string value, string reason)
    {
        Fetch(key, value);
        Assert.Contains(_game.Host.Log.History, line => line.Text.Contains(reason, StringComparison.Ordinal));
        // The refused value must not count as fetched: the entry of this key is still the local
        // one.
        Assert.True(_game.Settings.FirebaseConfigsMap[key].IsLocale);
        // These three are checked in each row, whichever key was refused, so a bad value can
        // neither empty its own setting nor harm its neighbours: 25 chapters, 8 wheel slots and
        // the combo switched on are still there.
        Assert.Equal((25, 8, true), (
            _game.Settings.ChaptersSettings.ChaptersList.Count, _game.Settings.WheelOfFortuneSettings.Slots.Count, _game.Settings.ComboSettings.Enabled));
    }

    [Fact]
    public void TheLastGoodValueStaysInForceAlsoAtTheNextStart()
    {
        // Two good values first, then two bad ones for the same keys: a word where a number
        // belongs, and a text of 100,000 characters. One key holds a JSON object and the other
        // plain text, so both ways of reading are covered.
        Fetch("nv_economy_settings", """{"Coins":{"AmountAtStart":400}}""");
        Fetch("nv_keywords", "sea");
        Fetch("nv_economy_settings", """{"Coins":{"AmountAtStart":"many"}}""");
        Fetch("nv_keywords", new string('a', 100_000));
        Assert.Equal((400, "sea"), (_game.Settings.EconomySettings.Coins.AmountAtStart, _game.Settings.SystemSettings.Keywords));
        // By now the cloud holds just the bad values for both keys. If 400 and "sea" are still
        // there after the restart, they were saved when they were accepted and were not
        // overwritten by the refused ones.
        _game = _game.Restart();
        _game.Host.StepUntil(_game.Manager.Initialize());
        Assert.Equal((400, "sea"), (_game.Settings.EconomySettings.Coins.AmountAtStart, _game.Settings.SystemSettings.Keywords));
    }

    /// <summary>
    /// The rows without a key look at Locales alone: pt-br falls back to the entry for pt, while de
    /// finds nothing and gives an empty text. In the rows with a key the English entry is empty, so
    /// the game's own text for that key is used, "Japan" in the first of them. An unknown key gives
    /// an empty text and no error.
    /// </summary>
    [Theory]
    [InlineData("en", "one")]
    [InlineData("pt-br", "um")]
    [InlineData("de", "")]
    [InlineData("fr-ca", "")] // letter case counts
    [InlineData("en", "Japan", "Chapters.Japan.CountryName", "")]
    [InlineData("en", "", "Nowhere", "")]
    [InlineData("ja", "", "Chapters.Japan.CountryName", "")] // a language that the game does not speak
    public void TextsOfTheConfigurationComeBeforeThoseOfTheGame(string language, string expected, string? key = null, string english = "one")
    {
        LocaleContainer text = new()
        {
            Key = key,
            Locales = [new() { Language = "en", Value = english }, new() { Language = "pt", Value = "um" }, new() { Language = "fr-CA", Value = "un" }],
        };
        Assert.Equal(expected, text.GetLanguageText(language));
    }

    /// <summary>
    /// A comma and a point both separate decimals, and what follows the number after a blank, even
    /// a non-breaking one, is ignored. A price that does not begin with a number gives 0 and no
    /// exception, as do NaN and null.
    /// </summary>
    [Theory]
    [InlineData("1,99 €", 1.99)]
    [InlineData("0.99\u00a0USD", 0.99)]
    [InlineData("$2", 0)]
    [InlineData("NaN", 0)]
    [InlineData(null, 0)]
    public void PricesAreReadAsNumbers(string? price, double expected)
    {
        StorePaymentItem payment = new() { Price = price };
        Assert.Equal((expected, (float)expected), (payment.TryParseToDouble(), payment.TryParseToFloat()));
    }

    [Fact]
    public void ABundleSaysWhatItLacks()
    {
        // The payment exists but is empty, so the validator gets as far as its Id and Price and
        // can name them one by one.
        StoreBundleItem bundle = new() { DescriptionPayment = new StoreDescriptionPayment { CurrentPayment = new StorePaymentItem() } };
        List<string> errors = [];
        // The second bundle is empty as well, yet the expected list has lines for Bundles[0]
        // alone.
        Assert.False(ConfigSettingsDataValidator.Validate([bundle, new()], errors, "Bundles", needCheckContainers: true, needCheckPrice: true));
        // Whole texts are compared in order, so wording, spacing and sequence of the messages all
        // count here.
        Assert.Equal(
            [
                "StoreBundleItem.Id has no  information. Path Bundles[0]",
                "StoreBundleItem.DescriptionPayment.CurrentPayment.Id has no information. Path Bundles[0]",
                "StoreBundleItem.DescriptionPayment.CurrentPayment.Price has no information. Path Bundles[0]",
                "StoreBundleItem.Containers has no reward items. Path Bundles[0]",
            ],
            errors);
        // An empty payment alone does not make a bundle something to be bought.
        Assert.False(bundle.ItsPurchase);
    }

    [Fact]
    public void TheStoresOwnPriceCounts()
    {
        // The configured price is shown as long as no store item with the same Id is known.
        StorePaymentItem payment = new() { Id = "pack", Price = "2 $" };
        Assert.Equal("<nobr>2 $</nobr>", payment.CurrentPrice);
        PurchasesController store = new();
        _game.Host.StepUntil(store.Setup());
        // The key must equal the Id of the payment. The same payment object then shows another
        // price, so CurrentPrice is worked out at each reading and must not be kept by callers.
        store.StoreItems["pack"] = new StoreItem(Platform.Store.ProductType.Consumable) { Price = "2,49 €" };
        Assert.Equal("<nobr>2,49 €</nobr>", payment.CurrentPrice);
    }

    [Fact]
    public void WhoHasSeenTheDevelopersPanelStaysATester()
    {
        // The panel is switched on once and then off again. After the restart the panel follows
        // the latest value, while the mark as a test device, set by the first, remains.
        Fetch("nv_cheat_panel_enabled", "true");
        Fetch("nv_cheat_panel_enabled", "false");
        _game = _game.Restart(_cloud);
        Assert.Equal((false, true), (_game.Settings.SystemSettings.IsCheatPanel, _game.Settings.SystemSettings.IsTestDevice));
    }

    /// <summary>
    /// The gifts below have the levels 0, 10, 10, 20 and -5, and expected is an index into them.
    /// Level 15 has reached both gifts of 10, and the first of the two counts; level 20 reaches its
    /// gift exactly. Level -1 gets nothing, although -5 lies below it, so a gift with a negative
    /// level is passed over.
    /// </summary>
    [Theory]
    [InlineData(-1, null)]
    [InlineData(5, 0)]
    [InlineData(15, 1)]
    [InlineData(20, 3)]
    public void TheLatestGiftThatTheLevelHasReachedCounts(int levelId, int? expected)
    {
        List<GiftContainerInfo> gifts = [.. new[] { 0, 10, 10, 20, -5 }.Select(static level => new GiftContainerInfo { LevelId = level })];
        // Same compares references, which tells the two gifts of level 10 apart.
        Assert.Same(expected is { } index ? gifts[index] : null, GiftContainerInfoHelper.FoundContainerInfo(gifts, levelId));
    }

    [Fact]
    public void AGiftIsDrawnByWeight()
    {
        // The slots stand for three cases: a real choice with weights 1, 0 and 3, a slot that
        // holds None, and a slot whose weights are all 0.
        GiftContainerInfo gift = new()
        {
            Slots = [Slot((PlayerItem.Lamp, 1), (PlayerItem.Finger, 0), (PlayerItem.Coins, 3)), Slot((PlayerItem.None, 1)), Slot((PlayerItem.Lamp, 0), (PlayerItem.Mile, 0))],
        };
        List<StoreContainer>[] draws = [.. Enumerable.Range(0, 400).Select(_ => GiftContainerInfoHelper.GenerateRandomReward(gift).ConvertAll(static item => item.ItemInfo))];
        // Three slots give two rewards, since None is left out. Where all weights are 0, the last
        // item is taken, here Mile.
        Assert.All(draws, static draw => Assert.Equal((2, PlayerItem.Mile), (draw.Count, draw[1].Type)));
        // Lamp has weight 1 of 4, so about 100 of 400 draws are expected. The range is wide enough
        // that chance practically never fails the test.
        Assert.InRange(draws.Count(static draw => draw[0].Type == PlayerItem.Lamp), 60, 140);
        // MinAmount 5 is greater than MaxAmount 2, and still each amount from 2 to 5 turns up,
        // both ends included.
        Assert.Equal([2, 3, 4, 5], draws.Select(static draw => draw[0].Amount).Distinct().Order());
        Assert.DoesNotContain(draws, static draw => draw[0].Type == PlayerItem.Finger);

        static GiftContainerSlotInfo Slot(params (PlayerItem Type, int Probability)[] items) => new()
        {
            Items = [.. items.Select(static item => new GiftContainerItemInfo { Type = item.Type, Probability = item.Probability, MinAmount = 5, MaxAmount = 2 })],
        };
    }

    /// <summary>
    /// Values stay in the cloud, so a later call delivers the keys of earlier calls once more along
    /// with its own.
    /// </summary>
    private void Fetch(string key, string value)
    {
        _cloud.Values[key] = value;
        _game.Fetch();
    }
}
