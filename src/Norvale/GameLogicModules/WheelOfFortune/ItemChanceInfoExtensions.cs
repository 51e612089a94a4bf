namespace Norvale.GameLogicModules;

public static class ItemChanceInfoExtensions
{
    /// <summary>The most frequent first; of equally frequent ones the cheapest.</summary>
    public static void SortChances(this List<ItemChanceInfo> chances) => chances.Sort(static (one, other) =>
        other.Chance.CompareTo(one.Chance) is var order and not 0 ? order : one.CostInCoins.CompareTo(other.CostInCoins));
}
