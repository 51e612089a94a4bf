using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Audio;
using Norvale.Services.Camera;
using Norvale.Services.Network;
using Norvale.Services.Segmentation;
using Norvale.Services.Time;
using Norvale.Services.Timer;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Scenes;

/// <summary>The services of the whole game, in the order in which they need each other.</summary>
public sealed class IntroSceneBootstrap : SystemBootstrap
{
    // A name without a call is the place of a service that is still to come.
    protected override void Bind()
    {
        Add<AppSettingsManager>(withYield: false);
        // CanvasScaler
        // IntroScreenViewMonoSystem
        Add<CameraOperator>(withYield: false);
        Add<TextureHandler>(withYield: false);
        Add<WebFileLoader>(withYield: false);
        Add<ChaptersDataProvider>(withYield: false);
        Add<GlobalChapterBackgroundView>(withYield: false);
        // LoggerManager
        // ConsentManager
        Add<IntroSceneController>(withYield: true);
        Add<JobManager>(withYield: true);
        Add<NetworkSystem>(withYield: true);
        Add<TimeManager>(withYield: true);
        Add<TimersController>(withYield: true);
        // AdsManager
        // InBuildOffers
        // RemoteConfigManager
        Add<AnalyticsController>(withYield: true);
        // GameSettings
        Add<Segment>(withYield: true);
        // Placements
        // SaveManager
        // FirestoreManager
        // FirebaseManager
        // NotificationsController
        // NotificationAuthorizationSystem
        // PurchasesController
        Add<AudioController>(withYield: true);
        // GameSettingsService
        // GameLogic
        // UIElementsPool
        // UIItemsPool
        // ShopPool
        // VfxPool
    }
}
