/*
 * Shows ads that fill the screen and keeps the next one coming. A state from the listener or from
 * StartShow runs through StateCallback, where the handler leaves Ready as it is and turns any
 * other state into Loading with a fetch planned. So a show or a failed load leads to a new fetch,
 * and placements hear only Ready or Loading.
 */
using Ads.Abstract;
using Ads.Enums;
using Ads.Interfaces;
using Helpers;
using Kiln;
using Platform.Advertising;

namespace Ads.Applovin;

/// <summary>Always has the next ad ready, or is fetching it.</summary>
public abstract class ApplovinFullscreenProvider(IFullscreenAds ads, string adUnitId, AdTypes adType) : BaseAdProvider(adUnitId, adType)
{
    private const int BaseAttemptTime = 2, MaxAttemptPow = 6;

    private PreloadHandler _handler = null!;

    protected override bool CanShow => base.CanShow && ads.IsReady(AdIdentifier);

    public override void Initialize(IAdListener listener, IEnumerable<IAdPlacement> placements, IAdExtraDataProvider extraDataProvider)
    {
        base.Initialize(listener, placements, extraDataProvider);
        // The waits are powers of two in seconds: 2, 4, 8 and so on, staying at 64 from the sixth
        // attempt. The listener must be a Node, or the cast throws.
        _handler = new PreloadHandler((Node)listener, InternalLoad, PreloadCallback, BaseAttemptTime, MaxAttemptPow);
        // The state is still Idle here, so this plans the first load, two seconds away.
        Preload();
    }

    /// <summary>An ad that is ready belongs to the former ad unit, and nothing else would fetch another one.</summary>
    public override void SetAdUnitId(string adUnitId)
    {
        base.SetAdUnitId(adUnitId);
        if (CurrentState == AdStates.Ready)
        {
            // Checked against the new ad unit: if no ad is ready there, Ready becomes NotReady,
            // then Loading, and a fetch is planned.
            StateCallback(AdStates.Ready);
        }
    }

    public override void Show(IAdPlacement placement)
    {
        placement.UpdateLastTryStatusWithoutInternet();
        bool canShow = placement.CanShow;
        if (!Placements.Contains(placement))
        {
            placement.OnResultChange(AdResults.GlobalError);
        }
        else if (!HasInternetConnection)
        {
            placement.OnResultChange(AdResults.NoInternet);
        }
        else if (CurrentState != AdStates.Ready || !canShow)
        {
            // The state is checked apart from canShow because a placement may override CanShow.
            placement.OnResultChange(AdResults.NoAdvertise);
        }
        else
        {
            StartShow(placement);
        }
    }

    protected override void InternalShow(IAdPlacement placement) => ads.Show(AdIdentifier, placement.Placement, ExtraData);

    /// <summary>
    /// Reads the ad unit when the wait is over, so a change in between still counts.
    /// </summary>
    protected virtual void InternalLoad() => ads.Load(AdIdentifier);

    protected override void StateCallback(AdStates state)
    {
        // An ad that was on its way may still come from the former ad unit.
        CurrentState = state == AdStates.Ready && !ads.IsReady(AdIdentifier) ? AdStates.NotReady : state;
        Preload();
        base.StateCallback(CurrentState);
    }

    private void Preload() => CurrentState = _handler.Call(CurrentState);
}
