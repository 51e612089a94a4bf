namespace Norvale.GamePlacements;

public sealed class PlacementOrderData
{
    /// <summary>Where in the rotation the last offer was found; -1 before the first.</summary>
    public int LastCheckedPosition = -1;
}
