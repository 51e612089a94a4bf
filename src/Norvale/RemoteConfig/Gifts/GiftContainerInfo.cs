using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>A random gift for the levels from one on.</summary>
public sealed class GiftContainerInfo
{
    public const int SupportedRewardSlotsMaxCountToShowInStarBoxDialog = 8;

    [Required, MinLength(1), MaxLength(SupportedRewardSlotsMaxCountToShowInStarBoxDialog)] public List<GiftContainerSlotInfo> Slots = [];

    [Required] public int LevelId;

    public StoreBundleItem? PaymentItem;
}
