namespace Quenmark.Location;

public interface IServiceLoadLocation
{
    /// <summary>Null when nothing usable came in time.</summary>
    Task<IModelUserGeoLocation?> LoadUserLocation(IConfigUserGeoRequest config);
}
