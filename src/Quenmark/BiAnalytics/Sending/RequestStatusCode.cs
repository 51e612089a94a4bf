namespace Quenmark.BiAnalytics.Sending;

internal enum RequestStatusCode
{
    Success,

    /// <summary>Worth another try.</summary>
    ConnectionError,

    /// <summary>The collector will never take this.</summary>
    UndefinedException,
}
