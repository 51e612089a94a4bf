/*
 * Ties the RewardedGameScreen placement to its segmentation attribute.
 */
using Norvale.Services.Segmentation;

namespace Norvale.Services.Ads;

public sealed class RewardedGameScreen() : RewardedPlacement(AdConst.RewardedGameScreen, AttributeNames.RewardedGameScreen);
