/*
 * Wraps the groups in the order in which their conditions are asked.
 */
namespace Quenmark.UserSegmentation;

public sealed class SegmentData(List<SegmentGroup> groups)
{
    public List<SegmentGroup> Groups { get; } = groups;
}
