/*
 * Runs two things side by side: the load of the game scene and the setup of the services. Setup
 * starts the load as a routine, the routine stores its progress in each round, and OnFrame blends
 * that with the bootstrap's progress for the bar.
 */
using Kiln;
using Norvale.Data;

namespace Norvale.Scenes;

/// <summary>Loads the game's scene beside the first one, and lets it in when all services are ready.</summary>
public sealed class IntroSceneController : BaseSceneController
{
    private const float ProgressValueToAllowSceneActivation = 0.9f;
    private const float LeastProgress = 0.05f;

    private float _sceneLoadProgress;

    public required LoadingScreen LoadingScreen { get; init; }

    public required IntroSceneBootstrap Bootstrap { get; init; }

    public override async Task Setup()
    {
        await Wait.Frame();
        // Not awaited: the load waits for Bootstrap.IsComplete, and the bootstrap waits for this
        // Setup, so awaiting it would block both for good.
        this.Run(LoadGameSceneAsync());
        PlayerInventory.Instance.LocalPlayerData.Settings.SessionNumber++;
        LoadingScreen.HideSystemName();
        await Wait.Frame();
    }

    /// <summary>
    /// The load scales both parts: with a load of 0.9 and half of the services ready the bar gets
    /// 0.3 + 0.15 = 0.45. With both at 1 it reaches two thirds, where GameSceneLoadingProgress goes
    /// on.
    /// </summary>
    protected override void OnFrame(float seconds) => UpdateProgress(_sceneLoadProgress / 3 + _sceneLoadProgress * Bootstrap.Progress / 3);

    protected override void OnBackPressed()
    {
    }

    protected override void OnCloseScene()
    {
    }

    private void UpdateProgress(float progress) => LoadingScreen.UpdateProgress(MathF.Max(progress, LeastProgress), Bootstrap.System);

    private IEnumerable<Task?> LoadGameSceneAsync()
    {
        SceneLoad load = Host.Current.Scenes.Load(Scene.Game, GameScene.MakeRoots());
        while (!load.Done.IsCompleted)
        {
            _sceneLoadProgress = load.Progress;
            load.MayActivate = load.Progress >= ProgressValueToAllowSceneActivation && Bootstrap.IsComplete;
            yield return null;
        }
        if (load.Done.Exception?.InnerException is { } failure)
        {
            LoadingScreen.ShowFailure(failure);
        }
    }
}
