/*
 * Starts local notifications during loading, without letting them hold up or break the start of
 * the game. Setup first initializes the controller and reports a launch that came from a reminder,
 * then asks for permission in the background. The stored answer decides whether it counts as the
 * first try and whether analytics hear of it.
 */
using Kiln;
using Norvale.Services.Analytics;
using Norvale.Services.Notifications;
using QuenMark.Utils;

namespace Norvale.Scenes;

/// <summary>Starts the reminders: asks the player once whether they may come, and notices when one of them brought him.</summary>
public sealed class NotificationAuthorizationSystem : BaseSystem<NotificationAuthorizationSystem>
{
    public static NotificationsController NotificationsController => NotificationsController.Instance;

    public override Task Setup()
    {
        Guard.Raise(Start); // without reminders the game is as good
        // Not awaited, because the answer may take as long as the player likes.
        RequestAuthorization().Forget();
        return Task.CompletedTask;
    }

    private static void Start()
    {
        NotificationsController.Initialize();
        if (NotificationsController.TryGetLastOpenMessageId(out int messageId))
        {
            string? notificationId = NotificationsController.GetNotificationIdByMessageId(messageId);
            AnalyticsController.Instance.TrackOpenByLocalNotification(notificationId, messageId);
        }
    }

    private static async Task RequestAuthorization()
    {
        // Read before the new answer overwrites it; null means that no answer is stored yet.
        bool? last = NotificationsController.NotificationsHelper.LastAuthorizationAnswer;
        RequestNotificationAnswer answer = await NotificationsController.RequestAuthorization(firstTry: last is null);
        NotificationsController.NotificationsHelper.LastAuthorizationAnswer = answer.Result;
        NotificationsController.TryUpdateNotifications();
        // Reports only changes: null to true is sent as a first check, true to false as a later
        // one, and true to true not at all.
        if (last != answer.Result)
        {
            AnalyticsController.Instance.TrackNotificationAuthorize(answer, firstCheck: last is null);
        }
    }
}
