using System.Text.RegularExpressions;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>A log may be shown to anybody, so it never tells whose events these are or what was bought under which order.</summary>
internal static partial class PersonalData
{
    public static string Hide(string events) => Personal().Replace(events, "$1\"...\"");

    [GeneratedRegex("""("(?:appmetrica_id|appsflyer_id|order_id|country)":)"(?:[^"\\]|\\.)*["]""")]
    private static partial Regex Personal();
}
