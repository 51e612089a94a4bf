using Kiln;

namespace Norvale.Services.Camera;

/// <summary>Shows its node and all below it. While it is off they are alive, but nobody sees them.</summary>
public sealed class SceneCamera : Trait
{
    protected override void OnEnabled() => Node.Alpha = 1;

    protected override void OnDisabled() => Node.Alpha = 0;
}
