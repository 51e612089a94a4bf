/*
 * Binds the shared interstitial rules to the FullscreenLevelComplete placement.
 */
namespace Norvale.Services.Ads;

public sealed class InterstitialCompleteLevel() : InterstitialPlacement(AdConst.FullscreenLevelComplete);
