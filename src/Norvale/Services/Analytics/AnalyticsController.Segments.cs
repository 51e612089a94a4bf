namespace Norvale.Services.Analytics;

public sealed partial class AnalyticsController
{
    private const string ABSegmentKeywordsProperty = "nv_ab_segment_keywords";

    /// <summary>An event of that name: the player has come into a segment.</summary>
    public void TrackUpdatedSegment(string segmentAnalyticsNames) => Aggregator.TrackEvent(segmentAnalyticsNames);

    /// <param name="segment">The ids of all segments that the player is in, with semicolons between them.</param>
    public void SetSegment(string segment) => Aggregator.TrackProperty("nv_fb_segment_keywords", segment);

    /// <summary>Each new text is an event once; the property is set every time.</summary>
    public void TrackABSegmentKeywords(string? keywords)
    {
        if (string.IsNullOrEmpty(keywords))
        {
            return;
        }
        if (DataServices.Local.GetString(ABSegmentKeywordsProperty) != keywords)
        {
            DataServices.Local.SetString(ABSegmentKeywordsProperty, keywords);
            Aggregator.TrackEvent($"ab_seg_{keywords}");
        }
        Aggregator.TrackProperty(ABSegmentKeywordsProperty, keywords);
    }

    /// <summary>The player tests the game.</summary>
    public void SetIsTestUserProperty(bool isTest) => Aggregator.TrackProperty("is_test", isTest);
}
