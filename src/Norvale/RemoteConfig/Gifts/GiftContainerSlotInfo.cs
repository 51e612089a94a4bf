/*
 * Draws one item of a slot at random, each weighted by its Probability against the sum of the
 * slot.
 */
using System.ComponentModel.DataAnnotations;
using Kiln;

namespace Norvale.RemoteConfig;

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
        // Weights 1 and 3 give running shares of 0.25 and 1, so a draw of 0.3 takes the second
        // item. Rounding can leave the final share just below the draw; then the last item is
        // taken.
        return Items.Find(item => drawn < (share += 1f / total * item.Probability)) ?? Items.LastOrDefault();
    }
}
