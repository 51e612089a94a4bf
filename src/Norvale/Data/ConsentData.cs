/*
 * Reads and writes the player's consent, location and time of refusal directly in the data
 * service, with no copy kept here.
 */
using Quenmark.DataServices;
using Quenmark.Location;

namespace Norvale.Data;

/// <summary>What the player agreed to, and where that was.</summary>
public sealed class ConsentData(IDataService dataService) : BaseDataStorage(dataService)
{
    /// <summary>
    /// The keys name values already stored on players' devices; with a changed key the old value is
    /// no longer found.
    /// </summary>
    private const string LocationKey = "_StateUserLocation";
    private const string TermsKey = "_IsTermsUseConfirm";
    private const string RejectTimeKey = "_TimeConsentReject";

    public StateUserLocation? StateUserLocation
    {
        get => dataService.GetObject<StateUserLocation>(LocationKey);
        set => dataService.SetObject(LocationKey, value);
    }

    public bool IsTermsUseConfirm
    {
        // False until an answer is stored.
        get => dataService.GetBool(TermsKey, false);
        set => dataService.SetBool(TermsKey, value);
    }

    /// <summary>The minimum date when consent was not refused.</summary>
    public DateTime TimeConsentReject
    {
        get => dataService.GetDateTime(RejectTimeKey);
        set => dataService.SetDateTime(RejectTimeKey, value);
    }

    /// <summary>
    /// Passing DateTime.MinValue would count as no refusal, since that date marks the unset state.
    /// </summary>
    public void StartTimerReject(DateTime time) => TimeConsentReject = time;

    public void StopTimerReject() => TimeConsentReject = DateTime.MinValue;

    /// <summary>
    /// True after StartTimerReject with a real date, false again after StopTimerReject; it does not
    /// tell how long ago the refusal was.
    /// </summary>
    public bool IsTimerRejectSet() => TimeConsentReject != DateTime.MinValue;
}
