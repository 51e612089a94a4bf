/*
 * Builds the list of properties that describe the client, the device and the player in a record.
 * Most are readers whose delegate runs each time the value is read, so they give the current
 * setting or stored value; the others are objects of their own classes. Building the list also
 * writes to the data container: it keeps the install version and number if none are stored, and
 * starts the properties that count sessions and playtime.
 */
using System.Globalization;
using Kiln;
using Quenmark.BiAnalytics.Configuration;
using Quenmark.BiAnalytics.SavedData;
using Quenmark.BuildInfo;
using QuenMark.Utils;

namespace Quenmark.BiAnalytics.Records;

/// <summary>What the client itself adds to every event.</summary>
internal sealed class PropertyBuilder(BiSettings settings, IDataContainer dataContainer)
{
    /// <summary>
    /// Read once, when the builder is made. It serves as the current build number and, on a first
    /// launch, as the install number.
    /// </summary>
    private readonly int _versionCode = BuildInfoService.GetVersionCode();

    /// <summary>In the order of the record. Some begin to count when they are made, so make them once.</summary>
    public IProperty[] BuildSystemProperties() =>
    [
        Read(BiInternalKeys.EventId, static () => Host.Current.Random.NextGuid().ToString()),
        Read(BiInternalKeys.CurrentBuildVersion, static () => ApplicationHelper.Version),
        Read(BiInternalKeys.CurrentBuildNumber, () => _versionCode),
        Read(BiInternalKeys.DeviceTime, static () => new DateTimeOffset(Host.Current.Clock.UtcNow).ToUnixTimeMilliseconds()),
        Read(BiInternalKeys.Platform, static () => "android"), // the collector knows no other
        Read(BiInternalKeys.TimeZone, GetTimeZone),
        Read(BiInternalKeys.AppId, () => settings.AppId),
        Read(BiInternalKeys.InstallBuildVersion, KeepInstallVersion()),
        Read(BiInternalKeys.AbTestGroup, () => dataContainer.GetString(BiSavedKeys.AbTestGroup, "")),
        Read(BiInternalKeys.InstallBuildNumber, KeepInstallNumber()),
        new ActiveDayProperty(dataContainer),
        new FirstLaunchDateProperty(dataContainer),
        Read(BiInternalKeys.AppmetricaId, () => dataContainer.GetString(BiSavedKeys.AppmetricaId, "")),
        Read(BiInternalKeys.AppsflyerId, () => dataContainer.GetString(BiSavedKeys.AppsflyerId, "")),
        Read(BiInternalKeys.IsTest, () => dataContainer.GetBool(BiSavedKeys.IsTest, false)),
        new PlaytimeSecondsProperty(settings, dataContainer),
        new SessionNumberProperty(settings, dataContainer),
        new CountryCodeProperty(settings, dataContainer),
        new DeviceInfoProperty(),
    ];

    private static ReadProperty<T> Read<T>(string key, Func<T?> read) => new(key, read);

    /// <summary>Like <c>+03:00</c>, <c>00:00</c> or <c>-03:30</c>.</summary>
    private static string GetTimeZone()
    {
        Clock clock = Host.Current.Clock;
        // Hours and Minutes both carry the sign of the offset: three and a half hours behind UTC
        // is -3 and -30. The minutes drop theirs, which gives -03:30. The format writes a minus
        // but no plus, so the plus is added from one hour upwards.
        TimeSpan offset = clock.Calendar.LocalTimeZone.GetUtcOffset(clock.LocalNow);
        return string.Create(
            CultureInfo.InvariantCulture, $"{(offset.Hours >= 1 ? "+" : "")}{offset.Hours:00}:{Math.Abs(offset.Minutes):00}");
    }

    /// <summary>A later update does not change the version that the player began with.</summary>
    private Func<string> KeepInstallVersion()
    {
        // Only an empty value is filled, so a version stored by an earlier run stays.
        if (dataContainer.GetString(BiSavedKeys.InstallBuildVersion, "").Length == 0)
        {
            dataContainer.SetString(BiSavedKeys.InstallBuildVersion, ApplicationHelper.Version);
            dataContainer.Save();
        }
        // The reader goes back to the container at each call instead of holding the text.
        return () => dataContainer.GetString(BiSavedKeys.InstallBuildVersion, "");
    }

    /// <summary>
    /// Works like the version, but here 0 stands for nothing stored.
    /// </summary>
    private Func<int> KeepInstallNumber()
    {
        if (dataContainer.GetInt(BiSavedKeys.InstallBuildNumber, 0) == 0)
        {
            dataContainer.SetInt(BiSavedKeys.InstallBuildNumber, _versionCode);
            dataContainer.Save();
        }
        return () => dataContainer.GetInt(BiSavedKeys.InstallBuildNumber, 0);
    }
}
