/*
 * Gives the game one object for its ads, in front of the controller and the container of
 * placements. Initialize makes the controller and hands it the container; before that the
 * providers are null, IsInitialized is false and extra data has nowhere to go, so it must come
 * before SetExtraData. Everything else is passed on to one of the two.
 */
using Ads.Applovin;
using Ads.Interfaces;
using Platform.Advertising;

namespace Ads;

/// <summary>Everything that a game needs for its ads.</summary>
public sealed class AdManager(IAdMediation mediation) : IAdController, IAdContainer
{
    private ApplovinController? _controller;
    private IAdContainer _container = new AdContainer();

    public event Action<bool>? OnInitialize;

    public bool IsInitialized => _controller?.IsInitialized == true;

    public IAdProvider? Rewarded => _controller?.Rewarded;

    public IAdProvider? Interstitial => _controller?.Interstitial;

    public IAdProvider? AppOpen => _controller?.AppOpen;

    public IBannerProvider? Banner => _controller?.Banner;

    public Dictionary<string, IAdPlacement> Placements => _container.Placements;

    public void Initialize(IAdSettings settings, IAdContainer container, Action<bool> onInitialized)
    {
        // Takes the place of the first container, together with any placements added to that one.
        _container = container;
        _controller = new ApplovinController(mediation);
        // Joined before the controller adds onInitialized, so listeners of OnInitialize hear first
        // and the callback second.
        _controller.OnInitialize += OnControllerInitialized;
        _controller.Initialize(settings, container, onInitialized);
    }

    public void SetExtraData(string key, string value) => _controller?.SetExtraData(key, value);

    public bool ContainsExtraData(string key) => _controller?.ContainsExtraData(key) == true;

    public void RemoveExtraData(string key) => _controller?.RemoveExtraData(key);

    public string GetExtraData() => _controller?.GetExtraData() ?? "";

    public IAdContainer AddPlacement(IAdPlacement placement) => _container.AddPlacement(placement);

    public IAdPlacement? GetPlacement(string name) => _container.GetPlacement(name);

    private void OnControllerInitialized(bool isSuccess) => OnInitialize?.Invoke(isSuccess);
}
