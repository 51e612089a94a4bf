/*
 * Chooses at most one segment from each group, in the order of the groups.
 */
namespace Quenmark.UserSegmentation;

/// <summary>The segments that the player is in.</summary>
public sealed class SegmentResult(List<SegmentModel> segments)
{
    public List<SegmentModel> Segments { get; } = segments;

    /// <summary>
    /// Find stops at the first condition that holds. Where none does it gives null, which OfType
    /// drops.
    /// </summary>
    public static SegmentResult Choose(List<SegmentGroup> groups, Func<string, bool> holds) =>
        new([.. groups.Select(group => group.Segments.Find(segment => holds(segment.Condition))).OfType<SegmentModel>()]);
}
