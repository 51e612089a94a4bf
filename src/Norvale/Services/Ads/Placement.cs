namespace Norvale.Services.Ads;

/// <summary>Where the game can show an ad. The names are the placements' own.</summary>
public enum Placement
{
    None = 0,
    BannerOnGameScreen = 1,
    FullscreenStartLevel = 2,
    FullscreenLevelComplete = 3,
    RewardedBonusWords = 4,
    RewardedExtraCoinsOffer = 5,
    RewardedGameScreen = 6,
    RewardedShop = 7,
    RewardedWheelFortune = 8,
    RewardedHintInCell = 9,
    RewardedDialogExitStore = 10,
    RewardedButtonFinalScreen = 11,
    RewardedIncreaserFinalScreen = 12,
}
