using Kiln;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Ends the first scene, which has done its work.</summary>
public sealed class SceneUnload : ISystem
{
    public async Task Setup()
    {
        await Wait.Frame();
        JobManager.Instance.AddJob(UnloadIntroScene(), listName: JobListsNames.LoadingGameScene);
    }

    private static IEnumerable<Task?> UnloadIntroScene()
    {
        yield return Host.Current.Scenes.Unload(Scene.Intro);
    }
}
