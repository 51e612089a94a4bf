using QuenMark.Utils;

namespace Quenmark.BiAnalytics.Sending;

internal static class ResponseCodeProcessor
{
    private const int StartOf400ErrorsCodesToResendRequest = 401;
    private const int EndOf400ErrorsCodesToResendRequest = 499;
    private const int StartOf500ErrorsCodesToResendRequest = 501;
    private const int EndOf500ErrorsCodesToResendRequest = 599;

    /// <summary>400 and 500 speak of the events themselves; the others may pass.</summary>
    public static bool CanResend(int responseCode) =>
        responseCode.IsWithin(StartOf400ErrorsCodesToResendRequest, EndOf400ErrorsCodesToResendRequest)
        || responseCode.IsWithin(StartOf500ErrorsCodesToResendRequest, EndOf500ErrorsCodesToResendRequest);
}
