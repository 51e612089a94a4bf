/*
 * Tells how a fetch ended; Pending means no result yet.
 */
namespace Platform.RemoteConfig;

public enum FetchStatus
{
    Success,
    Failure,
    Pending,
}
