/*
 * Passes the consent flags straight to the ad service and reads the consent back from it, with no
 * copy kept here. The consent has three states, since the ad service may not have been told
 * anything yet.
 */
namespace Norvale.Services.Consent;

/// <summary>What the ad service is told of the player's consent.</summary>
public static class ConsentConsumerApplovinService
{
    public static bool IsUserConsentSet => OutsideServices.Current.Ads.HasUserConsent is not null;

    /// <summary>
    /// False for a refusal and also when nothing is set; IsUserConsentSet tells the two apart.
    /// </summary>
    public static bool HasUserConsent => OutsideServices.Current.Ads.HasUserConsent == true;

    public static void SetHasUserConsent(bool value) => OutsideServices.Current.Ads.HasUserConsent = value;

    public static void SetDoNotSell(bool value) => OutsideServices.Current.Ads.DoNotSell = value;

    public static void SetIsAgeRestrictedUser(bool value) => OutsideServices.Current.Ads.IsAgeRestrictedUser = value;

    /// <summary>
    /// Asks first whether anything is set, or a missing answer would be reported as Rejected.
    /// </summary>
    public static ConsentAcceptStatus GetStatusConsentAccept() =>
        !IsUserConsentSet ? ConsentAcceptStatus.NotSet : HasUserConsent ? ConsentAcceptStatus.Accepted : ConsentAcceptStatus.Rejected;
}
