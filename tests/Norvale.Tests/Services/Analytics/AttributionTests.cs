/*
 * Feeds raw conversion data to the attribution callback and checks which campaign and media source
 * are reported. An organic status overrides the named source, empty data counts as organic, and
 * text that is not JSON gives undefined.
 */
namespace Norvale.Tests;

public sealed class AttributionTests
{
    [Theory]
    [InlineData("{\"campaign\":\"spring\",\"af_status\":\"Non-organic\",\"media_source\":\"net\"}", "nv_campaign spring", "nv_media_source net")]
    [InlineData("{\"campaign\":\"spring\",\"af_status\":\"Organic\",\"media_source\":\"net\"}", "nv_campaign spring", "nv_media_source organic")]
    [InlineData("{\"media_source\":\"net\"}", "nv_media_source net")]
    [InlineData("{}", "nv_media_source organic")]
    [InlineData("", "nv_media_source organic")]
    [InlineData("no data", "nv_media_source undefined")]
    public void TheSourceIsReadAndRemembered(string data, params string[] reported)
    {
        using Reports reports = new();
        reports.Controller.onConversionDataSuccess(data);
        Assert.Equal(reported, reports.Take());
        // Take has emptied the reports, so these must come from what was stored.
        reports.Controller.RestoreSource();
        Assert.Equal(reported, reports.Take());
    }
}
