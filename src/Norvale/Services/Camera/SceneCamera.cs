using Kiln;

namespace Norvale.Services.Camera;

/// <summary>Shows the scene that it stands in. While it is off, the scene is alive, but nobody sees it.</summary>
public sealed class SceneCamera : Node
{
    public bool Enabled
    {
        get;
        set
        {
            field = value;
            ShowScene();
        }
    } = true;

    protected override void OnCreated() => ShowScene();

    private void ShowScene() => Parent?.Alpha = Enabled ? 1 : 0;
}
