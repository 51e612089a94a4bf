/*
 * Holds the country from the JSON answer, where the text Unknown marks that none is known yet.
 */
namespace Quenmark.BiAnalytics.Records;

/// <summary>The service's answer.</summary>
internal struct LocationInfo
{
    public const string Unknown = "Unknown";

    public string? country;

    public readonly bool IsUnknown() => country == Unknown;

    public static LocationInfo GetUnknown() => new() { country = Unknown };
}
