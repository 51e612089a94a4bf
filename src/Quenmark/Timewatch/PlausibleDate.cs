namespace Quenmark.Timewatch;

/// <summary>The calendar may have been ahead once and be right again. What was dated then must not wait until that year.</summary>
public static class PlausibleDate
{
    /// <summary>What began in the future begins now.</summary>
    public static DateTime Start(DateTime start, DateTime now) => start > now ? now : start;

    /// <summary>An end that is further away than the whole wait counts from now.</summary>
    public static DateTime End(DateTime end, TimeSpan wait, DateTime now) =>
        end > now && end - now > wait ? now + wait : end;
}
