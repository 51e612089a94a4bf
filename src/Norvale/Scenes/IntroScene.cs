/*
 * Builds the whole tree of the first scene at once, for Game.Start to open. The loading screen and
 * the bootstrap are made first because the controller and the failure handler need them. The
 * finished tree is then searched for systems, and these go into the list that the bootstrap
 * already holds. From there IntroSceneBootstrap sets them up in its own order, while
 * IntroSceneController loads the next scene.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Consent;
using Norvale.Services.Localization;
using Norvale.Services.Pools;
using Norvale.Services.Time;
using Norvale.Services.UIConstructor;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>What the game begins with: its texts, its scenery, a loading screen and the services that outlive this scene.</summary>
internal static class IntroScene
{
    /// <summary>Seen for a moment, until the scenery has been painted.</summary>
    private static readonly Art Dawn = new PlateArt { Top = Theme.Rgb(0x43629A), Bottom = Theme.Rgb(0xC292AD), Radius = 0 };

    public static Node Make()
    {
        List<ISystem> systems = [];
        IntroSceneBootstrap bootstrap = new() { MonoSystems = systems };
        LoadingScreen loadingScreen = new();
        // Subscribed before the bootstrap joins the tree, so that even the earliest failure
        // reaches the player.
        bootstrap.SetupFailed += loadingScreen.ShowFailure;
        Node scene = new()
        {
            Anchor = Anchor.Fill,
            Children =
            {
                new Picture(Dawn) { Anchor = Anchor.Fill, Layer = Layers.Scenery - 1 },
                new Localization { Settings = GameLanguages.Settings, ActualLanguageProvider = new ActualLanguageProvider() },
                new GlobalChapterBackgroundView(),
                loadingScreen,
                new IntroScreenViewMonoSystem { SafeAreaComponent = loadingScreen.SafeArea },
                new IntroSceneController { LoadingScreen = loadingScreen, Bootstrap = bootstrap },
                MakeServices(),
                bootstrap,
            },
        };
        // Only now is the tree complete. The search also reaches the nodes under Services, so a
        // new system needs no registration here, but it still needs its line in
        // IntroSceneBootstrap.
        systems.AddRange(scene.FindAll<ISystem>());
        return scene;
    }

    /// <summary>
    /// These nodes share one parent so that a single DontDestroyComponent keeps them all when
    /// SceneUnload removes the first scene; the game scene goes on using them.
    /// </summary>
    private static Node MakeServices() => new()
    {
        Name = "Services",
        Anchor = Anchor.Fill,
        Traits = { new DontDestroyComponent() },
        Children =
        {
            new CanvasScaler(),
            new ChaptersDataProvider(),
            new ConsentManager(),
            new TimeManager(),
            new AnalyticsController(),
            new AudioController(),
            new UIElementsPool { PoolSettings = new UIElementsPoolSettings { Items = DebugRows.All } },
            new UIItemsPool { PoolSettings = new UIItemsPoolSettings() },
            new ShopPool { PoolSettings = new ShopPoolSettings() },
            new VfxPool { PoolSettings = new VxfPoolSettings() },
        },
    };
}
