using Norvale.Modules.Vfx;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class VxfPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is BaseVfx;
}
