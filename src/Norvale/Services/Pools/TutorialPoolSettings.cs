/*
 * Limits the assets of the tutorial pool to CombineView and its subclasses.
 */
using Norvale.Tutorials;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class TutorialPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is CombineView;
}
