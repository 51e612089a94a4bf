/*
 * Limits the assets of the developers' row pool to UIElementRoot objects.
 */
using Norvale.Services.UIConstructor;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class UIElementsPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is UIElementRoot;
}
