using Norvale.Services.Ads;

namespace Norvale.Services.Consent;

/// <summary>What the ad service is told of the player's consent.</summary>
public static class ConsentConsumerApplovinService
{
    public static bool IsUserConsentSet => AdServices.Mediation.HasUserConsent is not null;

    public static bool HasUserConsent => AdServices.Mediation.HasUserConsent == true;

    public static void SetHasUserConsent(bool value) => AdServices.Mediation.HasUserConsent = value;

    public static void SetDoNotSell(bool value) => AdServices.Mediation.DoNotSell = value;

    public static void SetIsAgeRestrictedUser(bool value) => AdServices.Mediation.IsAgeRestrictedUser = value;

    public static ConsentAcceptStatus GetStatusConsentAccept() =>
        !IsUserConsentSet ? ConsentAcceptStatus.NotSet : HasUserConsent ? ConsentAcceptStatus.Accepted : ConsentAcceptStatus.Rejected;
}
