namespace Norvale.Data;

/// <summary>Pictures of rewards that ship with the program.</summary>
public sealed class RewardsViewsResourceData
{
    /// <summary>Names of web files that must have a packaged copy.</summary>
    public string[] DefaultRewardsGraphicsName { get; init; } = [];

    public static class DefaultRewardsNames
    {
        public const string CoinsAndMiles = "CoinsAndMiles";
        public const string CoinsStack = "CoinsStack";
    }
}
