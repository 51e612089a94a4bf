/*
 * Keeps the latest segment data. Until the first update there are no groups, so no segment is
 * chosen.
 */
namespace Quenmark.UserSegmentation;

public sealed class SegmentDataProvider : ISegmentDataProvider
{
    private SegmentData _data = new([]);

    public void UpdateData(SegmentData data) => _data = data;

    public List<SegmentGroup> GetSegmentGroups() => _data.Groups;
}
