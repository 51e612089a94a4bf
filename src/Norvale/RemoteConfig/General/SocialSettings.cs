using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>Has no key, so it stays as it is here.</summary>
public sealed class SocialSettings : BaseRemoteConfigSettingsGeneric<SocialSettings>
{
    /// <summary>Coins for linking an account.</summary>
    [Required] public int FirestoreSignInReward;
}
