namespace Platform.Advertising;

/// <summary>An ad as the mediation service describes it.</summary>
/// <param name="Revenue">In US dollars.</param>
public sealed record AdInfo(
    string AdUnitIdentifier,
    string AdFormat,
    string Placement,
    string NetworkName,
    string NetworkPlacement,
    string CreativeIdentifier,
    string DspName,
    AdWaterfall Waterfall,
    double Revenue,
    string RevenuePrecision);

/// <summary>The list of networks that was asked for an ad.</summary>
public sealed record AdWaterfall(string Name, string TestName, long LatencyMillis);
