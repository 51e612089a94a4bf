/*
 * Describes a place by country and region, either of which may be missing.
 */
namespace Quenmark.Location;

public interface IModelUserGeoLocation
{
    string? CountryCode { get; }

    string? Region { get; }

    bool IsEmpty { get; }
}
