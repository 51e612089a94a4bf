/*
 * Counts the successful rewarded ads of one placement through RewardedPlacement.
 */
using Norvale.Services.Segmentation;

namespace Norvale.Services.Ads;

public sealed class RewardedWheelFortune() : RewardedPlacement(AdConst.RewardedWheelFortune, AttributeNames.RewardedWheelFortune);
