/*
 * Marks the level-start moment as due after a successful ad at FullscreenStartLevel.
 */
using Norvale.Services.Ads;

namespace Norvale.GamePlacements;

public sealed class GameScreenLevelStartWithInterstitialPlacementCondition() : InterstitialPlacementCondition(PlacementType.GameScreenLevelStartWithInterstitial, AdConst.FullscreenStartLevel);
