namespace Quenmark.Location;

/// <param name="DefaultUserGeoLocation">Where the player is assumed to be until the server answers.</param>
/// <param name="ConfigUserGeoRequest">The server to ask.</param>
public sealed record ConfigUserGeoLocation(ModelUserGeoLocation DefaultUserGeoLocation, ConfigUserGeoRequest ConfigUserGeoRequest) : IConfigUserGeoLocation
{
    IModelUserGeoLocation IConfigUserGeoLocation.DefaultUserGeoLocation => DefaultUserGeoLocation;

    IConfigUserGeoRequest IConfigUserGeoLocation.ConfigUserGeoRequest => ConfigUserGeoRequest;
}
