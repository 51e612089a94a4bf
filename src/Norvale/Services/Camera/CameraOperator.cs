using QuenMark.Utils;

namespace Norvale.Services.Camera;

/// <summary>Knows the camera of the scene that the player is in.</summary>
public sealed class CameraOperator : BaseSystem<CameraOperator>
{
    public SceneCamera? CurrentCamera { get; set; }
}
