using System.ComponentModel.DataAnnotations;
using Kiln;
using Norvale.Data;

namespace Norvale.RemoteConfig;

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
