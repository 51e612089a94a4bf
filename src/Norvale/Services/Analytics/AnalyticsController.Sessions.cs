/*
 * Reports installs, sessions, retention, notifications and restored saves through Aggregator, so
 * Setup must have run first. DataServices.Local remembers what was already reported: the first
 * open date, a flag for each retention day and the last value of each growing number.
 * SetSessionsNumber and SetTotalLifeTime share SetWithMilestones and differ in their configured
 * list, names and key. Time is counted in two ways: retention takes full 24-hour spans in UTC,
 * absence takes calendar days in the player's time zone.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services.Notifications;

namespace Norvale.Services.Analytics;

/// <summary>When the player comes, and comes back.</summary>
public sealed partial class AnalyticsController
{
    /// <summary>
    /// The key of a saved date. Under another name the date would not be found, and retention would
    /// start again from day 0.
    /// </summary>
    public const string FirstOpenDateParameter = "_FirstOpenDate";
    public const string IsRetentionDayLoggedParameter = "_IsRetentionDayLogged_{0}";

    private const int ABSegments = 10;

    /// <summary>
    /// Must stay in ascending order, because TrackRetention stops at the first day that is still
    /// ahead.
    /// </summary>
    private static readonly int[] TrackRetentionDays = [1, 2, 3, 4, 5, 6, 7, 10, 14, 28, 60, 90, 120, 150, 180];

    public enum NewSessionState
    {
        /// <summary>The game was started.</summary>
        Default = 0,

        /// <summary>The player has come back after a long time in other windows.</summary>
        Background = 1,
    }

    private static Clock Clock => Host.Current.Clock;

    public void TrackNewSession(NewSessionState state) => Aggregator.TrackEvent("new_session", new() { ["state"] = state.ToLowerName() });

    public void TrackFirstLaunch() => Aggregator.TrackEvent("first_launch");

    public void TrackNewInstall()
    {
        Aggregator.TrackEvent("new_install");
        TrackNewInstallSegment();
    }

    /// <summary>Puts the player into one of ten groups for good, so that trials can be compared.</summary>
    public void TrackNewInstallSegment()
    {
        // Gives 0 to 9, as the upper bound is exclusive. The event and the property must share one
        // draw. The group is not saved here, so a further call draws anew.
        int segment = Host.Current.Random.Next(ABSegments);
        Aggregator.TrackEvent($"new_install_{segment}");
        Aggregator.TrackProperty("nv_ab_segment", segment);
    }

    /// <summary>Reports each of some days after the first start once: the player is still there.</summary>
    public void TrackRetention()
    {
        DateTime first = DataServices.Local.GetDateTime(FirstOpenDateParameter);
        // MinValue stands for no saved date. Now becomes the start, and no event follows, since
        // days is 0 and the list begins at 1.
        if (first == DateTime.MinValue)
        {
            first = Clock.UtcNow;
            DataServices.Local.SetDateTime(FirstOpenDateParameter, first);
        }
        // Only full spans count: 47 hours give 1.
        int days = (int)(Clock.UtcNow - first).TotalDays;
        // A player who first returns after 10 days gets the events for 1 to 7 and for 10 in one
        // go, since none of them is marked yet.
        foreach (int day in TrackRetentionDays.TakeWhile(day => day <= days))
        {
            string key = string.Format(IsRetentionDayLoggedParameter, day);
            if (DataServices.Local.GetInt(key) < 1)
            {
                Aggregator.TrackEvent($"retention_day_{day}");
                // Marked only after sending, so a day whose event threw stays open for the next
                // call.
                DataServices.Local.SetInt(key, 1);
            }
        }
        Aggregator.TrackProperty("nv_retention_day", days);
    }

    public void SetSessionsNumber(int sessionsNumber) => SetWithMilestones(
        GameSettings.Instance.AnalyticsSettings.SessionNumberEvents, "nv_sessions_number", "session_", "_aLastLoggedSessionNumber", sessionsNumber);

    /// <param name="totalLifeTime">In seconds.</param>
    public void SetTotalLifeTime(int totalLifeTime) => SetWithMilestones(
        GameSettings.Instance.AnalyticsSettings.TotalLifeTimeEvents, "nv_total_lifetime", "life_time_", "_aLastLoggedTotalLifeTime", totalLifeTime);

    public void SetAvgSessionLength(int avgSessionLength) => Aggregator.TrackProperty("nv_avg_session_len", avgSessionLength);

    public void TrackOpenByLocalNotification(string? notificationId, int messageId) => Aggregator.TrackEvent("local_notif_open", new()
    {
        ["id_notif"] = notificationId,
        ["id_text"] = messageId,
        ["user_level"] = UserLevel,
        ["local_time"] = Clock.LocalNow.Hour,
        ["absence_days"] = GetAbsenceDays(),
    });

    public void TrackNotificationAuthorize(RequestNotificationAnswer answer, bool firstCheck) => Aggregator.TrackEvent("local_notif_aurhorize", new()
    {
        ["user_level"] = UserLevel,
        ["allowed"] = ToText(answer.Result),
        ["dialog_shown"] = ToText(answer.DecidedByUser),
        ["first_check"] = ToText(firstCheck),
    });

    /// <summary>The progress on this computer was replaced by that in the cloud.</summary>
    public void TrackCloudSaveRestore(GameSaveData local, GameSaveData cloud) =>
        Aggregator.TrackEvent("cloud_save_restored", new() { ["local"] = Describe(local), ["cloud"] = Describe(cloud) });

    /// <summary>
    /// For "en" at level 12 and "de" at level 5, levels_sum is 17 and levels reads "en-12  de-5".
    /// </summary>
    private static Dictionary<string, object?> Describe(GameSaveData save)
    {
        Dictionary<string, object?> description = new()
        {
            ["coins"] = save.CoinsCount.ToString(),
            ["levels_sum"] = save.LocaleProgresses.Sum(static progress => progress.UnlockedLevelId),
            ["levels"] = string.Join("  ", save.LocaleProgresses.Select(static progress => $"{progress.Locale}-{progress.UnlockedLevelId}")),
        };
        foreach (HintSaveData hint in save.Hints)
        {
            description[hint.PlayerItemType.ToLowerInvariant()] = hint.HintCount.ToString();
        }
        return description;
    }

    /// <summary>Days on the player's calendar, so an evening and the next morning are one day apart.</summary>
    private static int GetAbsenceDays()
    {
        DateTime last = PlayerInventory.Instance.LocalPlayerData.Settings.LastLaunchGameTime;
        // The saved time must be UTC, as it is converted to the player's zone before the dates are
        // subtracted. From 00:30 to 23:30 on one day gives 0, and so does having no saved launch.
        return last == DateTime.MinValue
            ? 0
            : (Clock.LocalNow.Date - TimeZoneInfo.ConvertTimeFromUtc(last, Clock.Calendar.LocalTimeZone).Date).Days;
    }

    /// <summary>Reports a growing number, and each configured milestone that it has passed since the last time.</summary>
    private void SetWithMilestones(List<int>? milestones, string propertyName, string eventName, string lastLoggedKey, int value)
    {
        // Without a configured list even the property is not sent.
        if (milestones is null)
        {
            return;
        }
        Aggregator.TrackProperty(propertyName, value);
        int last = DataServices.Local.GetInt(lastLoggedKey);
        // Going from 4 to 10 with milestones 5, 10 and 20 sends the events for 5 and 10. The lower
        // bound is exclusive, so the next call does not repeat 10.
        foreach (int milestone in milestones.Where(milestone => last < milestone && milestone <= value))
        {
            Aggregator.TrackEvent($"{eventName}{milestone}");
        }
        // Saved last, so that milestones are tried again if one of their events threw.
        DataServices.Local.SetInt(lastLoggedKey, value);
    }
}
