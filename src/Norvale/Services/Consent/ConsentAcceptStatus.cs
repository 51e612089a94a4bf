namespace Norvale.Services.Consent;

/// <summary>What the ad service was told of the player's consent.</summary>
public enum ConsentAcceptStatus
{
    Accepted = 0,
    Rejected = 1,
    NotSet = 2,
}
