/*
 * Raises the inherited flag when the named ad placement reports Success; the constructor
 * subscribes and OnResult filters.
 */
using Ads.Enums;
using Ads.Interfaces;
using Norvale.Services.Ads;

namespace Norvale.GamePlacements;

/// <summary>Due after the player has seen an ad between two screens.</summary>
public abstract class InterstitialPlacementCondition : FlagPlacementCondition
{
    protected InterstitialPlacementCondition(PlacementType placementType, string adPlacement)
        : base(placementType)
    {
        // Without an ads manager or this placement nothing is subscribed, and only an outside call
        // to MarkAsReady can raise the flag.
        if (!AdsManager.IsNull && AdsManager.Instance.Placements.TryGetValue(adPlacement, out IAdPlacement? placement))
        {
            placement.OnResult += OnResult;
        }
    }

    private void OnResult(AdResults result)
    {
        if (result == AdResults.Success)
        {
            MarkAsReady();
        }
    }
}
