using Kiln;
using Norvale.Services.UIConstructor;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends rows for the screens of developers.</summary>
public sealed class UIElementsPool : BaseEntityPool<UIElementsPool, UIElementRoot, UIElementsPoolSettings>
{
    /// <summary>Null when no template makes such a row.</summary>
    public UIElementRoot? GetPoolItem(UIElementRootConfig config, Node? parent = null) =>
        GetPoolItem(config.GetElementRootType(), parent)?.Configure(config);

    /// <summary>Takes each row when the caller reaches it, and takes new ones when he begins again.</summary>
    public IEnumerable<UIElementRoot> GetPoolItems(IEnumerable<UIElementRootConfig> configs, Node? parent = null) =>
        configs.Select(config => GetPoolItem(config, parent)).OfType<UIElementRoot>();
}

public sealed class UIElementsPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is UIElementRoot;
}
