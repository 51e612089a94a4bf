/*
 * Ties the RewardedButtonFinalScreen placement to its segmentation attribute.
 */
using Norvale.Services.Segmentation;

namespace Norvale.Services.Ads;

public sealed class RewardedButtonFinalScreen() : RewardedPlacement(AdConst.RewardedButtonFinalScreen, AttributeNames.RewardedButtonFinalScreen);
