/*
 * Ties the RewardedDialogExitStore placement to its segmentation attribute.
 */
using Norvale.Services.Segmentation;

namespace Norvale.Services.Ads;

public sealed class RewardedDialogExitStore() : RewardedPlacement(AdConst.RewardedDialogExitStore, AttributeNames.RewardedDialogExitStore);
