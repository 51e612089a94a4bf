using Ads.Enums;
using Ads.Interfaces;
using Kiln;
using Platform.Advertising;

namespace Ads.Abstract;

/// <summary>
/// Listens to the ad service on any thread, and passes on the meaning of each call in the next frame. What one call means
/// stays together. Routines of its provider run on it.
/// </summary>
public abstract class BaseMonoAdListener : Node, IAdListener
{
    private readonly Host _host = Host.Current;

    private Action<AdStates>? OnState { get; set; }

    private Action<AdResults>? OnResult { get; set; }

    private Action<AdEvents>? OnEvent { get; set; }

    private Action<double>? OnRevenue { get; set; }

    public void Initialize(Action<AdStates> onState, Action<AdResults> onResult, Action<AdEvents> onEvent, Action<double> onRevenue) =>
        (OnState, OnResult, OnEvent, OnRevenue) = (onState, onResult, onEvent, onRevenue);

    protected void ListenToLoading(IAdFormat ads)
    {
        ads.Loaded += _ => Post(() => Tell(AdStates.Ready));
        ads.LoadFailed += _ => Post(() => Tell(AdStates.NotReady));
        ads.Clicked += _ => Post(() => Tell(AdEvents.Clicked));
    }

    protected void Post(Action tell) => _host.Post(tell);

    protected void Tell(AdStates state) => OnState?.Invoke(state);

    protected void Tell(AdResults result) => OnResult?.Invoke(result);

    protected void Tell(AdEvents adEvent) => OnEvent?.Invoke(adEvent);

    protected void TellRevenue(AdInfo ad) => OnRevenue?.Invoke(ad.Revenue);
}
