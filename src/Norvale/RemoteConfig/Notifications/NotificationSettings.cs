using System.ComponentModel.DataAnnotations;

namespace Norvale.RemoteConfig;

/// <summary>Reminders for a player who is away.</summary>
[RemoteConfigSetting("nv_notifications_settings")]
public sealed class NotificationSettings : BaseRemoteConfigSettingsGeneric<NotificationSettings>
{
    [Required] public bool Enabled;

    /// <summary>Nobody is woken from here on.</summary>
    [Required] public TimeSpan StartSleepTime;

    [Required] public TimeSpan FinishSleepTime;

    [Required] public List<NotificationInfo> Notifications = [];

    protected override void ApplyNewConfigData(NotificationSettings config)
    {
        Enabled = config.Enabled;
        StartSleepTime = config.StartSleepTime;
        FinishSleepTime = config.FinishSleepTime;
        Notifications = config.Notifications;
    }
}
