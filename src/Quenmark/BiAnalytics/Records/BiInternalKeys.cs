/*
 * Holds the field names under which properties such as ActiveDayProperty and CountryCodeProperty
 * write their values. They become keys in the event's data, so changing one changes the format for
 * whoever reads it.
 */
namespace Quenmark.BiAnalytics.Records;

/// <summary>What the client itself adds to every event.</summary>
internal static class BiInternalKeys
{
    public const string EventId = "event_id";
    public const string CurrentBuildVersion = "build_version";
    public const string CurrentBuildNumber = "build_number";
    public const string DeviceTime = "device_time";
    public const string Platform = "platform";
    public const string TimeZone = "time_zone";
    public const string AppId = "app_id";
    public const string InstallBuildVersion = "install_build_version";
    public const string AbTestGroup = "ab_test_group";
    public const string InstallBuildNumber = "install_build_number";
    /// <summary>
    /// A count of days, not a date.
    /// </summary>
    public const string ActiveDayNumber = "active_day";
    public const string FirstLaunchTime = "first_launch";
    public const string AppmetricaId = "appmetrica_id";
    public const string AppsflyerId = "appsflyer_id";
    public const string IsTest = "is_test";
    public const string PlaytimeSeconds = "playtime";
    public const string SessionNumber = "session_number";
    /// <summary>
    /// May be the country saved by an earlier run.
    /// </summary>
    public const string CountryCode = "country";
    /// <summary>
    /// Holds a nested map instead of a single value.
    /// </summary>
    public const string DeviceInfo = "device_info";
}
