/*
 * Brings the ads up in two steps. Initialize keeps the settings and the container and starts the
 * service; when the service answers, OnSdkInitialize makes a listener and a provider for each
 * configured type. The providers share one _extraDataProvider and read it at each show, so extra
 * data may change at any time. Placements must be in the container before the providers are made,
 * because each provider copies its own then.
 */
using Ads.Abstract;
using Ads.Enums;
using Ads.Interfaces;
using Helpers;
using Kiln;
using Platform.Advertising;

namespace Ads.Applovin;

/// <summary>Starts the mediation service, and makes a provider for each type of ads that has an ad unit.</summary>
public sealed class ApplovinController(IAdMediation mediation) : IAdController
{
    private const string UserIdKey = "UserId";

    private readonly ApllovinExtraDataProvider _extraDataProvider = new();
    private IAdSettings _settings = null!;
    private IAdContainer _container = null!;

    public event Action<bool>? OnInitialize;

    public bool IsInitialized { get; private set; }

    public IAdProvider? Rewarded { get; private set; }

    public IAdProvider? Interstitial { get; private set; }

    /// <summary>Never made: the game has no such ads.</summary>
    public IAdProvider? AppOpen => null;

    public IBannerProvider? Banner { get; private set; }

    public void Initialize(IAdSettings settings, IAdContainer container, Action<bool> onInitialized)
    {
        (_settings, _container) = (settings, container);
        OnInitialize += onInitialized;
        Host host = Host.Current;
        // Subscribed before the start so that a quick answer is not missed, and posted so that the
        // providers are not made inside the service's own call.
        mediation.Initialized += () => host.Post(OnSdkInitialize);
        mediation.Initialize(settings.SdkKey);
    }

    /// <summary>The service has a place of its own for the player's id.</summary>
    public void SetExtraData(string key, string value)
    {
        // This id stays out of the joined line, so ContainsExtraData remains false for it.
        if (key == UserIdKey)
        {
            mediation.UserId = value;
        }
        else
        {
            _extraDataProvider.SetExtraData(key, value);
        }
    }

    public bool ContainsExtraData(string key) => _extraDataProvider.ContainsExtraData(key);

    public void RemoveExtraData(string key) => _extraDataProvider.RemoveExtraData(key);

    public string GetExtraData() => _extraDataProvider.GetExtraData();

    private void OnSdkInitialize()
    {
        Banner = Make(AdTypes.Banner, id => new ApplovinBannerProvider(mediation, id), () => new ApplovinBannerListener(mediation.Banner));
        Interstitial = Make(
            AdTypes.Interstitial, id => new ApplovinInterstitialProvider(mediation.Interstitial, id), () => new ApplovinInterstitialListener(mediation.Interstitial));
        Rewarded = Make(AdTypes.Rewarded, id => new ApplovinRewardedProvider(mediation.Rewarded, id), () => new ApplovinRewardedListener(mediation.Rewarded));
        // Set after the providers and before the event, so whoever hears the event finds them in
        // place.
        IsInitialized = true;
        OnInitialize?.Invoke(true);
    }

    private T? Make<T>(AdTypes adType, Func<string, T> makeProvider, Func<BaseMonoAdListener> makeListener) where T : class, IAdProvider
    {
        // Also true when there is no id provider at all; such a type gets neither listener nor
        // provider.
        if (_settings.AdsUnitIdProvider?.ContainsAdUnitId(adType) != true)
        {
            return null;
        }
        BaseMonoAdListener listener = makeListener().CreateEntity();
        // The ad unit is looked up once here; a later change reaches the provider only through
        // SetAdUnitId.
        T provider = makeProvider(_settings.AdsUnitIdProvider.GetAdUnitId(adType));
        provider.Initialize(listener, _container.Placements.Values, _extraDataProvider);
        return provider;
    }
}
