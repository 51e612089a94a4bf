using Kiln;

namespace Norvale.GameLogicModules;

/// <summary>One thing that can be won.</summary>
public sealed record ItemChanceInfo
{
    public Art? ItemIcon { get; init; }

    public int CostInCoins { get; init; }

    public int Amount { get; init; }

    public string AmountText { get; init; } = "";

    /// <summary>In percent.</summary>
    public float Chance { get; init; }
}

public static class ItemChanceInfoExtensions
{
    /// <summary>The most frequent first; of equally frequent ones the cheapest.</summary>
    public static void SortChances(this List<ItemChanceInfo> chances) => chances.Sort(static (one, other) =>
        other.Chance.CompareTo(one.Chance) is var order and not 0 ? order : one.CostInCoins.CompareTo(other.CostInCoins));
}
