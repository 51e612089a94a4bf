using Kiln;
using Newtonsoft.Json;
using Norvale.Looks;

namespace Norvale.Data;

/// <summary>What items and rewards look like.</summary>
public sealed class GameResourceData
{
    public Dictionary<PlayerItem, PlayerItemResourceData> PlayerItemsMap { get; init; } = [];

    public RewardsViewsResourceData RewardsViewsInfo { get; init; } = new();
}

/// <summary>What one item looks like.</summary>
public sealed class PlayerItemResourceData
{
    [JsonProperty("Icon")] public string IconName { get; init; } = "";

    [JsonIgnore]
    public Art Icon => Assets.Icon(IconName);
}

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
