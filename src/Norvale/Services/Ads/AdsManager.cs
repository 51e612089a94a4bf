/*
 * Brings up the ad service and gives the game its providers, placements and extra data. Setup
 * builds the parts and starts InitializeAsync without awaiting it; that waits for GameSettings,
 * resolves the ad units, and hands over to the ad manager, whose callback creates the banner,
 * requests bids and tells listeners. Afterwards each settings update compares the configured ad
 * units with those in use and swaps the ones that changed. The ad manager is read through null
 * checks, so the providers can be asked for before Setup, while the placements cannot.
 */
using Ads;
using Ads.Applovin;
using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Logger;
using Platform.Advertising;
using QuenMark.AmazonMaxAdapter.Services.Ads.AmazonApplovinMaxAdapter;
using QuenMark.Utils;

namespace Norvale.Services.Ads;

/// <summary>The game's ads. Until the ad service is up there are no providers, and callers simply go on without an ad.</summary>
public sealed class AdsManager : BaseSystem<AdsManager>, IAdController, IAdContainer
{
    public const string FirebaseIdExtraDataKey = "fbase_id";
    public const string LogTag = "Norvale-Ads";
    private const string UserIdExtraDataKey = "UserId";

    /// <summary>
    /// Shared by the ad manager, the bidding adapter and SetUserSegment, so all three act on one
    /// mediation service.
    /// </summary>
    private readonly IAdMediation _mediation = OutsideServices.Current.Ads;
    private AdManager? _adManager;
    private IAdSettings _settings = null!;
    /// <summary>
    /// Set in Setup. Placements, AddPlacement and GetPlacement throw if they are used earlier.
    /// </summary>
    private IAdContainer _container = null!;
    private AmazonMaxAdapter _amazonAdapter = null!;
    private AdsUnitIdExternalProvider _adsUnitIdProvider = null!;

    /// <summary>Raised once.</summary>
    public event Action<bool>? OnInitialize;

    public bool IsInitialized => _adManager?.IsInitialized == true;

    public IAdProvider? Rewarded => _adManager?.Rewarded;

    public IAdProvider? Interstitial => _adManager?.Interstitial;

    public IAdProvider? AppOpen => _adManager?.AppOpen;

    /// <summary>
    /// Null until there is an ad manager that has one, so callers use it with a null check.
    /// </summary>
    public IBannerProvider? Banner => _adManager?.Banner;

    public Dictionary<string, IAdPlacement> Placements => _container.Placements;

    private static SingleParamsAdvertisingSettings AdUnits => GameSettings.Instance.SingleParamsAdvertisingSettings;

    private static UserIdProvider UserIds => AnalyticsController.Instance.UserIdProvider;

    public override async Task Setup()
    {
        _container = new AdPlacements();
        _settings = new AdSettings("", null, 0, false, AdLogLevel.None, []).SetSdkKey(AdConst.SkdKey).SetAutoLoad(3);
        _amazonAdapter = new AmazonMaxAdapter(AdAccountSettings.Instance.Amazon, OutsideServices.Current.AdBidding, _mediation);
        _adManager = new AdManager(_mediation);
        // Not awaited, because it may wait long for the configuration. Setup goes on after one
        // frame, and IsInitialized or OnInitialize tells when ads are really up.
        InitializeAsync(OnInitializeCallback).Forget();
        await Wait.Frame();
        await base.Setup();
    }

    /// <summary>The game has its own settings and placements.</summary>
    public void Initialize(IAdSettings settings, IAdContainer container, Action<bool> onInitialized) => InitializeAsync(onInitialized).Forget();

    public IAdContainer AddPlacement(IAdPlacement placement) => _container.AddPlacement(placement);

    public IAdPlacement? GetPlacement(string name) => _container.GetPlacement(name);

    /// <summary>Call it between two screens. Usually, no ad is due.</summary>
    /// <param name="placement">The name of the placement.</param>
    public void OfferInterstitial(string placement) => Interstitial?.Show(GetPlacement(placement)!);

    public void SetExtraData(string key, string value) => _adManager?.SetExtraData(key, value);

    public bool ContainsExtraData(string key) => _adManager?.ContainsExtraData(key) == true;

    public void RemoveExtraData(string key) => _adManager?.RemoveExtraData(key);

    public string GetExtraData() => _adManager?.GetExtraData() ?? "";

    /// <summary>Passes the player's ids at the analytics services on to the ad service.</summary>
    public void HandleExtraDataForAds()
    {
        SetAppsflyerId();
        SetFirebaseAppInstanceId();
    }

    public void SetAppsflyerId() => SetExtraData(UserIdExtraDataKey, UserIds.AppsflyerID.Value);

    /// <summary>
    /// Sends the id as it is at this moment. If the id changes later, this must be called again.
    /// </summary>
    public void SetFirebaseAppInstanceId() => SetExtraData(FirebaseIdExtraDataKey, UserIds.FirebaseID.Value);

