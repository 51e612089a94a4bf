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
        int total = Items.Sum(static item => item.Probability);
        float drawn = Host.Current.Random.NextSingle();
        float share = 0;
        return Items.Find(item => drawn < (share += 1f / total * item.Probability)) ?? Items.LastOrDefault();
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
