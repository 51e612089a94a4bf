/*
 * Resets a consent that has been obtained but is not known to the ad service, once a number of
 * days has passed. Each call of UpdateConsentReset takes one step: it clears the timer if the case
 * no longer applies, starts it if it is not running, or else checks whether the time is up. The
 * start time lies in the player's ConsentData, and nothing happens between calls.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Quenmark.ConsentPolicy.Core;
using Quenmark.ConsentPolicy.Core.Types;

namespace Norvale.Services.Consent;

/// <summary>
/// The consent service may hold a consent that the ad service has never got. After some days the player is asked again, at
/// the next start.
/// </summary>
public sealed class ConsentPolicyResetService(IServiceConsentPolicy serviceConsentPolicy)
{
    private static ConsentData ConsentData => PlayerInventory.Instance.LocalPlayerData.ConsentData;

    private static int CooldownDays => GameSettings.Instance.ConsentSettings.ConsentDelayDays;

    /// <summary>
    /// A delay below one day turns the reset off. A consent that the ad service was never told
    /// counts the same as a refusal.
    /// </summary>
    private bool CooldownAvailable =>
        CooldownDays >= 1
        && serviceConsentPolicy.GetConsentStatus() == TypeConsentStatus.Obtained
        && !ConsentConsumerApplovinService.HasUserConsent;

    /// <summary>
    /// Counts full spans of 24 hours, not calendar days: with a delay of 3, 2.9 days are too few.
    /// </summary>
    private static bool IsFinishedCooldownReject => (Host.Current.Clock.UtcNow - ConsentData.TimeConsentReject).TotalDays >= CooldownDays;

    public void UpdateConsentReset()
    {
        if (!CooldownAvailable)
        {
            // Forgets the days already waited; if the case arises again, the count starts anew.
            StopTimerIfSet();
        }
        else if (!TryRestartTimer())
        {
            CheckCooldownFinished();
        }
    }

    private static void StopTimerIfSet()
    {
        if (ConsentData.IsTimerRejectSet())
        {
            ConsentData.StopTimerReject();
        }
    }

    /// <summary>
    /// True when this call has started the timer, so the time is first checked on a later call.
    /// </summary>
    private static bool TryRestartTimer()
    {
        if (ConsentData.IsTimerRejectSet())
        {
            return false;
        }
        ConsentData.StartTimerReject(Host.Current.Clock.UtcNow);
        return true;
    }

    private void CheckCooldownFinished()
    {
        if (IsFinishedCooldownReject)
        {
            // Cleared along with the consent, or the old start time would make the next such case
            // look finished at once.
            ConsentData.StopTimerReject();
            AnalyticsController.Instance.TrackConsentReset(auto: true);
            serviceConsentPolicy.ResetUserConsent();
        }
    }
}
