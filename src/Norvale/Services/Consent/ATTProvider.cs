/*
 * Answers the tracking question with an immediate yes, and puts version texts in order. A
 * comparison splits each text into its numbers and its beta; the betas decide only when the number
 * texts are the same, otherwise the numbers are compared place by place.
 */
using System.Globalization;

namespace Norvale.Services.Consent;

/// <summary>Some systems ask before an app may follow its users. This one does not.</summary>
public sealed class ATTProvider
{
    private const string Beta = "-beta";

    /// <summary>
    /// The values match what Math.Sign returns, so that CompareVersions can cast its result.
    /// </summary>
    public enum VersionComparisonResult
    {
        Lesser = -1,
        Equal = 0,
        Greater = 1,
    }

    public static Task<bool> RequestATT() => Task.FromResult(true);

    /// <summary>A beta comes before its version: 1.2-beta1, 1.2-beta2, 1.2.</summary>
    public static VersionComparisonResult CompareVersions(string versionA, string versionB)
    {
        (string numbersA, int betaA) = Split(versionA);
        (string numbersB, int betaB) = Split(versionB);
        return (VersionComparisonResult)Math.Sign(numbersA == numbersB ? betaA.CompareTo(betaB) : CompareNumbers(numbersA.Split('.'), numbersB.Split('.')));
    }

    /// <summary>
    /// Compares as numbers, not as text: 1.2 is lesser than 1.10. The shorter version is filled up
    /// with zeros, and 0 results when no place differs.
    /// </summary>
    private static int CompareNumbers(string[] a, string[] b) => Enumerable.Range(0, Math.Max(a.Length, b.Length))
        .Select(place => ParseNumber(a.ElementAtOrDefault(place)).CompareTo(ParseNumber(b.ElementAtOrDefault(place))))
        .FirstOrDefault(static difference => difference != 0);

    private static (string Numbers, int Beta) Split(string version)
    {
        string[] parts = version.Split(Beta, 2);
        // Without a beta the highest number stands in, which puts the finished version after all
        // its betas.
        return (parts[0], parts.Length == 1 ? int.MaxValue : ParseNumber(parts[1]));
    }

    /// <summary>
    /// Missing or unreadable text counts as 0, so a bad version never throws here.
    /// </summary>
    private static int ParseNumber(string? text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
