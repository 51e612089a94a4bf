namespace QuenMark.Utils.Pool;

/// <summary>What a pool is filled with.</summary>
public abstract class BasePoolSettings
{
    /// <summary>So many nodes are made in a frame; the template that goes past it is still completed.</summary>
    public int CreateCount { get; init; }

    /// <summary>The templates: functions that make an item.</summary>
    public IReadOnlyList<Func<BasePoolItem>> Items { get; init; } = [];

    /// <summary>Whether an item belongs into this pool.</summary>
    public abstract bool AssetFilter(BasePoolItem asset);
}
