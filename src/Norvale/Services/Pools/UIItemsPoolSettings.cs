using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class UIItemsPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is UIItemBase;
}
