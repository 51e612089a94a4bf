using Kiln;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Scenes;

public static class Game
{
    /// <summary>Opens the first scene. Everything else follows from it, frame by frame.</summary>
    public static void Start(Host host)
    {
        GameSettings.Rehearse();
        host.Scenes.Open(Scene.Intro, IntroScene.Make);
        ApplicationHelper.Initialize();
    }
}
