using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>A part of the interface that is pooled by its own type.</summary>
public abstract class UIItemBase : BasePoolItem
{
    public override object GetKey() => GetPoolItemId();

    public virtual Type GetPoolItemId() => GetType();
}
