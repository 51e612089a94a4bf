/*
 * Carries a database failure's numeric code, so callers can recognise NotFound.
 */
namespace Platform.Cloud;

public sealed class CloudDatabaseException(int code, string message) : Exception(message)
{
    public const int NotFound = 5;

    public int Code { get; } = code;
}
