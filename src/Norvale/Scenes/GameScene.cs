/*
 * Builds the root nodes of the main game scene as a list of factories, which IntroSceneController
 * hands to the scene loader. The camera, the loading screen and the bootstrap exist as soon as
 * MakeRoots runs, because the later factories close over them; the other nodes are made when their
 * factory is called. Those that pass through Place also enter the list that the bootstrap got as
 * MonoSystems, and GameSceneBootstrap names the order for them.
 */
using Kiln;
using Norvale.Dialogs;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Camera;
using Norvale.Services.Pools;
using Norvale.Tutorials;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Everything that the player sees: screens, dialogs, and at first the same loading screen as before.</summary>
internal static class GameScene
{
    /// <summary>One comes into being in each frame, so that the loading bar moves on.</summary>
    public static Func<Node>[] MakeRoots()
    {
        List<ISystem> systems = [];
        GameSceneBootstrap bootstrap = new() { MonoSystems = systems };
        LoadingScreen loadingScreen = new() { SafeArea = { Enabled = true } };
        SceneCamera camera = new() { Enabled = false, Traits = { new CameraOperatorSwitcher() } };
        bootstrap.SetupFailed += loadingScreen.ShowFailure;
        // The camera starts disabled and IntroToGameSceneAdapter enables one during setup. A
        // failure before that step would otherwise leave the card without a picture.
        bootstrap.SetupFailed += _ => camera.Enabled = true;
        return
        [
            () => camera,
            () => loadingScreen,
            () => Place(new GameSceneLoadingProgress { LoadingScreen = loadingScreen, Bootstrap = bootstrap }),
            () => Place(new PlayerLifeTimeAnalytics()),
            () => Place(new PlayerIdleChecker()),
            () => Place(new SystemListener()),
            () => Place(new TutorialsController(new TutorialPool { PoolSettings = new TutorialPoolSettings() })),
            () => Place(new GameCharactersPool { PoolSettings = new GameCharactersPoolSettings() }),
            () => Place(new DialogsManager(new DialogPool { PoolSettings = new DialogPoolSettings { Items = DialogTemplates.All } })),
            static () => new SavingProblemNotice(),
            () => Place(new ScreensRouter { ScreenTemplates = [static () => new MainScreenController(), static () => new GameScreenController()] }),
            () => Place(new GameSceneController { LoadingScreen = loadingScreen }),
            () => bootstrap,
        ];

        // Registers a node at the moment its factory runs, so the list is still empty when
        // MakeRoots returns. The bootstrap stays last among the roots because the list is full
        // only then.
        T Place<T>(T system) where T : Node, ISystem
        {
            systems.Add(system);
            return system;
        }
    }
}
