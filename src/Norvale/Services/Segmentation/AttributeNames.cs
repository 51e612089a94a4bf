/*
 * Defines the strings by which conditions refer to facts about the player. A plain name stands for
 * a whole group or a single value; a longer one joins a group name and a child name with a dot, as
 * in Rewarded.Shop. The child part is taken from the constants of the group classes, so that both
 * sides share one spelling. Names built on IapInstance and OfferInstance are templates, and their
 * {0} has to be filled with an id before use.
 */
using Norvale.Services.Segmentation.Groups;

namespace Norvale.Services.Segmentation;

/// <summary>What is known of the player, by the names that conditions use.</summary>
public static class AttributeNames
{
    public const string LevelId = "LevelId";
    public const string Coins = "Coins";
    public const string LifeTime = "LifeTime";
    public const string DeviceId = "DeviceId";
    public const string DisabledAds = "DisabledAds";
    public const string EarnCoins = "EarnCoins";
    public const string SpentCoins = "SpentCoins";
    public const string LevelsCount = "LevelsCount";
    public const string DailyActive = "DailyActive";
    public const string WheelOfFortune = "WheelOfFortune";
    public const string Store = "Store";
    public const string UASource = "UASource";
    public const string Rewarded = "Rewarded";
    public const string Hints = "Hints";
    /// <summary>
    /// The value is HintsCount, unlike the name of the constant, so the text to use in a condition
    /// is HintsCount and not HintsCurrentCount.
    /// </summary>
    public const string HintsCurrentCount = "HintsCount";
    public const string AdRevenue = "AdRevenue";
    public const string DeadlockCounts = "DeadlockCounts";
    public const string Iap = "Iap";

    /// <summary>Takes the id of a shop bundle.</summary>
    public const string IapInstance = "Iap_{0}";

    /// <summary>Takes the id of an offer.</summary>
    public const string OfferInstance = "Offer_{0}";

    public const string Ecpm = "Ecpm";
    public const string Sessions = "Sessions";
    public const string UpdateShowedWithoutOrder = "UpdateShowedWithoutOrder";
    public const string InterstitialShowsCountInThisSession = "InterstitialShowsCountInThisSession";
    public const string ShopTime = "ShopTime";
    public const string FreeCookies = "FreeCookies";
    public const string AppOpenAds = "AppOpenAds";

    /// <summary>
    /// Gives UASource.Campain. The spelling is part of the name, so changing it in
    /// UaSourceAttribute changes the text that conditions have to use.
    /// </summary>
    public const string UASourceCampain = UASource + "." + UaSourceAttribute.Campain;
    public const string UASourceNetwork = UASource + "." + UaSourceAttribute.Network;

    /// <summary>
    /// The prefix is the name of the group and the rest is the name of its child: this one gives
    /// Rewarded.BonusWords.
    /// </summary>
    public const string RewardedBonusWords = Rewarded + "." + RewardedAttribute.BonusWords;
    public const string RewardedExtraCoinsOffer = Rewarded + "." + RewardedAttribute.ExtraCoinsOffer;
    public const string RewardedGameScreen = Rewarded + "." + RewardedAttribute.GameScreen;
    public const string RewardedShop = Rewarded + "." + RewardedAttribute.Shop;
    public const string RewardedWheelFortune = Rewarded + "." + RewardedAttribute.WheelFortune;
    /// <summary>
    /// The child names from here on begin with Rewarded themselves, so the word comes twice, as in
    /// Rewarded.RewardedHintInCell.
    /// </summary>
    public const string RewardedHintInCell = Rewarded + "." + RewardedAttribute.RewardedHintInCell;
    public const string RewardedDialogExitStore = Rewarded + "." + RewardedAttribute.RewardedDialogExitStore;
    public const string RewardedButtonFinalScreen = Rewarded + "." + RewardedAttribute.RewardedButtonFinalScreen;
    public const string RewardedIncreaserFinalScreen = Rewarded + "." + RewardedAttribute.RewardedIncreaserFinalScreen;

    /// <summary>
    /// Hints used up. The child names are the same as those of the hints held now, and the prefix
    /// alone tells them apart: Hints.Lamps here, HintsCount.Lamps there.
    /// </summary>
    public const string HintsLamps = Hints + "." + HintsAttribute.Lamps;
    public const string HintsFingers = Hints + "." + HintsAttribute.Fingers;
    public const string HintsParachutes = Hints + "." + HintsAttribute.Parachutes;
    public const string HintsPlanes = Hints + "." + HintsAttribute.Planes;

