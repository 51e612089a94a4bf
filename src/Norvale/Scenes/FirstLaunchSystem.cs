using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>The place for what must happen before the first screen. So far, nothing has to.</summary>
public sealed class FirstLaunchSystem : BaseSystem<FirstLaunchSystem>
{
    public override Task Setup() => Task.CompletedTask;
}
