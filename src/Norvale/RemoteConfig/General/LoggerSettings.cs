/*
 * Holds one switch for the developers' log, configured remotely under a single key for the whole
 * object.
 */
using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

[RemoteConfigSetting("nv_logger_settings", LocalePath = "Technical")]
public sealed class LoggerSettings : BaseRemoteConfigSettingsGeneric<LoggerSettings>
{
    /// <summary>Whether the developers' log is written.</summary>
    [Required] public bool Enabled;
}
