namespace Quenmark.Location;

/// <summary>Keeps the last known place between starts.</summary>
public interface IStorageUserGeoLocation
{
    StateUserLocation GetState();

    void SetState(StateUserLocation state);
}
