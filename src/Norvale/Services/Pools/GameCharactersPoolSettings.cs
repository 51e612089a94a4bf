using Norvale.Screens;
using QuenMark.Utils.Pool;

namespace Norvale.Services.Pools;

public sealed class GameCharactersPoolSettings : BasePoolSettings
{
    public override bool AssetFilter(BasePoolItem asset) => asset is GameCharacterPoolItem;
}