    public const string HintsLampsCurrentCount = HintsCurrentCount + "." + HintsCurrentCountAttribute.Lamps;
    public const string HintsFingersCurrentCount = HintsCurrentCount + "." + HintsCurrentCountAttribute.Fingers;
    public const string HintsParachutesCurrentCount = HintsCurrentCount + "." + HintsCurrentCountAttribute.Parachutes;
    public const string HintsPlanesCurrentCount = HintsCurrentCount + "." + HintsCurrentCountAttribute.Planes;

    /// <summary>
    /// AdRevenue and Ecpm have the same four child names, so the prefix decides whether Banner
    /// means dollars earned or the revenue of a thousand impressions.
    /// </summary>
    public const string AdRevenueInterstitial = AdRevenue + "." + AdRevenueAttribute.Interstitial;
    public const string AdRevenueBanner = AdRevenue + "." + AdRevenueAttribute.Banner;
    public const string AdRevenueRewarded = AdRevenue + "." + AdRevenueAttribute.Rewarded;
    public const string AdRevenueAppOpen = AdRevenue + "." + AdRevenueAttribute.AppOpen;

    public const string DeadlockCountsTimer = DeadlockCounts + "." + DeadlockCountsAttribute.Timer;
    public const string DeadlockCountsMistakes = DeadlockCounts + "." + DeadlockCountsAttribute.Mistakes;

    /// <summary>
    /// Revenue, Buys, Shows and Conversion belong to dated children, while the names with All
    /// belong to plain totals. These constants are inherited from PurchasesAttribute; Minimum and
    /// Maximum are IapAttribute's own.
    /// </summary>
    public const string IapRevenue = Iap + "." + IapAttribute.Revenue;
    public const string IapBuys = Iap + "." + IapAttribute.Buys;
    public const string IapShows = Iap + "." + IapAttribute.Shows;
    public const string IapConversion = Iap + "." + IapAttribute.Conversion;
    /// <summary>
    /// The constant is shortened but the value is not: it reads Iap.Minimum.
    /// </summary>
    public const string IapMin = Iap + "." + IapAttribute.Minimum;
    public const string IapMax = Iap + "." + IapAttribute.Maximum;
    public const string IapAllRevenue = Iap + "." + IapAttribute.AllRevenue;
    public const string IapAllBuys = Iap + "." + IapAttribute.AllBuys;
    public const string IapAllShows = Iap + "." + IapAttribute.AllShows;

    /// <summary>
    /// The placeholder survives the join, so this is Iap_{0}.Revenue. Formatted with the id starter
    /// it becomes Iap_starter.Revenue; unformatted it names no bundle.
    /// </summary>
    public const string IapInstanceRevenue = IapInstance + "." + IapInstanceAttribute.Revenue;
    public const string IapInstanceBuys = IapInstance + "." + IapInstanceAttribute.Buys;
    public const string IapInstanceShows = IapInstance + "." + IapInstanceAttribute.Shows;
    public const string IapInstanceConversion = IapInstance + "." + IapInstanceAttribute.Conversion;
    public const string IapInstanceAllRevenue = IapInstance + "." + IapInstanceAttribute.AllRevenue;
    public const string IapInstanceAllBuys = IapInstance + "." + IapInstanceAttribute.AllBuys;
    public const string IapInstanceAllShows = IapInstance + "." + IapInstanceAttribute.AllShows;

    /// <summary>
    /// Also a template: the id 7 turns Offer_{0}.Shows into Offer_7.Shows.
    /// </summary>
    public const string OfferInstanceShows = OfferInstance + "." + OfferInstanceAttribute.Shows;

    public const string EcpmInterstitial = Ecpm + "." + EcpmAttribute.Interstitial;
    public const string EcpmBanner = Ecpm + "." + EcpmAttribute.Banner;
    public const string EcpmRewarded = Ecpm + "." + EcpmAttribute.Rewarded;
    public const string EcpmAppOpen = Ecpm + "." + EcpmAttribute.AppOpen;

    /// <summary>
    /// Gives AppOpenAds.Start, and the next one AppOpenAds.Resume.
    /// </summary>
    public const string AppOpenAdsStart = AppOpenAds + "." + AppOpenAdsAttribute.Start;
    public const string AppOpenAdsResume = AppOpenAds + "." + AppOpenAdsAttribute.Resume;
}
