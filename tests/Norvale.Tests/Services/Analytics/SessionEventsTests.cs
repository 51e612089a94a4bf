/*
 * Checks which analytics events a player's visits send: retention days, session milestones,
 * openings from a local notification and the consent status. The tests compare the text of the
 * records with exact expectations, so a missing, extra or misplaced event fails. Date and time
 * zone are set on the host's calendar or moved on by a restart. The consent test wires its
 * provider by hand, because the consent has to be settled before analytics starts.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Norvale.Services.Consent;
using Platform.Consent;

namespace Norvale.Tests;

public sealed class SessionEventsTests
{
    [Theory]
    [InlineData(-11)]
    [InlineData(0)]
    [InlineData(14)]
    public void RetentionDaysAreCaughtUpOnce(int hoursFromUtc)
    {
        Reports reports = new();
        reports.Host.Calendar.Zone = Zone(hoursFromUtc);
        reports.Controller.TrackRetention();
        Assert.Equal(["nv_retention_day 0"], reports.Take());

        // Half an hour short of a full day still counts as day 0. Local midnight falls at
        // different moments in the three zones, so counting calendar days would fail in at least
        // one of them.
        reports = reports.Restart(TimeSpan.FromHours(23.5));
        reports.Controller.TrackRetention();
        Assert.Equal(["nv_retention_day 0"], reports.Take());

        reports = reports.Restart(TimeSpan.FromDays(5));
        reports.Controller.TrackRetention();
        reports.Controller.TrackRetention();
        // The two restarts add up to 143.5 hours, which makes 5 whole days. The first call catches
        // up with days 1 to 5 in order; the second repeats just nv_retention_day, because those
        // days are already told.
        Assert.Equal(
            [
                "retention_day_1", "retention_day_2", "retention_day_3", "retention_day_4", "retention_day_5",
                "nv_retention_day 5", "nv_retention_day 5",
            ],
            reports.Take());
        reports.Dispose();
    }

    [Fact]
    public void MilestonesAreToldWhenTheyArePassed()
    {
        using ConfiguredGame game = new();
        AnalyticsSettings settings = game.Settings.AnalyticsSettings;
        settings.SessionNumberEvents = [1, 5, 10];
        game.TakeReports();
        AnalyticsController.Instance.SetSessionsNumber(3);
        // The step from 3 to 10 jumps over 5, and both milestones passed on the way are sent,
        // lowest first. The later 12 passes none.
        AnalyticsController.Instance.SetSessionsNumber(10);
        AnalyticsController.Instance.SetSessionsNumber(12);
        // Without a list nothing is sent for 13, not even the number itself.
        settings.SessionNumberEvents = null!;
        AnalyticsController.Instance.SetSessionsNumber(13);
        Assert.Equal(
            ["nv_sessions_number 3", "session_1", "nv_sessions_number 10", "session_5", "session_10", "nv_sessions_number 12"],
            game.TakeReports());
    }

    [Fact]
    public void AbsenceIsCountedOnThePlayersCalendar()
    {
        using Reports reports = new();
        reports.Host.Calendar.Zone = Zone(3);
        reports.Host.Calendar.SetUtcNow(new DateTime(2026, 5, 4, 20, 0, 0)); // 23:00 there
        reports.Controller.TrackOpenByLocalNotification("gift", 7);
        PlayerInventory.Instance.LocalPlayerData.Settings.LastLaunchGameTime = reports.Host.Clock.LocalNow;
        reports.Host.Calendar.SetUtcNow(new DateTime(2026, 5, 4, 22, 0, 0)); // 1:00 on the next day
        // Two hours have passed, but the local date went from 4 to 5 May, so one day of absence is
        // counted. A null id is sent as none.
        reports.Controller.TrackOpenByLocalNotification(null, 8);
        Assert.Equal(
            [
                "local_notif_open {id_notif: gift, id_text: 7, user_level: 0, local_time: 23, absence_days: 0}",
                "local_notif_open {id_notif: none, id_text: 8, user_level: 0, local_time: 1, absence_days: 1}",
            ],
            reports.Take());
    }

    [Fact]
    public void ConsentIsToldAtTheStartAndWhenItChanges()
    {
        using HeadlessHost host = new();
        LocalConsentService service = new(static () => Task.CompletedTask) { Requirement = ConsentState.Required };
        OutsideServices.Current.Consent = service;
        ConsentManager consent = new() { Settings = ConsentPolicySettings.Load().In("FR") };
        host.StepUntil(consent.Setup(), atMostSeconds: 0);
        RecordingAnalyticsProvider provider = new();
        AnalyticsController analytics = new() { Providers = [provider] };
        host.Scenes.Kept.Add(analytics);
        host.StepUntil(analytics.Setup());
        Assert.Equal(["nv_gdpr_consent obtained"], provider.Records.Select(static record => record.ToString()));
        service.Error = new ConsentError(3, "no form");
        host.StepUntil(consent.ShowPreferences());
        host.Step();
        Assert.Equal("nv_gdpr_consent error", provider.Records.Last().ToString());
    }

    private static TimeZoneInfo Zone(int hoursFromUtc) =>
        TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(hoursFromUtc), "there", "there");
}
