using System.ComponentModel.DataAnnotations;
using Kiln;
using Norvale.Data;

namespace Norvale.RemoteConfig;

/// <summary>A random gift for the levels from one on.</summary>
public sealed class GiftContainerInfo
{
    public const int SupportedRewardSlotsMaxCountToShowInStarBoxDialog = 8;

    [Required, MinLength(1), MaxLength(SupportedRewardSlotsMaxCountToShowInStarBoxDialog)] public List<GiftContainerSlotInfo> Slots = [];

    [Required] public int LevelId;

    public StoreBundleItem? PaymentItem;
}

/// <summary>One of these items comes out.</summary>
public sealed class GiftContainerSlotInfo
{
    [Required, MinLength(1)] public List<GiftContainerItemInfo> Items = [];

    [Required] public bool Locked;

    /// <summary>Null only when there is none.</summary>
    public GiftContainerItemInfo? GetRandomItem()
    {
        float left = Host.Current.Random.NextSingle() * Items.Sum(static item => (float)item.Probability);
        foreach (GiftContainerItemInfo item in Items)
        {
            left -= item.Probability;
            if (left < 0)
            {
                return item;
            }
        }
        return Items.LastOrDefault();
    }
}

public sealed class GiftContainerItemInfo
{
    /// <summary><see cref="PlayerItem.None"/> is an empty slot.</summary>
    [Required] public PlayerItem Type;

    [Required] public int MinAmount;

    [Required] public int MaxAmount;

    /// <summary>Beside the other items of the slot.</summary>
    [Required] public int Probability;

    public int GetRandomAmount() =>
        (int)Host.Current.Random.NextInt64(Math.Min(MinAmount, MaxAmount), Math.Max(MinAmount, MaxAmount) + 1L);
}
