/*
 * Tells from the device's system name whether its two-digit API level is above 23.
 */
using Kiln;

namespace QuenMark.Utils;

public static class FacebookHelper
{
    private const string ApiMark = "API-";
    private const int LastUnsupportedApi = 23;

    /// <summary>False only on a system that names an old API level.</summary>
    public static bool IsFacebookAvailable()
    {
        string system = Host.Current.Device.OperatingSystem;
        int start = system.IndexOf(ApiMark, StringComparison.Ordinal);
        int level = start + ApiMark.Length;
        // "X API-23" gives false and "X API-24" true; a missing or unreadable level gives true.
        return start <= 0 || level + 2 > system.Length || !int.TryParse(system.AsSpan(level, 2), out int api) || api > LastUnsupportedApi;
    }
}
