namespace Platform.Notifications;

public enum NotificationPermission
{
    /// <summary>The player is being asked.</summary>
    Pending,
    Allowed,
    Denied,
}
