namespace Norvale.Services.Notifications;

public interface INotificator
{
    void Initialize();

    /// <summary>The message of the notification that the player opened the game with.</summary>
    bool TryGetLastOpenMessageId(out int messageId);

    /// <summary>Asks the player only the first time.</summary>
    Task<RequestNotificationAnswer> RequestAuthorization(bool firstTry);

    void CancelAllNotifications();

    void SendNotification(int id, string title, string message, DateTime time);

    void SendNotification(int id, string title, string message, float delaySeconds);
}
