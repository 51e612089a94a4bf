/*
 * Carries a place between JSON and the location code. The public fields give the JSON names, and
 * the properties are ignored so that no value is written twice.
 */
using Newtonsoft.Json;

namespace Quenmark.Location;

/// <summary>As servers answer it: an object with two fields.</summary>
public sealed class ModelUserGeoLocation(string? country, string? region) : IModelUserGeoLocation
{
    /// <summary>
    /// Json.NET fills these through the constructor, matching its parameters by name.
    /// </summary>
    public readonly string? country = country;
    public readonly string? region = region;

    [JsonIgnore]
    public string? CountryCode => country;

    [JsonIgnore]
    public string? Region => region;

    /// <summary>
    /// A country alone, or a region alone, already counts as a place.
    /// </summary>
    [JsonIgnore]
    public bool IsEmpty => string.IsNullOrEmpty(country) && string.IsNullOrEmpty(region);
}
