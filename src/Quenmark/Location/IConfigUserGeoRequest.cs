namespace Quenmark.Location;

public interface IConfigUserGeoRequest
{
    /// <summary>The server answers with an object that has a country and a region. Empty for no server.</summary>
    string URLToLookupGeo { get; }

    int TimeoutRequestMs { get; }
}
