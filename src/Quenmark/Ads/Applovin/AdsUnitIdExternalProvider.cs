using Ads.Enums;

namespace Ads.Applovin;

/// <summary>Which ad unit serves a type of ads now.</summary>
public sealed class AdsUnitIdExternalProvider(Dictionary<AdTypes, AdUnitIdInfo> adsUnitIdInfoMap)
{
    public bool ContainsAdUnitId(AdTypes adType) => adsUnitIdInfoMap.ContainsKey(adType);

    /// <summary>Only for a type that it contains.</summary>
    public string GetAdUnitId(AdTypes adType)
    {
        AdUnitIdInfo info = adsUnitIdInfoMap[adType];
        return info.GetActualAdUnitId() is { Length: > 0 } actual ? actual : info.InBuildAdUnitId;
    }
}
