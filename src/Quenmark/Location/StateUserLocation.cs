using Newtonsoft.Json;

namespace Quenmark.Location;

/// <summary>Where the player was when somebody last asked. Stored with its two fields.</summary>
public sealed class StateUserLocation
{
    public string? country;
    public string? region;

    [JsonIgnore]
    public string? Country => country;

    [JsonIgnore]
    public string? Region => region;

    [JsonIgnore]
    public bool IsEmpty => string.IsNullOrEmpty(country) && string.IsNullOrEmpty(region);

    public void SetCountry(string? value) => country = value;

    public void SetRegion(string? value) => region = value;
}
