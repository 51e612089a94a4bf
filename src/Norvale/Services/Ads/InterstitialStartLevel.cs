/*
 * Binds the shared interstitial rules to the FullscreenStartLevel placement.
 */
namespace Norvale.Services.Ads;

public sealed class InterstitialStartLevel() : InterstitialPlacement(AdConst.FullscreenStartLevel);
