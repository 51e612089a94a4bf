using Kiln;
using Norvale.RemoteConfig;
using QuenMark.Utils;

namespace Norvale.Services.Notifications;

/// <summary>Which message comes next, when nobody is woken, and what was scheduled.</summary>
public sealed class NotificationsHelper
{
    public const string NotificationsMapKey = "_NotificationsMap";
    public const string LastAuthorizationAnswerKey = "_FirstCheckAuthorization";

    private const int IdOffset = 1000000, IdsOfMessage = 10000;

    public NotificationSettings Settings => GameSettings.Instance.NotificationSettings;

    /// <summary>Null until the player was asked.</summary>
    public bool? LastAuthorizationAnswer
    {
        get => DataServices.Local.Has(LastAuthorizationAnswerKey) ? DataServices.Local.GetBool(LastAuthorizationAnswerKey) : null;
        set => DataServices.Local.SetBool(LastAuthorizationAnswerKey, value ?? false);
    }

    /// <summary>What was scheduled last, by notification.</summary>
    public Dictionary<string, List<NotificationElement>> NotificationsMap
    {
        get => DataServices.Local.GetObject<Dictionary<string, List<NotificationElement>>>(NotificationsMapKey) ?? [];
        set => DataServices.Local.SetObject(NotificationsMapKey, value);
    }

    private static DateTime Now => Host.Current.Clock.LocalNow;

    public bool IsSleepingTime(DateTime time)
    {
        (TimeSpan start, TimeSpan finish, TimeSpan now) = (Settings.StartSleepTime, Settings.FinishSleepTime, time.TimeOfDay);
        return finish < start ? now >= start || now < finish : now >= start && now <= finish;
    }

    /// <summary>The device returns the id when the player opens the game by the notification, so the message hides in it.</summary>
    public int CreateNativeNotificationId(int messageId, DateTime resultTime) =>
        (int)resultTime.TimeOfDay.TotalMinutes + messageId * IdsOfMessage + (resultTime.Date - Now.Date).Days + IdOffset;

    public int DecodeNativeNotificationIdToMessageId(int id) => (id - IdOffset) / IdsOfMessage;

    /// <summary>The messages in the order of their use: those that were scheduled but never shown, those that were not, and those that the player has seen.</summary>
    public List<int> CreateUniqueMessagesList(Dictionary<string, List<NotificationElement>> map, NotificationInfo notification)
    {
        List<NotificationElement> known = [.. map.GetValueOrDefault(notification.Id, []).Where(element => notification.Messages.ContainsKey(element.MessageId))];
        List<int> shown = [.. known.Where(static element => element.SendTime < Now).Select(static element => element.MessageId).Distinct()];
        List<int> pending = [.. known.Where(static element => element.SendTime > Now).Select(static element => element.MessageId).Distinct().Except(shown)];
        List<int> others = [.. notification.Messages.Keys.Except(pending).Except(shown)];
        shown.ShuffleRandom();
        pending.ShuffleRandom();
        others.ShuffleRandom();
        return [.. pending, .. others, .. shown];
    }

    /// <summary>Null when no notification has the message.</summary>
    public string? GetNotificationIdByMessageId(int messageId) =>
        NotificationsMap.FirstOrDefault(entry => entry.Value.Exists(element => element.MessageId == messageId)).Key;
}
