namespace Quenmark.Location;

/// <param name="DefaultUserGeoLocation">Where a player is taken to be until somebody knows better.</param>
/// <param name="ConfigUserGeoRequest">Who knows better.</param>
public sealed record ConfigUserGeoLocation(ModelUserGeoLocation DefaultUserGeoLocation, ConfigUserGeoRequest ConfigUserGeoRequest) : IConfigUserGeoLocation
{
    IModelUserGeoLocation IConfigUserGeoLocation.DefaultUserGeoLocation => DefaultUserGeoLocation;

    IConfigUserGeoRequest IConfigUserGeoLocation.ConfigUserGeoRequest => ConfigUserGeoRequest;
}
