using Kiln;

namespace QuenMark.Utils;

/// <summary>Takes its node out of the scene, so that it outlives every scene.</summary>
public sealed class DontDestroyComponent : Trait
{
    protected override void OnCreated() => Host.Current.Scenes.Kept.Add(Node);
}
