/*
 * Tests when reminders are planned, with which message, and what is reported about the player's
 * permission. The constructor stops the calendar at a fixed time, keeps four reminders in the
 * settings and sets up the controller. Start then runs the authorization, after which the planned
 * reminders can be read from Center. Tests that need a second launch call Start again on the same
 * game.
 */
using Norvale.RemoteConfig;
using Norvale.Scenes;
using Norvale.Services;
using Norvale.Services.Firebase;
using Norvale.Services.Notifications;
using Platform.Notifications;

namespace Norvale.Tests;

public sealed class NotificationsControllerTests : IDisposable
{
    private readonly ConfiguredGame _game = new();
    private readonly NotificationsController _reminders = new();
    private readonly DateTime _today;

    public NotificationsControllerTests()
    {
        // Times are judged against this moment, so it is set before anything is planned. Ten
        // o'clock, the hour of the daily reminders, is already past on this day.
        _game.Host.Calendar.SetUtcNow(new DateTime(2026, 5, 1, 11, 0, 0));
        _today = _game.Host.Clock.LocalNow.Date;
        NotificationSettings settings = _game.Settings.NotificationSettings;
        (settings.Enabled, settings.StartSleepTime, settings.FinishSleepTime) = (true, TimeSpan.FromHours(22), TimeSpan.FromHours(8));
        // Morning and Silent have days of their own, while the two wheels have none and get their
        // time through EventNotifications. Those called silent have no messages and must never
        // appear.
        settings.Notifications =
        [
            Reminder("Morning", 3, TimeSpan.FromHours(10), 1, 2, 3, 4, 5),
            Reminder("Silent", 0, TimeSpan.FromHours(10), 1, 2),
            Reminder("Wheel", 3, TimeSpan.Zero),
            Reminder("SilentWheel", 0, TimeSpan.Zero),
        ];
        ConfiguredGame.Keep(settings);
        _game.Host.StepUntil(new FirebaseManager().Setup());
        _game.Host.StepUntil(_reminders.Setup());
    }

    /// <summary>
    /// Looked up at each use, because one test puts another center in its place.
    /// </summary>
    private LocalNotificationCenter Center => (LocalNotificationCenter)OutsideServices.Current.Notifications;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void RemindsOnTheDaysToComeAndRepeatsNoMessageBeforeItMust()
    {
        Start();
        Notification[] pending = [.. Center.Pending.OrderBy(reminder => reminder.FireTime)];
        Assert.Equal([1, 2, 3, 4], pending.Select(reminder => (int)(reminder.FireTime - _today).TotalDays));
        Assert.All(pending, reminder => Assert.Equal(10, reminder.FireTime.Hour));
        // There are three messages for four reminders, so the first three must differ and the
        // fourth begins again with the first one's text.
        Assert.Equal(3, pending[..3].Select(reminder => reminder.Text).Distinct().Count());
        Assert.Equal(pending[0].Text, pending[3].Text);
    }

    [Fact]
    public void MessagesThatWereNotShownYetComeFirst()
    {
        NotificationInfo info = _game.Settings.NotificationSettings.Notifications[0];
        Dictionary<string, List<NotificationElement>> map = new()
        {
            ["Morning"] = [new(_today.AddDays(-1), 0), new(_today.AddDays(1), 2), new(_today.AddDays(1), 7), new(_today.AddDays(2), 0)],
        };
        // Message 0 was shown yesterday and goes last, even though it is also planned again.
        // Message 2 is planned but not yet shown and comes first, before 1, which is not in the
        // list at all. Message 7 does not belong to this reminder and is dropped.
        Assert.Equal([2, 1, 0], _reminders.NotificationsHelper.CreateUniqueMessagesList(map, info));
        map["Morning"] = [];
        // Without a past only the set of messages is checked, not their order.
        Assert.Equal([0, 1, 2], _reminders.NotificationsHelper.CreateUniqueMessagesList(map, info).Order());
    }

