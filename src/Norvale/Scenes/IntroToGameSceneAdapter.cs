using Kiln;
using Norvale.Screens;
using Norvale.Services.Camera;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Brings the scenery over from the first scene, and lets the player see the new one.</summary>
public sealed class IntroToGameSceneAdapter : ISystem
{
    public Task Setup()
    {
        Kiln.Scenes scenes = Host.Current.Scenes;
        GlobalChapterBackgroundView.Instance.MoveToScene(scenes.Find(Scene.Game)!);
        CameraOperator.Instance.CurrentCamera!.Enabled = true;
        scenes.Find(Scene.Intro)?.Alpha = 0; // its loading screen looks the same, but both together have twice the shadow
        return Task.CompletedTask;
    }
}
