namespace Norvale.GamePlacements;

/// <summary>How far an offer is in its rhythm of shows and skips at one placement.</summary>
public sealed class OrderOfferData
{
    public int CurrentSkipsCount = -1;

    public int CurrentShowsCount;
}
