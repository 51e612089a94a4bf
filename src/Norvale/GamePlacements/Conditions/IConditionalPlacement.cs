namespace Norvale.GamePlacements;

/// <summary>A moment that is due only after something has happened.</summary>
public interface IConditionalPlacement
{
    PlacementType GetPlacementType();

    void MarkAsReady();

    void MarkAsActivated();

    bool CanActivate();
}
