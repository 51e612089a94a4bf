using Ads.Enums;
using Norvale.Services.Ads;

namespace Norvale.GamePlacements;

/// <summary>Due after the player has seen an ad between two screens.</summary>
public abstract class InterstitialPlacementCondition : FlagPlacementCondition
{
    protected InterstitialPlacementCondition(PlacementType placementType, string adPlacement)
        : base(placementType) =>
        AdsManager.Instance.Placements[adPlacement].OnResult += OnResult;

    private void OnResult(AdResults result)
    {
        if (result == AdResults.Success)
        {
            MarkAsReady();
        }
    }
}
