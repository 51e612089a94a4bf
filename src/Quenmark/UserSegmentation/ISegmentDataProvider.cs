/*
 * Hands out the segment groups of the data last given to it.
 */
namespace Quenmark.UserSegmentation;

public interface ISegmentDataProvider
{
    void UpdateData(SegmentData data);

    List<SegmentGroup> GetSegmentGroups();
}
