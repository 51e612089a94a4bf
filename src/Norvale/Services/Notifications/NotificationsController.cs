/*
 * Keeps the device's scheduled notifications in step with the settings, the language and the
 * player's permission. Each update cancels everything, then schedules the notifications with fixed
 * days and those whose time a feature gave through EventNotifications. Both kinds are recorded in
 * the helper's stored NotificationsMap, which later decides which messages to prefer and lets a
 * message id be traced to its notification. Initialize must run before the other public methods
 * that reach the notificator.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Firebase;
using Norvale.Services.Logger;
using QuenMark.Utils;

namespace Norvale.Services.Notifications;

/// <summary>Reminds the player of the game: at fixed times of some days, and when a feature has something for him.</summary>
public sealed class NotificationsController : BaseSystem<NotificationsController>
{
    private const string LogTag = "Norvale, Notifications";

    private INotificator _notificator = null!;

    /// <summary>
    /// Shared with the notificator, so the ids made here are decoded by the same rule.
    /// </summary>
    public NotificationsHelper NotificationsHelper { get; } = new();

    private NotificationSettings Settings => NotificationsHelper.Settings;

    private static DateTime Now => Host.Current.Clock.LocalNow;

    /// <summary>
    /// Call it once: a second call would subscribe again and repeat the work at each event.
    /// </summary>
    public void Initialize()
    {
        FirebaseManager.Instance.RemoteConfigManager.OnSyncFinish += _ => TryUpdateNotifications();
        _notificator = new AndroidNotificator(NotificationsHelper);
        _notificator.Initialize();
        // Texts are chosen when a notification is scheduled, so those already waiting must be
        // replaced when the language changes.
        Extensions.Localization.Localization.Instance.Controller.OnLanguageChange += TryUpdateNotifications;
        TryUpdateNotifications();
    }

    public Task<RequestNotificationAnswer> RequestAuthorization(bool firstTry) => _notificator.RequestAuthorization(firstTry);

    public bool TryGetLastOpenMessageId(out int openMessageId) => _notificator.TryGetLastOpenMessageId(out openMessageId);

    public string? GetNotificationIdByMessageId(int openMessageId) => NotificationsHelper.GetNotificationIdByMessageId(openMessageId);

    /// <summary>Takes everything back and schedules it again, if the player allows it.</summary>
    public void TryUpdateNotifications()
    {
        _notificator.CancelAllNotifications();
        // Null, for a player who was not asked yet, fails this test too. The cancelling above
        // happens regardless, so switching the settings off also clears what was waiting.
        if (Settings.Enabled && NotificationsHelper.LastAuthorizationAnswer == true)
        {
            ScheduleNotifications();
            CheckEventNotifications();
        }
    }

    /// <summary>For a feature that knows when it will have something. A time for an unknown notification is remembered.</summary>
    /// <param name="notificationId">As the settings name it.</param>
    /// <param name="resultTime">Where the player is.</param>
    public void EventNotifications(string notificationId, DateTime resultTime) =>
        Guard.Run((Reminders: this, notificationId, resultTime), static one => one.Reminders.ScheduleOrRemember(one.notificationId, one.resultTime));

    private void ScheduleOrRemember(string notificationId, DateTime resultTime)
    {
        if (!Settings.Enabled)
        {
            return;
        }
        if (Settings.Notifications.Find(info => info.Id == notificationId) is { } info)
        {
            ScheduleEvent(info, resultTime);
        }
        else
        {
            // No message can be chosen without the settings of the notification, so 0 fills the
            // place. CheckEventNotifications uses only the time, once the settings contain this
            // id.
            Remember(notificationId, new NotificationElement(resultTime, 0));
        }
    }

    private void ScheduleNotifications()
    {
        Dictionary<string, List<NotificationElement>> map = NotificationsHelper.NotificationsMap;
        foreach (NotificationInfo info in Settings.Notifications)
        {
            // Without messages the remainder in ScheduleDays would divide by zero.
            if (info.Time != TimeSpan.Zero && info.Days is { Count: > 0 } && info.Messages.Count > 0)
            {
                // The old entry is read for the order of messages before the new one replaces it.
                map[info.Id] = ScheduleDays(info, NotificationsHelper.CreateUniqueMessagesList(map, info));
            }
        }
        NotificationsHelper.NotificationsMap = map;
    }

    /// <summary>A day whose time has passed uses up its message.</summary>
    private List<NotificationElement> ScheduleDays(NotificationInfo info, List<int> messages)
    {
        List<NotificationElement> scheduled = [];
        for (int i = 0; i < info.Days.Count; i++)
        {
            // Day 1 is today. With days 1 and 3 at 18:00, and 19:00 now, day 1 is skipped and day
            // 3 falls on the day after tomorrow at 18:00 with the second message.
            DateTime time = Now.Date + info.Time + TimeSpan.FromDays(info.Days[i] - 1);
            if (time >= Now)
            {
                // Starts over with the first message when there are more days than messages.
                scheduled.Add(CreateAndSendNotification(messages[i % messages.Count], time, info));
            }
        }
        return scheduled;
    }

    private void CheckEventNotifications()
    {
        Dictionary<string, List<NotificationElement>> map = NotificationsHelper.NotificationsMap;
        foreach (NotificationInfo info in Settings.Notifications)
        {
            // Takes those with neither a time nor days of their own, if a time was remembered for
            // them.
            if (info.Time == TimeSpan.Zero && info.Days is null or [] && map.GetValueOrDefault(info.Id) is [NotificationElement first, ..])
            {
                ScheduleEvent(info, first.SendTime);
            }
        }
    }

    private void ScheduleEvent(NotificationInfo info, DateTime resultTime)
    {
        // Leaves the remembered entry as it was.
        if (resultTime < Now || info.Messages.Count == 0)
        {
            return;
        }
        if (NotificationsHelper.IsSleepingTime(resultTime))
        {
            // With sleep from 22:00 to 9:00, 03:00 moves to 9:00 the same day, and 23:30 to 9:00
            // the next day.
            bool isMorning = resultTime.TimeOfDay < Settings.FinishSleepTime;
            resultTime = resultTime.Date + Settings.FinishSleepTime + TimeSpan.FromDays(isMorning ? 0 : 1);
        }
        // Avoids the message remembered last: of 1, 2 and 3 after 2, either 1 or 3 is drawn. A
        // single message leaves no candidates, so the full set is used again.
        IEnumerable<int> used = NotificationsHelper.NotificationsMap.GetValueOrDefault(info.Id, []).Select(static element => element.MessageId);
        int[] candidates = [.. info.Messages.Keys.Except(used)];
        if (candidates.Length == 0)
        {
            candidates = [.. info.Messages.Keys];
        }
        Remember(info.Id, CreateAndSendNotification(candidates[Host.Current.Random.Next(candidates.Length)], resultTime, info));
    }

    private void Remember(string notificationId, NotificationElement element)
    {
        Dictionary<string, List<NotificationElement>> map = NotificationsHelper.NotificationsMap;
        // Replaces the whole list, so a feature's notification has one remembered time.
        map[notificationId] = [element];
        NotificationsHelper.NotificationsMap = map;
    }

    private NotificationElement CreateAndSendNotification(int messageId, DateTime resultTime, NotificationInfo info)
    {
        // Message 7 at 18:30 in two days gives 1110 + 70000 + 2 + 1000000 = 1071112, which decodes
        // to (1071112 - 1000000) / 10000 = 7.
        int id = NotificationsHelper.CreateNativeNotificationId(messageId, resultTime);
        NotificationMessage message = info.Messages[messageId];
        string title = message.TitleText.GetCurrentLanguageText(canReturnDefault: true);
        string text = message.LocalizedText.GetCurrentLanguageText(canReturnDefault: true);
        _notificator.SendNotification(id, title, text, resultTime);
        if (!LoggerManager.IsNull)
        {
            // When CreateLog returns null, the rest of the chain is skipped and its texts are not
            // built.
            LoggerManager.Instance.CreateLog(LoggerPlacements.PlacementType.LocaleNotifications)
                ?.Append($" Create notification resultTime = {resultTime}; messageId = {messageId}; nativeNotificationId = {id}; ")
                .Append($"titleText = {title}; messageText = {text}")
                .ShowToLog(LogTag);
        }
        return new NotificationElement(resultTime, messageId);
    }
}
