namespace Quenmark.UserSegmentation;

/// <summary>A segment of players and the condition that puts the player into it.</summary>
public sealed class SegmentModel
{
    public string Condition { get; set; } = "";

    /// <summary>What ads and analytics know it by.</summary>
    public string Segment { get; set; } = "";

    /// <summary>Entering the segment is an event of this name; without one it is none.</summary>
    public string AnalyticsName { get; set; } = "";
}
