using Kiln;

namespace Quenmark.BiAnalytics.Records;

/// <summary>A moment as a number: the 100 nanoseconds since 1601.</summary>
internal static class FileTime
{
    private static readonly long Last = DateTime.MaxValue.AddDays(-1).ToFileTimeUtc();

    public static long Now => Host.Current.Clock.UtcNow.ToFileTimeUtc();

    /// <summary>In UTC; the year 1601 for an invalid number.</summary>
    public static DateTime Read(long time) => DateTime.FromFileTimeUtc(time >= 0 && time <= Last ? time : 0);
}