    /// <summary>
    /// Takes away both level keys together, so that no half of a former level's data stays behind.
    /// </summary>
    public void CleanLevelExtraData()
    {
        RemoveExtraData(AdExtraDataConst.LevelIdKey);
        RemoveExtraData(AdExtraDataConst.UniqueLevelIdKey);
    }

    /// <summary>Used to choose ads.</summary>
    public void SetUserSegment(List<string> segments) => _mediation.Keywords = segments;

    public void OnApplicationPause(bool isPaused)
    {
        if (IsInitialized)
        {
            AdPlacements.PauseTime = Host.Current.Clock.LocalNow;
        }
    }

    private async Task InitializeAsync(Action<bool> onInitialized)
    {
        // The delegates below read GameSettings.Instance, so it has to exist before any ad unit is
        // resolved.
        await Wait.Until(static () => !GameSettings.IsNull);
        // Each type pairs the account's fixed id with a delegate that reads the configured one. As
        // a delegate it sees the configuration of the moment it is called, which lets
        // TryUpdateAdUnits notice a change.
        _adsUnitIdProvider = new AdsUnitIdExternalProvider(new()
        {
            [AdTypes.Banner] = new AdUnitIdInfo(AdConst.AdKeys[AdTypes.Banner], static () => AdUnits.BannerAdUnitId),
            [AdTypes.Rewarded] = new AdUnitIdInfo(AdConst.AdKeys[AdTypes.Rewarded], static () => AdUnits.RewardedAdUnitId),
            [AdTypes.Interstitial] = new AdUnitIdInfo(AdConst.AdKeys[AdTypes.Interstitial], static () => AdUnits.InterstitialAdUnitId),
        });
        _settings.SetAdsUnitIdProvider(_adsUnitIdProvider);
        // The order is interstitial, rewarded, banner, unlike the dictionary above. All three are
        // strings, so the compiler would not notice a swap.
        _amazonAdapter.Initialize(
            _adsUnitIdProvider.GetAdUnitId(AdTypes.Interstitial),
            _adsUnitIdProvider.GetAdUnitId(AdTypes.Rewarded),
            _adsUnitIdProvider.GetAdUnitId(AdTypes.Banner));
        // Comes last, since the settings must already carry the ad unit provider and the adapter
        // must know its ids before the callback requests ads from it.
        _adManager!.Initialize(_settings, _container, onInitialized);
    }

    /// <summary>
    /// Takes the same steps whether the start succeeded or not; only the listeners are told which
    /// it was.
    /// </summary>
    private void OnInitializeCallback(bool isSuccess)
    {
        CreateBanner();
        _amazonAdapter.RequestAllAds();
        OnInitialize?.Invoke(isSuccess);
        // Covers a configuration that changed while the service was starting. The subscription on
        // the next line covers the later ones.
        TryUpdateAdUnits();
        GameSettings.OnSingleParamsUpdate += TryUpdateAdUnits;
    }

    private void CreateBanner() => Banner?.Create(GetPlacement(AdConst.BannerGameScreen)!, AdBannerPosition.BottomCenter);

    /// <summary>The configuration may have named other ad units.</summary>
    private void TryUpdateAdUnits()
    {
        UpdateAdUnit(AdTypes.Interstitial, Interstitial, _amazonAdapter.UpdateInterstitialAdUnitId, null, "nv_ad_unit_id_inter");
        UpdateAdUnit(AdTypes.Rewarded, Rewarded, _amazonAdapter.UpdateRewardedAdUnitId, null, "nv_ad_unit_id_rewarded");
        // Interstitial and rewarded ads just take the new id. The banner is destroyed before the
        // change and created again after it.
        UpdateAdUnit(AdTypes.Banner, Banner, ReleaseBanner, CreateBanner, "nv_ad_unit_id_banner");

        void ReleaseBanner(string id)
        {
            // The provider is known to exist here, as UpdateAdUnit calls this only when it is not
            // null.
            Banner!.Destroy();
            _amazonAdapter.UpdateBannerAdUnitId(id);
        }
    }

    /// <summary>
    /// Swaps an id in a fixed order: before, SetAdUnitId, after. If the provider has "a" and the
    /// configuration says "b", before gets "b", the provider is set to "b", and after runs. With
    /// equal ids or no provider, all three are skipped.
    /// </summary>
    private void UpdateAdUnit(AdTypes adType, IAdProvider? provider, Action<string> before, Action? after, string property)
    {
        string id = _adsUnitIdProvider.GetAdUnitId(adType);
        if (provider is not null && provider.GetAdUnitId() != id)
        {
            before(id);
            provider.SetAdUnitId(id);
            after?.Invoke();
        }
        // Reported on every call, changed or not, so analytics also learn the id that was kept.
        AnalyticsController.Instance.AnalyticsAggregator.TrackProperty(property, id);
        // The logger may not exist yet, and its CreateLog may return null; either way the line is
        // dropped.
        if (!LoggerManager.IsNull)
        {
            LoggerManager.Instance.CreateLog(LoggerPlacements.PlacementType.Default)?.Append($"{adType}-adType current adUnitId - {id}").ShowToLog(LogTag);
        }
    }
}
