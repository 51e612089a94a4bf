namespace Quenmark.Location;

/// <summary>Where the player is, as far as is known.</summary>
public interface IProviderUserGeoLocation
{
    IModelUserGeoLocation UserGeoLocation { get; }

    /// <summary>Asks the server. Without an answer, what was known stays.</summary>
    Task<IModelUserGeoLocation> LoadUserLocationRemote();
}
