/*
 * Parses a duration and reports a failure as a message instead of an exception. Read tries the
 * clock form first, then splits the text into a whole number and a last letter, which UnitOf and
 * TicksOf turn into ticks.
 */
using System.Globalization;

namespace Norvale.Services.Json;

/// <summary>A duration as people write it: "01:30:00", or a whole number and one letter, like "90m" or "2d".</summary>
public static class DurationText
{
    /// <summary>
    /// Here hh stops at 23, so "24:00:00" is refused and has to be written as "24h" or "1d".
    /// </summary>
    public const string Format = @"hh\:mm\:ss";

    /// <summary>What is wrong with the text, or null when it is a duration.</summary>
    public static string? Read(string? text, out TimeSpan duration)
    {
        duration = default;
        if (string.IsNullOrEmpty(text))
        {
            return "String value of json is null or empty.";
        }
        if (TimeSpan.TryParseExact(text, Format, CultureInfo.InvariantCulture, out duration))
        {
            return null;
        }
        if (!char.IsLetter(text[^1]))
        {
            return "Not correct time unit letter at end of value. A day and more is written like 72h or 3d.";
        }
        long ticks = TicksOf(UnitOf(text[^1]));
        // TicksOf gives 0 for an unknown letter, so this check also keeps the division below from
        // dividing by zero.
        if (ticks == 0)
        {
            return "Time unit at end of value can only have chars like: 's' (Seconds), 'm' (Minutes), 'h' (Hours), 'd' (Days).";
        }
        // A sign and spaces around the number are accepted, so "-5m" is minus five minutes, while
        // "1.5h" fails.
        if (!int.TryParse(text.AsSpan(0, text.Length - 1), NumberStyles.Integer, CultureInfo.InvariantCulture, out int count))
        {
            return "Value of time provided in wrong format. It should be convertable to int.";
        }
        // Compares by division, because the product itself could overflow. A day has
        // 864,000,000,000 ticks, so "10675199d" passes and "10675200d" is too large.
        if (long.Abs(count) > long.MaxValue / ticks)
        {
            return "Value of time is too large.";
        }
        duration = new TimeSpan(count * ticks);
        return null;
    }

    private static TimeUnit UnitOf(char letter) => char.ToLowerInvariant(letter) switch
    {
        's' => TimeUnit.Second,
        'm' => TimeUnit.Minute,
        'h' => TimeUnit.Hour,
        'd' => TimeUnit.Day,
        _ => TimeUnit.Undefined,
    };

    private static long TicksOf(TimeUnit unit) => unit switch
    {
        TimeUnit.Second => TimeSpan.TicksPerSecond,
        TimeUnit.Minute => TimeSpan.TicksPerMinute,
        TimeUnit.Hour => TimeSpan.TicksPerHour,
        TimeUnit.Day => TimeSpan.TicksPerDay,
        _ => 0,
    };
}
