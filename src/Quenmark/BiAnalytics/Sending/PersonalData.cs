using System.Text.RegularExpressions;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>Anybody may see a log, so it never tells whose events these are, or the order numbers of purchases.</summary>
internal static partial class PersonalData
{
    public static string Hide(string events) => Personal().Replace(events, "$1\"...\"");

    [GeneratedRegex("""("(?:appmetrica_id|appsflyer_id|order_id|country)":)"(?:[^"\\]|\\.)*["]""")]
    private static partial Regex Personal();
}
