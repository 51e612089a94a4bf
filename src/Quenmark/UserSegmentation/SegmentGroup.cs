namespace Quenmark.UserSegmentation;

/// <summary>Segments of which the player is in one at most: the first whose condition holds.</summary>
public sealed class SegmentGroup
{
    public List<SegmentModel> Segments { get; set => field = value ?? []; } = []; // configuration may say null
}
