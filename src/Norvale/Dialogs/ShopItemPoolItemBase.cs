using QuenMark.Utils.Pool;

namespace Norvale.Dialogs;

/// <summary>An entry of the shop. Its key is a <see cref="ShopItem"/>.</summary>
public abstract class ShopItemPoolItemBase : BasePoolItem;
