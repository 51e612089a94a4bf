namespace Ads.Applovin;

/// <param name="InBuildAdUnitId">Serves while there is no other.</param>
/// <param name="GetActualAdUnitId">The one that is configured, if any.</param>
public sealed record AdUnitIdInfo(string InBuildAdUnitId, Func<string?> GetActualAdUnitId);
