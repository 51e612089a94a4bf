/*
 * Pairs one picture with one StoreContainer, both created up front so neither starts as null.
 */
using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

public sealed class SingleRewardItem
{
    [HasWebFiles] public RewardIconInfo RewardView = new();

    public StoreContainer RewardInfo = new();
}
