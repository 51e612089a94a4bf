using QuenMark.Utils.WebFileLoader;

namespace Norvale.RemoteConfig;

/// <summary>A reward and its picture.</summary>
public sealed class RewardItem
{
    [HasWebFiles] public RewardIconInfo RewardView = new();

    public List<StoreContainer> Rewards = [];
}
