/*
 * Lists the services that outlive the first scene, together with that scene's own view and
 * controller, in the order of their setup. IntroScene supplies those that are nodes through
 * MonoSystems. IntroSceneController watches Progress, System and IsComplete of this bootstrap: the
 * first two feed the loading bar, and the last one holds the game scene back until the whole list
 * is done. Systems of the game scene may therefore use these services in their own Setup.
 */
using Norvale.BuildOffers;
using Norvale.Data;
using Norvale.GameLogicModules;
using Norvale.GamePlacements;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Ads;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Camera;
using Norvale.Services.Consent;
using Norvale.Services.Firebase;
using Norvale.Services.Firestore;
using Norvale.Services.Logger;
using Norvale.Services.Network;
using Norvale.Services.Notifications;
using Norvale.Services.Pools;
using Norvale.Services.Purchases;
using Norvale.Services.Saves;
using Norvale.Services.Segmentation;
using Norvale.Services.Time;
using Norvale.Services.Timer;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Scenes;

/// <summary>The services of the whole game, in the order in which they need each other.</summary>
public sealed class IntroSceneBootstrap : SystemBootstrap
{
    protected override void Bind()
    {
        Add<AppSettingsManager>(withYield: false);
        Add<CanvasScaler>(withYield: false);
        Add<IntroScreenViewMonoSystem>(withYield: false);
        Add<CameraOperator>(withYield: false);
        Add<TextureHandler>(withYield: false);
        Add<WebFileLoader>(withYield: false);
        Add<ChaptersDataProvider>(withYield: false);
        Add<GlobalChapterBackgroundView>(withYield: false);
        Add<LoggerManager>(withYield: true);
        Add<ConsentManager>(withYield: true);
        // Its Setup starts loading the game scene, so the entries below are set up while that load
        // runs. Moving it down would start the load later and hold the bar at its least value for
        // longer.
        Add<IntroSceneController>(withYield: true);
        Add<JobManager>(withYield: true);
        Add<NetworkSystem>(withYield: true);
        Add<TimeManager>(withYield: true);
        Add<TimersController>(withYield: true);
        Add<AdsManager>(withYield: true);
        Add<InBuildOffers>(withYield: true);
        Add<RemoteConfigManager>(withYield: true);
        Add<AnalyticsController>(withYield: true);
        Add<GameSettings>(withYield: true);
        Add<Segment>(withYield: true);
        Add<Placements>(withYield: true);
        Add<SaveManager>(withYield: true);
        Add<FirestoreManager>(withYield: true);
        Add<FirebaseManager>(withYield: true);
        Add<NotificationsController>(withYield: true);
        // Stays below AnalyticsController and NotificationsController, since its Setup uses both
        // instances at once.
        Add<NotificationAuthorizationSystem>(withYield: true);
        Add<PurchasesController>(withYield: true);
        Add<AudioController>(withYield: true);
        Add<GameSettingsService>(withYield: true);
        Add<GameLogic>(withYield: true);
        Add<UIElementsPool>(withYield: true);
        Add<UIItemsPool>(withYield: true);
        Add<ShopPool>(withYield: true);
        Add<VfxPool>(withYield: true);
    }
}
