namespace Platform.Notifications;

/// <summary>Shows notifications of the game while it is closed.</summary>
public interface INotificationCenter
{
    /// <summary>The notification that the player opened the game with.</summary>
    int? OpenedBy { get; }

    NotificationPermission Permission { get; }

    /// <summary>Asks the player, if the system wants that. The answer is in <see cref="Permission"/>, maybe later.</summary>
    void RequestPermission();

    bool HasChannel(string id);

    void RegisterChannel(NotificationChannel channel);

    /// <summary>One with the same id takes the place of the old one.</summary>
    void Schedule(Notification notification);

    void CancelAll();
}
