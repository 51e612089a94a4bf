namespace Norvale.Data;

/// <summary>Pictures of rewards that ship with the program.</summary>
public sealed class RewardsViewsResourceData
{
    public static class DefaultRewardsNames
    {
        public const string CoinsAndMiles = "CoinsAndMiles";
        public const string CoinsStack = "CoinsStack";
    }
}
