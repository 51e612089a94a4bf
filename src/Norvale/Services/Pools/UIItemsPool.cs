using Kiln;
using Norvale.Dialogs;
using Norvale.Screens;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends parts of the interface by their type.</summary>
public sealed class UIItemsPool : BaseEntityPool<UIItemsPool, UIItemBase, UIItemsPoolSettings>
{
    /// <summary>Null when no template makes such an item.</summary>
    public T? GetPoolItem<T>(Node? parent = null) where T : UIItemBase => GetPoolItem(typeof(T), parent) as T;
}

public sealed class UIItemsPoolSettings : BasePoolSettings
{
    public UIItemsPoolSettings() => Items =
    [
        static () => new ChanceItemView(),
        static () => new CharacterMessageTutorialView(),
        static () => new HintsItemPanelView(),
        static () => new HintDeltaItemPanelView(),
        static () => new MilesItemPanelView(),
        static () => new PlayerItemView(),
        static () => new SimpleEventsChainOfTilesRewardView(),
        static () => new WelcomeGiftItemView(),
    ];

    public override bool AssetFilter(BasePoolItem asset) => asset is UIItemBase;
}

/// <summary>A part of the interface that is pooled by its own type.</summary>
public abstract class UIItemBase : BasePoolItem
{
    public override object GetKey() => GetPoolItemId();

    public virtual Type GetPoolItemId() => GetType();
}
