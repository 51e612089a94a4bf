/*
 * Names the values that the client keeps between runs. Changing a text here cuts off what is
 * already saved under the old one: with another SessionNumber, for example, a player would start
 * again at session 1. Two keys with the same text would overwrite each other.
 */
namespace Quenmark.BiAnalytics.SavedData;

internal static class BiSavedKeys
{
    public const string Config = "config";
    public const string AppsflyerId = "AppsflyerId";
    public const string AppmetricaId = "AppmetricaId";
    public const string AbTestGroup = "AbTestGroup";
    public const string IsTest = "IsTest";
    public const string NeedTrackFirstLaunch = "NeedTrackFirstLaunch";
    public const string NeedTrackNewSession = "NeedTrackNewSession";
    public const string NeedTrackLastSession = "NeedTrackLastSession";
    public const string LastSessionTrackedTime = "LastSessionTrackedTime";
    public const string EndSessionEventData = "EndSessionEventData";
    public const string InstallBuildVersion = "InstallBuildVersion";
    public const string InstallBuildNumber = "InstallBuildNumber";
    public const string ActiveDay = "ActiveDay";
    public const string SessionNumber = "SessionNumber";
    /// <summary>
    /// A file time as FileTime reads it, not Unix milliseconds; 0 counts as not stored.
    /// </summary>
    public const string FirstLaunchDate = "FirstLaunchDate";
    public const string LastSessionDate = "LastSessionDate";
    /// <summary>
    /// Leaves out the running session, whose seconds lie under the next key until another session
    /// starts.
    /// </summary>
    public const string TotalPlayTimeSeconds = "TotalPlayTimeSeconds";
    public const string LastSessionPlayTimeSeconds = "LastSessionPlayTimeSeconds";
    public const string CountryCode = "CountryCode";
    public const string TestValidatorEnabled = "TestValidatorEnabled";
    public const string TestValidatorReceivedEventsIdMap = "TestValidatorReceivedEventsIdMap";
    public const string TestValidatorSentEventsIdMap = "TestValidatorSentEventsIdMap";
}
