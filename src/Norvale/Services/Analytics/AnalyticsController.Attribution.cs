/*
 * Receives the attribution service's answer, reports campaign and media source as analytics
 * properties and keeps them in the player's segment. A successful answer goes through
 * ReadConversionData, and both success and failure end in SetMediaSourceOnDataConversion. The
 * answer may come before the segment exists, so the values also stay in two fields, from which
 * SegmentCampaign and SegmentUaSourceNetwork can store them later.
 */
using Kiln;
using Newtonsoft.Json;
using Norvale.Services.Segmentation;
using Platform.Metrics;
using Quenmark.UserSegmentation.Attribution.Attributes;

namespace Norvale.Services.Analytics;

/// <summary>Where the player came from, as the attribution service finds out. It calls the methods that begin with "on".</summary>
public sealed partial class AnalyticsController : IAttributionListener
{
    private const string OrganicSource = "organic";
    private const string UndefinedSource = "undefined";

    private string? _campaignName;
    private string? _uaSourceNetworkValue;

    public void onConversionDataSuccess(string conversionData)
    {
        LogAttribution(nameof(onConversionDataSuccess));
        try
        {
            SetMediaSourceOnDataConversion(ReadConversionData(conversionData));
        }
        catch (Exception)
        {
            // Text that cannot be read as a JSON object ends here and counts as an undefined
            // source, so the exception does not reach the service.
            SetMediaSourceOnDataConversion(UndefinedSource);
        }
    }

    public void onConversionDataFail(string error)
    {
        LogAttribution(nameof(onConversionDataFail), error);
        SetMediaSourceOnDataConversion(UndefinedSource);
    }

    public void onAppOpenAttribution(string attributionData) => LogAttribution(nameof(onAppOpenAttribution));

    public void onAppOpenAttributionFailure(string error) => LogAttribution(nameof(onAppOpenAttributionFailure), error);

    public void SetCampaign(string campaign) => Aggregator.TrackProperty("nv_campaign", campaign);

    public void SetMediaSource(string source) => Aggregator.TrackProperty("nv_media_source", source);

    public void SetMediaSourceOnDataConversion(string source)
    {
        // Kept before the check for the segment, so SegmentUaSourceNetwork can still store it once
        // the segment is there.
        _uaSourceNetworkValue = source;
        SetMediaSource(source);
        if (!Segment.IsNull)
        {
            SegmentUaSourceNetwork();
        }
    }

    /// <summary>
    /// Needs an existing segment, as does its counterpart for the source. Before any answer the
    /// field is null and nothing is stored.
    /// </summary>
    public void SegmentCampaign() => Remember(AttributeNames.UASourceCampain, _campaignName);

    public void SegmentUaSourceNetwork() => Remember(AttributeNames.UASourceNetwork, _uaSourceNetworkValue);

    /// <summary>Reports what is known from earlier starts, because the service answers late.</summary>
    public void RestoreSource()
    {
        // An attribute that is null or empty is not reported, so a first start sends nothing from
        // here.
        if (Segment.Instance.Get<StringAttribute>(AttributeNames.UASourceCampain).Value is { Length: > 0 } campaign)
        {
            SetCampaign(campaign);
        }
        if (Segment.Instance.Get<StringAttribute>(AttributeNames.UASourceNetwork).Value is { Length: > 0 } source)
        {
            SetMediaSource(source);
        }
    }

    private static void Remember(string attribute, string? value)
    {
        // An empty value must not wipe out what an earlier start has stored.
        if (!string.IsNullOrEmpty(value))
        {
            Segment.Instance.Get<StringAttribute>(attribute).SetValue(value);
        }
    }

    /// <summary>What the service has found out about the player must not be logged.</summary>
    private static void LogAttribution(string callback, string error = "") => Host.Current.Log.Write($"{callback} {error}".TrimEnd());

    /// <summary>Reports the campaign, if there is one, and gives the media source.</summary>
    private string ReadConversionData(string conversionData)
    {
        // The JSON text "null" gives no dictionary and counts as organic, unlike broken text,
        // which throws and becomes undefined.
        if (JsonConvert.DeserializeObject<Dictionary<string, object?>>(conversionData) is not { } data)
        {
            return OrganicSource;
        }
        if (data.TryGetValue("campaign", out object? campaign))
        {
            // Interpolation turns a null campaign into an empty text, which is reported but which
            // Remember does not store.
            _campaignName = $"{campaign}";
            SetCampaign(_campaignName);
            if (!Segment.IsNull)
            {
                SegmentCampaign();
            }
        }
        // A missing status becomes an empty text and so is not organic by itself. The comparison
        // ignores case, so "Organic" matches.
        bool isOrganic = OrganicSource.Equals($"{data.GetValueOrDefault("af_status")}", StringComparison.OrdinalIgnoreCase);
        // An organic status wins over a given media source. With the status "Non-organic" the
        // source is used if its key is present, and without the key the result is organic again.
        return !isOrganic && data.TryGetValue("media_source", out object? source) ? $"{source}" : OrganicSource;
    }
}
