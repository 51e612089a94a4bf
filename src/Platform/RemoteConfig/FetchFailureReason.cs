namespace Platform.RemoteConfig;

public enum FetchFailureReason
{
    Invalid,

    /// <summary>Asked too often.</summary>
    Throttled,

    Error,
}
