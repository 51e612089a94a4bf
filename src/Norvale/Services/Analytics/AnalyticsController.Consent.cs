/*
 * Passes the player's consent to Aggregator as properties, and a consent reset as an event.
 * RuntimeSetup reports the GDPR status once and again on each change, through SetGdprConsent;
 * SetApplovinConsent and TrackConsentReset depend on their callers.
 */
using Kiln;
using Norvale.Services.Consent;
using Quenmark.ConsentPolicy.Core.Types;

namespace Norvale.Services.Analytics;

/// <summary>What the player allows.</summary>
public sealed partial class AnalyticsController
{
    public void SetGdprConsent(TypeConsentStatus value) => Aggregator.TrackProperty("nv_gdpr_consent", value switch
    {
        TypeConsentStatus.Error => "error",
        TypeConsentStatus.Unknown => "unknown",
        TypeConsentStatus.NotRequired => "not_required",
        TypeConsentStatus.Required => "required",
        TypeConsentStatus.Obtained => "obtained",
        _ => "",
    });

    public void SetApplovinConsent(ConsentAcceptStatus value) => Aggregator.TrackProperty("nv_applovin_set_consent", value switch
    {
        ConsentAcceptStatus.Accepted => "yes",
        ConsentAcceptStatus.Rejected => "no",
        ConsentAcceptStatus.NotSet => "no_value_set",
        _ => "",
    });

    /// <param name="auto">After the time for thinking it over; otherwise the player did it in the settings.</param>
    public void TrackConsentReset(bool auto) => Aggregator.TrackEvent("nv_reset_ump", new() { [auto ? "auto" : "settings"] = null });

    /// <summary>Reports the consent now, and whenever it changes.</summary>
    private void RuntimeSetup()
    {
        // Without a manager nothing is reported and no handler is attached.
        if (ConsentManager.IsNull)
        {
            return;
        }
        Host host = Host.Current;
        ConsentManager consent = ConsentManager.Instance;
        SetGdprConsent(consent.ConsentStatus);
        // The handler posts its work to the host caught above. The status is read when that work
        // runs, not when the event is raised. Each run of this method adds one more handler.
        consent.OnConsentStatusChangedEvent += () => host.Post(() => SetGdprConsent(consent.ConsentStatus));
    }
}
