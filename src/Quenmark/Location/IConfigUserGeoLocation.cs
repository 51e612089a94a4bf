/*
 * Pairs the place assumed at first with the request that may replace it.
 */
namespace Quenmark.Location;

public interface IConfigUserGeoLocation
{
    IModelUserGeoLocation DefaultUserGeoLocation { get; }

    IConfigUserGeoRequest ConfigUserGeoRequest { get; }
}
