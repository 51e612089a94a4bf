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
