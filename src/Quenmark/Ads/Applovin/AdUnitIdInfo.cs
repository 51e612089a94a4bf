namespace Ads.Applovin;

/// <param name="InBuildAdUnitId">Used while no other one is configured.</param>
/// <param name="GetActualAdUnitId">The one that is configured, if any.</param>
public sealed record AdUnitIdInfo(string InBuildAdUnitId, Func<string?> GetActualAdUnitId);
