using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Ads;
using Norvale.Services.Consent;
using Norvale.Services.Purchases;
using Platform.Advertising;
using Platform.Cloud;
using Platform.Consent;
using Platform.Metrics;
using Platform.Notifications;
using Platform.OnlineServices;
using Platform.RemoteConfig;
using Platform.Store;
using QuenMark.Utils;

namespace Norvale.Services;

/// <summary>
/// What the game asks of others. Each service begins as a stand-in that contacts nobody; the program, or a test, sets another
/// one here before the game starts.
/// </summary>
public sealed class OutsideServices
{
    private static readonly HostLocal<OutsideServices> One = new(static () => new OutsideServices());

    private OutsideServices()
    {
        LocalMetrics metrics = new(); // in one list it shows who hears what, and in which order
        (CloudAnalytics, AppMetrics, Attribution, SocialNetwork, CrashReporter) = (metrics, metrics, metrics, metrics, metrics);
    }

    public static OutsideServices Current => One.Value;

    public IAdMediation Ads { get; set; } = new LocalAdMediation(new AdScreen());

    public IHeaderBidding AdBidding { get; set; } = new LocalHeaderBidding();

    public IAppMetrics AppMetrics { get; set; }

    public IAttributionService Attribution { get; set; }

    public ICloudApp Cloud { get; set; } = new LocalCloudApp();

    public ICloudAnalytics CloudAnalytics { get; set; }

    public IConsentService Consent { get; set; } = new LocalConsentService(ConsentForm.Show);

    public ICrashReporter CrashReporter { get; set; }

    public INotificationCenter Notifications { get; set; } = new LocalNotificationCenter();

    /// <summary>The store needs them.</summary>
    public IOnlineServices OnlineServices { get; set; } = new LocalOnlineServices();

    /// <summary>The packaged settings tell the stand-in where it finds its values.</summary>
    public IRemoteConfigService RemoteConfig
    {
        get => field ??= new LocalRemoteConfigService(
            Host.Current.Packaged.LoadJson<RemoteConfigSettings>(RemoteConfigManager.SettingsPath).Source);
        set;
    }

    public ISocialNetwork SocialNetwork { get; set; }

    public IPurchaseStore Store { get; set; } = new LocalPurchaseStore(new StoreScreen());
}
