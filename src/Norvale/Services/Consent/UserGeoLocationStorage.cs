/*
 * Keeps the location state inside the local player's consent data. When none is stored, GetState
 * hands out a new one without storing it, so only SetState makes it last.
 */
using Norvale.Data;
using Quenmark.Location;

namespace Norvale.Services.Consent;

public sealed class UserGeoLocationStorage : IStorageUserGeoLocation
{
    private static ConsentData Data => PlayerInventory.Instance.LocalPlayerData.ConsentData;

    public StateUserLocation GetState() => Data.StateUserLocation ?? new StateUserLocation();

    public void SetState(StateUserLocation state) => Data.StateUserLocation = state;
}
