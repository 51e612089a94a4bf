using Kiln;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends parts of the interface by their type.</summary>
public sealed class UIItemsPool : BaseEntityPool<UIItemsPool, UIItemBase, UIItemsPoolSettings>
{
    /// <summary>Null when no template makes such an item.</summary>
    public T? GetPoolItem<T>(Node? parent = null) where T : UIItemBase => GetPoolItem(typeof(T), parent) as T;
}
