/*
 * Carries a request to show from a placement to the ad service, and the service's answers back.
 * Initialize hooks the callbacks into the listener and keeps the placements of its own type; Show
 * then either answers at once with a refusal or goes on through StartShow to InternalShow of the
 * subclass. Results and events go to CurrentPlacement alone, while a state goes to all placements
 * of the type. A subclass must keep CurrentPlacement and CurrentState right, since the callbacks
 * and CanShow rest on them.
 */
using Ads.Enums;
using Ads.Interfaces;
using Kiln;

namespace Ads.Abstract;

/// <summary>Serves all placements of one type, and tells them how their ads went.</summary>
public abstract class BaseAdProvider(string adUnitId, AdTypes adType) : IAdProvider
{
    public event Action<AdTypes, double>? OnRevenueEvent;

    public event Action<AdTypes, AdEvents>? OnShowEvent;

    public event Action<AdTypes, IAdPlacement>? OnStartShowEvent;

    public event Action<AdTypes, float>? OnPreloadSuccess;

    protected static bool HasInternetConnection => Host.Current.Device.HasServices;

    protected string AdIdentifier { get; private set; } = adUnitId;

    protected AdTypes AdType => adType;

    protected AdStates CurrentState { get; set; }

    /// <summary>Whose ad it is that shows.</summary>
    protected IAdPlacement? CurrentPlacement { get; set; }

    protected IReadOnlyList<IAdPlacement> Placements { get; private set; } = [];

    protected IAdListener? Listener { get; private set; }

    protected IAdExtraDataProvider? ExtraDataProvider { get; private set; }

    protected string ExtraData => ExtraDataProvider?.GetExtraData() ?? "";

    protected virtual bool CanShow => CurrentState == AdStates.Ready;

    public virtual string GetAdUnitId() => AdIdentifier;

    public virtual void SetAdUnitId(string adUnitId) => AdIdentifier = adUnitId;

    public virtual void Initialize(IAdListener listener, IEnumerable<IAdPlacement> placements, IAdExtraDataProvider extraDataProvider)
    {
        (Listener, ExtraDataProvider) = (listener, extraDataProvider);
        listener.Initialize(StateCallback, ResultCallback, EventCallback, RevenueCallback);
        // A copy taken once: a placement that joins the container later is not in it, and the Show
        // below answers it with GlobalError.
        Placements = [.. placements.Where(placement => placement.AdType == AdType)];
        foreach (IAdPlacement placement in Placements)
        {
            // The lambda reads CanShow at each call, so a placement sees the state of that moment
            // and any override.
            placement.Initialize(() => CanShow);
        }
    }

    public virtual void Show(IAdPlacement placement)
    {
        if (!Placements.Contains(placement))
        {
            placement.OnResultChange(AdResults.GlobalError);
            return;
        }
        // Comes before the network check, so the placement learns of the try even when it is
        // refused.
        placement.UpdateLastTryStatusWithoutInternet();
        if (!HasInternetConnection)
        {
            placement.OnResultChange(AdResults.NoInternet);
        }
        else if (!placement.CanShow)
        {
            placement.OnResultChange(AdResults.NoAdvertise);
        }
        else
        {
            StartShow(placement);
        }
    }

    protected void StartShow(IAdPlacement placement)
    {
        (CurrentPlacement, CurrentState) = (placement, AdStates.Idle);
        OnStartShowEventCall(placement);
        InternalShow(placement);
        // Only now do the placements hear of Idle, or of whatever state InternalShow has left; an
        // override can use this call to fetch the next ad.
        StateCallback(CurrentState);
    }

    protected abstract void InternalShow(IAdPlacement placement);

    protected void OnStartShowEventCall(IAdPlacement placement) => OnStartShowEvent?.Invoke(AdType, placement);

    protected virtual void StateCallback(AdStates state)
    {
        CurrentState = state;
        foreach (IAdPlacement placement in Placements)
        {
            placement.OnStateChange(state);
        }
    }

    /// <summary>
    /// Without a current placement the result is dropped.
    /// </summary>
    protected virtual void ResultCallback(AdResults result) => CurrentPlacement?.OnResultChange(result);

    protected virtual void EventCallback(AdEvents adEvent)
    {
        CurrentPlacement?.OnEventChange(adEvent);
        OnShowEvent?.Invoke(AdType, adEvent);
    }

    protected virtual void RevenueCallback(double revenue) => OnRevenueEvent?.Invoke(AdType, revenue);

    protected virtual void PreloadCallback(float seconds) => OnPreloadSuccess?.Invoke(AdType, seconds);
}
