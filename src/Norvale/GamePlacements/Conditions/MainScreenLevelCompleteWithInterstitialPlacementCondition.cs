/*
 * Marks the main-screen moment as due after a successful ad at FullscreenLevelComplete.
 */
using Norvale.Services.Ads;

namespace Norvale.GamePlacements;

public sealed class MainScreenLevelCompleteWithInterstitialPlacementCondition() : InterstitialPlacementCondition(PlacementType.MainScreenLevelCompleteWithInterstitial, AdConst.FullscreenLevelComplete);
