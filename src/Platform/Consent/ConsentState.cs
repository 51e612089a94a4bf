/*
 * Tells where the player's consent stands; Unknown is the default value.
 */
namespace Platform.Consent;

public enum ConsentState
{
    Unknown,
    NotRequired,
    Required,
    Obtained,
}
