/*
 * Ties the RewardedBonusWords placement to its segmentation attribute.
 */
using Norvale.Services.Segmentation;

namespace Norvale.Services.Ads;

public sealed class RewardedBonusWords() : RewardedPlacement(AdConst.RewardedBonusWords, AttributeNames.RewardedBonusWords);
