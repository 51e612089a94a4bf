/*
 * Passes permission requests and scheduled notifications to the device's notification center, and
 * reads back which message opened the game. Initialize must come first, since the other methods
 * use the center it fetches.
 */
using Kiln;
using Platform.Notifications;

namespace Norvale.Services.Notifications;

/// <summary>Hands the game's notifications to the device.</summary>
public sealed class AndroidNotificator(NotificationsHelper helper) : INotificator
{
    public const string ChannelId = "Norvale_Default_Channel";
    public const string ChannelName = "Default";
    public const string ChannelDescription = "Default notifications";

    private const string SmallIcon = "ic_notify";

    private INotificationCenter _center = null!;

    public void Initialize() => _center = OutsideServices.Current.Notifications;

    public bool TryGetLastOpenMessageId(out int messageId)
    {
        // Zero stands for not opened by a notification. The message id is still decoded then, to
        // (0 - 1000000) / 10000 = -100, so use it only when the result is true.
        int id = _center.OpenedBy ?? 0;
        messageId = helper.DecodeNativeNotificationIdToMessageId(id);
        return id != 0;
    }

    public async Task<RequestNotificationAnswer> RequestAuthorization(bool firstTry)
    {
        if (firstTry)
        {
            _center.RequestPermission();
        }
        // False when the permission was already settled, so the answer then does not claim that
        // the player decided just now.
        bool isAsked = firstTry && _center.Permission == NotificationPermission.Pending;
        if (isAsked)
        {
            await Wait.Until(() => _center.Permission != NotificationPermission.Pending);
        }
        return new RequestNotificationAnswer(_center.Permission == NotificationPermission.Allowed, isAsked);
    }

    public void CancelAllNotifications() => _center.CancelAll();

    public void SendNotification(int id, string title, string message, DateTime time)
    {
        // The channel is registered at the first sending that finds it missing, before Schedule
        // refers to it by id.
        if (!_center.HasChannel(ChannelId))
        {
            _center.RegisterChannel(new NotificationChannel(ChannelId, ChannelName, ChannelDescription));
        }
        _center.Schedule(new Notification(id, ChannelId, title, message, SmallIcon, time));
    }

    public void SendNotification(int id, string title, string message, float delaySeconds) =>
        SendNotification(id, title, message, Host.Current.Clock.LocalNow.AddSeconds(delaySeconds));
}
