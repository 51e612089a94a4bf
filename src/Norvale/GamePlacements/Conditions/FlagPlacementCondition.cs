namespace Norvale.GamePlacements;

/// <summary>Due from an event until it is used. A restart forgets the event.</summary>
public abstract class FlagPlacementCondition(PlacementType placementType) : IConditionalPlacement
{
    private bool _isReady;

    public PlacementType GetPlacementType() => placementType;

    public void MarkAsReady() => _isReady = true;

    public void MarkAsActivated() => _isReady = false;

    public bool CanActivate() => _isReady;
}
