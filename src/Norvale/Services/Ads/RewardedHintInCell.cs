/*
 * Ties the RewardedHintInCell placement to its segmentation attribute.
 */
using Norvale.Services.Segmentation;

namespace Norvale.Services.Ads;

public sealed class RewardedHintInCell() : RewardedPlacement(AdConst.RewardedHintInCell, AttributeNames.RewardedHintInCell);
