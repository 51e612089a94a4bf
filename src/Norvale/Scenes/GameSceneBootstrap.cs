using Norvale.Dialogs;
using Norvale.Screens;
using Norvale.Services.Animation;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Everything that the game's own scene needs before the first screen opens.</summary>
public sealed class GameSceneBootstrap : SystemBootstrap
{
    // A name without a call is the place of a service that is still to come.
    protected override void Bind()
    {
        Add<GameSceneLoadingProgress>(withYield: true);
        // GameEventsCounter
        Add<IntroToGameSceneAdapter>(withYield: true);
        Add<SceneUnload>(withYield: true);
        // GameEventAnimationsManager
        // PlayerLifeTimeAnalytics
        Add<PlayerIdleChecker>(withYield: true);
        Add<AnimationController>(withYield: true);
        // DefaultGameGraphicsLoader
        Add<SystemListener>(withYield: true);
        // TutorialsController
        // GameCharactersPool
        Add<DialogsManager>(withYield: true);
        // DialogOrganizer
        // ChaptersDataLoader
        Add<ScreensRouter>(withYield: true);
        Add<FirstLaunchSystem>(withYield: true);
        Add<GameSceneController>(withYield: true);
    }
}
