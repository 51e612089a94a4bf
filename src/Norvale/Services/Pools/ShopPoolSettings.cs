using Norvale.Dialogs;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class ShopPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is ShopItemPoolItemBase;
}
