/*
 * Marks the final-screen moment as due after a successful ad at FullscreenLevelComplete.
 */
using Norvale.Services.Ads;

namespace Norvale.GamePlacements;

public sealed class FinalScreenLevelCompleteWithInterstitialPlacementCondition() : InterstitialPlacementCondition(PlacementType.FinalScreenLevelCompleteWithInterstitial, AdConst.FullscreenLevelComplete);
