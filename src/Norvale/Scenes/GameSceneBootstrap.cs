/*
 * Lists the systems of the main game scene in the order of their setup. GameScene supplies those
 * that are nodes through MonoSystems, and GameSceneLoadingProgress reads the bootstrap's progress
 * in each frame to move the bar. The services that these systems call come from
 * IntroSceneBootstrap, which must be complete before this scene may activate.
 */
using Norvale.Dialogs;
using Norvale.Screens;
using Norvale.Screens.Final.GameEventsAnimations;
using Norvale.Services.Analytics;
using Norvale.Services.Animation;
using Norvale.Services.EventsCounter;
using Norvale.Services.Pools;
using Norvale.Tutorials;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Everything that the game's own scene needs before the first screen opens.</summary>
public sealed class GameSceneBootstrap : SystemBootstrap
{
    protected override void Bind()
    {
        Add<GameSceneLoadingProgress>(withYield: true);
        Add<GameEventsCounter>(withYield: true);
        Add<IntroToGameSceneAdapter>(withYield: true);
        // Must follow the adapter, which moves the background out of the first scene; unloading
        // earlier would take the background along.
        Add<SceneUnload>(withYield: true);
        Add<GameEventAnimationsManager>(withYield: true);
        Add<PlayerLifeTimeAnalytics>(withYield: true);
        Add<PlayerIdleChecker>(withYield: true);
        Add<AnimationController>(withYield: true);
        Add<DefaultGameGraphicsLoader>(withYield: true);
        Add<SystemListener>(withYield: true);
        Add<TutorialsController>(withYield: true);
        Add<GameCharactersPool>(withYield: true);
        Add<DialogsManager>(withYield: true);
        Add<DialogOrganizer>(withYield: true);
        Add<ChaptersDataLoader>(withYield: true);
        Add<ScreensRouter>(withYield: true);
        Add<FirstLaunchSystem>(withYield: true);
        Add<GameSceneController>(withYield: true);
    }
}
