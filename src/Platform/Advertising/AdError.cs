/*
 * Carries a failure's own code and message beside those of the mediated network.
 */
namespace Platform.Advertising;

/// <summary>Why there is no ad.</summary>
public sealed record AdError(
    AdErrorCode Code,
    string Message,
    string AdLoadFailureInfo,
    int MediatedNetworkErrorCode,
    string MediatedNetworkErrorMessage,
    AdWaterfall Waterfall);

/// <summary>
/// The numbers are explicit, so reordering changes none; the default value 0 names no member.
/// </summary>
public enum AdErrorCode
{
    Unspecified = -1,
    FullscreenAdAlreadyShowing = -23,
    FullscreenAdNotReady = -24,
    NoFill = 204,
    NetworkError = -1000,
    NetworkTimeout = -1001,
    NoNetwork = -1009,
    AdDisplayFailed = -4205,
    AdLoadFailed = -5001,
    NoActivity = -5601,
    DontKeepActivitiesEnabled = -5602,
}
