/*
 * Holds the strings by which placements are registered and looked up, and reads the account's keys
 * from AdAccountSettings at each access. AdPlacements registers placements under these names, and
 * AdsManager uses the ad units as defaults that the remote configuration may replace.
 */
using Ads.Enums;

namespace Norvale.Services.Ads;

/// <summary>The names of ad placements, and the keys of the game's account.</summary>
public static class AdConst
{
    public const string BannerGameScreen = "BannerOnGameScreen";
    public const string FullscreenStartLevel = "FullscreenStartLevel";
    public const string FullscreenLevelComplete = "FullscreenLevelComplete";
    /// <summary>
    /// RewardedButton looks its placement up by the enum value's ToString(), so the rewarded names
    /// here must match those in the Placement enum letter for letter. Otherwise its AdPlacement
    /// throws.
    /// </summary>
    public const string RewardedBonusWords = "RewardedBonusWords";
    public const string RewardedGameScreen = "RewardedGameScreen";
    public const string RewardedShop = "RewardedShop";
    public const string RewardedWheelFortune = "RewardedWheelFortune";
    public const string RewardedHintInCell = "RewardedHintInCell";
    public const string RewardedDialogExitStore = "RewardedDialogExitStore";
    public const string RewardedButtonFinalScreen = "RewardedButtonFinalScreen";
    public const string RewardedIncreaserFinalScreen = "RewardedIncreaserFinalScreen";
    public const string OpenAppStart = "OpenAppStart";
    public const string OpenAppResume = "OpenAppResume";

    public static readonly IReadOnlyList<string> Interstitials = [FullscreenStartLevel, FullscreenLevelComplete];

    /// <summary>
    /// Goes through the host's settings, so the first read may load them from the packaged data.
    /// </summary>
    public static string SkdKey => AdAccountSettings.Instance.SdkKey;

    /// <summary>The ad unit that each type has when no other is configured.</summary>
    public static IReadOnlyDictionary<AdTypes, string> AdKeys => new Dictionary<AdTypes, string>
    {
        [AdTypes.Banner] = AdAccountSettings.Instance.BannerAdUnitId,
        [AdTypes.Interstitial] = AdAccountSettings.Instance.InterstitialAdUnitId,
        [AdTypes.Rewarded] = AdAccountSettings.Instance.RewardedAdUnitId,
    };
}
