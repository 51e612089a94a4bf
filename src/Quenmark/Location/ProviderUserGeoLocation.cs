/*
 * Keeps the player's current place and carries it over between starts. The constructor takes the
 * stored place or, without one, the configured default. LoadUserLocationRemote asks the loading
 * service and passes a usable answer to UpdateGeoLocation, which changes the property and the
 * storage together.
 */
namespace Quenmark.Location;

/// <summary>Begins with the place known from an earlier start, otherwise with the configured one.</summary>
public sealed class ProviderUserGeoLocation : IProviderUserGeoLocation
{
    private readonly IConfigUserGeoLocation _configUserGeoLocation;
    private readonly IServiceLoadLocation _serviceLoadLocation;
    private readonly IStorageUserGeoLocation _storageState;

    public ProviderUserGeoLocation(IConfigUserGeoLocation configUserGeoLocation, IServiceLoadLocation serviceLoadLocation, IStorageUserGeoLocation storageState)
    {
        (_configUserGeoLocation, _serviceLoadLocation, _storageState) = (configUserGeoLocation, serviceLoadLocation, storageState);
        // Reads the storage and the configuration, so the fields must be assigned before it.
        UserGeoLocation = GetStoredGeoLocationOrDefault();
    }

    public IModelUserGeoLocation UserGeoLocation { get; private set; }

    public async Task<IModelUserGeoLocation> LoadUserLocationRemote()
    {
        // The pattern turns away null, from a timeout or failed request, as well as an answer with
        // neither country nor region.
        if (await _serviceLoadLocation.LoadUserLocation(_configUserGeoLocation.ConfigUserGeoRequest) is { IsEmpty: false } location)
        {
            UpdateGeoLocation(location);
        }
        return UserGeoLocation;
    }

    public void UpdateGeoLocation(IModelUserGeoLocation location)
    {
        UserGeoLocation = location;
        // Fetched, changed and handed back, so it does not matter whether GetState returns a
        // shared object or a new one.
        StateUserLocation state = _storageState.GetState();
        state.SetCountry(location.CountryCode);
        state.SetRegion(location.Region);
        _storageState.SetState(state);
    }

    private IModelUserGeoLocation GetStoredGeoLocationOrDefault()
    {
        StateUserLocation state = _storageState.GetState();
        // The default is not written to the storage, so a changed configuration still counts at
        // the next start.
        return state.IsEmpty ? _configUserGeoLocation.DefaultUserGeoLocation : new ModelUserGeoLocation(state.Country, state.Region);
    }
}
