namespace Norvale.GamePlacements;

/// <summary>Says which moments are due.</summary>
public interface IPlacementsActivationRegulator
{
    Task Setup();

    bool CanActivate(PlacementType placementType);

    void MarkAsReady(PlacementType placementType);

    /// <summary>The moment is over, whether or not an offer opened.</summary>
    void MarkAsActivated(PlacementType placementType);
}