    /// <summary>
    /// A time within the sleep moves to its end: with 22 to 8, half past eleven at night becomes
    /// eight the next morning, and with 13 to 15, two o'clock becomes three. 10:59 is a minute
    /// before the calendar's eleven o'clock, so nothing is planned.
    /// </summary>
    [Theory]
    [InlineData(22, 8, "23:30", "1.08:00")]
    [InlineData(22, 8, "1.03:00", "1.08:00")]
    [InlineData(22, 8, "1.08:00", "1.08:00")]
    [InlineData(13, 15, "14:00", "15:00")]
    [InlineData(13, 15, "15:00", "1.15:00")]
    [InlineData(13, 15, "16:00", "16:00")]
    [InlineData(13, 15, "10:59", null)]
    public void NobodyIsWoken(int start, int finish, string time, string? expected)
    {
        NotificationSettings settings = _game.Settings.NotificationSettings;
        (settings.StartSleepTime, settings.FinishSleepTime) = (TimeSpan.FromHours(start), TimeSpan.FromHours(finish));
        ConfiguredGame.Keep(settings);
        Start();
        // Start has planned the morning reminders. They are removed so that only the events
        // planned below can be found.
        Center.CancelAll();
        _reminders.EventNotifications("Wheel", _today + TimeSpan.Parse(time));
        _reminders.EventNotifications("SilentWheel", _today + TimeSpan.Parse(time));
        Assert.Equal(expected is null ? [] : [_today + TimeSpan.Parse(expected)], Center.Pending.Select(reminder => reminder.FireTime));
    }

    [Fact]
    public void ATimeForAnUnknownReminderWaitsUntilTheSettingsKnowIt()
    {
        Start();
        // Morning fires at ten, so a reminder at 15:00 can only come from this event.
        DateTime time = _today.AddHours(15);
        _reminders.EventNotifications("Event", time);
        Assert.DoesNotContain(Center.Pending, reminder => reminder.FireTime == time);
        _game.Settings.NotificationSettings.Notifications.Add(Reminder("Event", 1, TimeSpan.Zero));
        _reminders.TryUpdateNotifications();
        Assert.Contains(Center.Pending, reminder => reminder.FireTime == time);
    }

    [Fact]
    public void TheIdTellsWhichMessageBroughtThePlayer()
    {
        NotificationsHelper helper = _reminders.NotificationsHelper;
        int id = helper.CreateNativeNotificationId(3, _today.AddDays(2) + new TimeSpan(21, 30, 59));
        // The number itself is pinned besides the decoding, so a change in how ids are built shows
        // up here.
        Assert.Equal((1031292, 3), (id, helper.DecodeNativeNotificationIdToMessageId(id)));
        Start();
        // The id is read from the old center before the new one replaces it. The new center then
        // acts as if that reminder had opened the game.
        OutsideServices.Current.Notifications = new LocalNotificationCenter { OpenedBy = Center.Pending.First().Id };
        // Clears the reports of the first start, so that the one found below comes from the
        // second.
        _game.TakeReports();
        Start();
        Assert.Contains(_game.TakeReports(), report => report.Contains("local_notif_open") && report.Contains("Morning"));
    }

    [Fact]
    public void OnlyANewAnswerIsReported()
    {
        // The order matters, as each start is compared with the answer of the one before: the
        // first is new, the same again is silent, and a refusal is new but no longer the first
        // check.
        Assert.Single(StartAndTakeAnswers(NotificationPermission.Allowed), report => report.Contains("first_check: true"));
        Assert.Empty(StartAndTakeAnswers(NotificationPermission.Allowed));
        Assert.Single(StartAndTakeAnswers(NotificationPermission.Denied), report => report.Contains("first_check: false"));
        Assert.Empty(Center.Pending);
    }

    private string[] StartAndTakeAnswers(NotificationPermission permission)
    {
        // The permission has to be in place before Start, which asks for it.
        Center.Permission = permission;
        Start();
        return [.. _game.TakeReports().Where(report => report.Contains("local_notif_aurhorize"))];
    }

    private void Start()
    {
        // A new authorization system each time stands for another launch, and the steps after it
        // give the reminders time to be planned.
        _game.Host.StepUntil(new NotificationAuthorizationSystem().Setup());
        _game.Host.Step(3);
    }

    /// <summary>
    /// Messages are numbered from zero with texts like "Morning 0", so a test can tell them apart.
    /// With a count of zero the reminder has no messages.
    /// </summary>
    private static NotificationInfo Reminder(string id, int messages, TimeSpan time, params int[] days) => new()
    {
        Id = id,
        Time = time,
        Days = [.. days],
        Messages = Enumerable.Range(0, messages).ToDictionary(number => number, number => new NotificationMessage
        {
            LocalizedText = new LocaleContainer { Locales = [new LocalizedStrings { Language = "en", Value = $"{id} {number}" }] },
        }),
    };
}
