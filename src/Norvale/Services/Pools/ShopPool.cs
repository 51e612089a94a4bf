using Norvale.Dialogs;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

/// <summary>Lends entries of the shop by their <see cref="ShopItem"/>.</summary>
public sealed class ShopPool : BaseEntityPool<ShopPool, ShopItemPoolItemBase, ShopPoolSettings>;
