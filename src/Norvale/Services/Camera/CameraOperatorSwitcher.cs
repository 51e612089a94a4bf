using Kiln;

namespace Norvale.Services.Camera;

/// <summary>Makes the camera that it sits on the current one as soon as its scene starts.</summary>
public sealed class CameraOperatorSwitcher : Trait
{
    protected override void OnStart() => CameraOperator.Instance.CurrentCamera = (SceneCamera)Node;
}
