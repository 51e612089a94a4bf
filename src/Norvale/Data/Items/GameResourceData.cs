namespace Norvale.Data;

/// <summary>What items and rewards look like.</summary>
public sealed class GameResourceData
{
    public Dictionary<PlayerItem, PlayerItemResourceData> PlayerItemsMap { get; init; } = [];

    public RewardsViewsResourceData RewardsViewsInfo { get; init; } = new();
}
