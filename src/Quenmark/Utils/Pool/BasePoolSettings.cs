namespace QuenMark.Utils.Pool;

/// <summary>What a pool is filled with.</summary>
public abstract class BasePoolSettings
{
    /// <summary>
    /// How many nodes are made in a frame; the template that exceeds it is still completed. Ten of the largest need less
    /// than a frame's time, and each frame more is one that the player waits.
    /// </summary>
    public int CreateCount { get; init; } = 10;

    /// <summary>The templates: functions that make an item.</summary>
    public IReadOnlyList<Func<BasePoolItem>> Items { get; init; } = [];

    /// <summary>Whether an item belongs in this pool.</summary>
    public abstract bool AssetFilter(BasePoolItem asset);
}
