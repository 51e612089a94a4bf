/*
 * Joins the game to the provider that serves one placement: the provider hands in its readiness
 * check through Initialize and reports through the On...Change methods, which raise the matching
 * events for the game.
 */
using Ads.Enums;
using Ads.Interfaces;

namespace Ads.Abstract;

public abstract class BaseAdPlacement(string placement, AdTypes adType) : IAdPlacement
{
    private Func<bool>? _isReady;

    public event Action<AdStates>? OnState;

    public event Action<AdResults>? OnResult;

    public event Action<AdEvents>? OnEvent;

    public string Placement => placement;

    public AdTypes AdType => adType;

    /// <summary>
    /// False until Initialize has run; after that the check is asked anew on each read.
    /// </summary>
    public virtual bool CanShow => _isReady?.Invoke() == true;

    public void Initialize(Func<bool> canShow) => _isReady = canShow;

    public virtual void UpdateLastTryStatusWithoutInternet()
    {
    }

    public void OnStateChange(AdStates state) => OnState?.Invoke(state);

    public void OnResultChange(AdResults result) => OnResult?.Invoke(result);

    public void OnEventChange(AdEvents adEvent) => OnEvent?.Invoke(adEvent);

    public void ClearCallbacks()
    {
        OnState = null;
        OnResult = null;
        OnEvent = null;
    }
}
