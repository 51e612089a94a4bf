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
}

public sealed class NotificationInfo
{
    public string Id = "";

    /// <summary>The time of day where the player is. Zero when an event of the game names the time.</summary>
    public TimeSpan Time;

    /// <summary>Variants by their number.</summary>
    public Dictionary<int, NotificationMessage> Messages = [];

    /// <summary>When it shows, counted in days from the last visit; that day is 1. None when an event names the time.</summary>
    [Days] public List<int> Days = [];
}

public sealed class NotificationMessage
{
    public LocaleContainer? TitleText;

    public LocaleContainer? LocalizedText;
}
