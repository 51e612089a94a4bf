namespace Quenmark.Location;

public interface IConfigUserGeoRequest
{
    /// <summary>Answers with an object that has a country and a region. Empty, nobody is asked.</summary>
    string URLToLookupGeo { get; }

    int TimeoutRequestMs { get; }
}
