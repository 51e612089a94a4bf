/*
 * Checks the weekly events when the clock jumps, the time zone changes or the game stays closed
 * for long. Start puts a game at a UTC time and, if given, in a zone; Sleep, Restart, Fly or the
 * host's calendar then move the time, and a few steps let the game notice. Running, Points and
 * Purse read the outcome from the static state of the current game, so they follow the newest
 * StartedGame. Event days are days on the player's local clock, which is why one UTC time can fall
 * into different events.
 */
using System.Globalization;
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services;
using Platform.Notifications;
using QuenMark.Utils;
using static Norvale.Tests.EventGame;

namespace Norvale.Tests;

/// <summary>Events and a time that does not simply pass: players travel, stay away, and set their clocks.</summary>
public sealed class EventTimesTests
{
    /// <summary>
    /// In the order of the week: from Monday, Thursday and Saturday at midnight, for 48 hours each.
    /// Wednesday has none.
    /// </summary>
    private const string Balloons = "balloon_days", Suitcase = "suitcase_days", Summit = "summit_weekend";
    private const string SettingsKey = "nv_simple_events_settings";

    /// <summary>
    /// Fixed offsets, which depend neither on the zones of the machine nor on summer time.
    /// </summary>
    private static readonly TimeZoneInfo Tokyo = Zone(9), LosAngeles = Zone(-7);

    private static string? Running => Info.IsEventActive ? Info.ActivatedEvenData!.EventConfigId : null;

    private static int Points => Info.CurrentEventData!.ProgressData.AccumulatedProgress;

    /// <summary>
    /// A copy of the numbers, so a purse kept from earlier can be compared with a later one.
    /// </summary>
    private static (int Coins, int Lamps) Purse => (Player.Coins, Player.Possessions.Hints.HintCount(PlayerItem.Lamp));

    /// <summary>
    /// Rewards are earned on Friday at 09:00 and left unclaimed. They are still unpaid on Saturday,
    /// when the next event runs, and must have been paid on Monday at 05:00, whether the game
    /// stayed open or was killed on Saturday.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void RewardsThatWaitForTwoEventsArePaid(bool isOpenAllTheTime)
    {
        using StartedGame game = Start(Thursday.AddHours(33));
        Earn(23);
        (int coins, int lamps) = Purse;
        Sleep(game, Saturday.AddHours(1));
        game.Host.Step(2);
        Assert.Equal((Summit, coins), (Running, Player.Coins));
        // If the game stays open, later is the same object as game, so that object is disposed
        // twice.
        if (isOpenAllTheTime)
        {
            Sleep(game, Saturday.AddHours(53));
            game.Host.Step(2);
        }
        using StartedGame later = isOpenAllTheTime ? game : new(game.Host.Restart(TimeSpan.FromHours(52), isKilled: true));
        Assert.Equal((Balloons, (coins + 60, lamps + 1)), (Running, Purse));
        Assert.Equal($"{Player.Coins}", later.Host.Stage.Find<CoinsView>()!.Amount.Text);
    }

    /// <summary>
    /// Friday 23:00 UTC is Saturday 08:00 in Tokyo. After an hour of flight it is Friday 17:00 in
    /// Los Angeles, so the weekend lies ahead again and must go on with its old points.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoTravelsWestFindsTheEventAgain(bool playsAnotherOneMeanwhile)
    {
        using StartedGame game = Start(Saturday.AddHours(-1), zone: Tokyo, prepare: playsAnotherOneMeanwhile ? KnowEvents : null);
        Earn(2);
        Assert.Equal((Summit, 3, 3), (Running, Points, Events.HandleAccumulatedProgress(Info.CurrentEventData!, 0).Count));
        (int coins, int lamps) = Purse;

        using StartedGame friday = new(Fly(game, LosAngeles, TimeSpan.FromHours(1)));
        // Suitcase has seven hours left, which is too late for a player who is new to events;
        // KnowEvents lifts that limit.
        Assert.Equal(playsAnotherOneMeanwhile ? Suitcase : null, Running);
        if (playsAnotherOneMeanwhile)
        {
            Earn(5);
        }
        // Midnight in Los Angeles is 07:00 UTC. The event gets its full 48 hours there, but
        // rewards that were already paid are not paid again.
        Sleep(friday, Saturday.AddHours(7).AddSeconds(-1));
        friday.Host.StepFor(3);
        Assert.Equal((Summit, 3, (coins, lamps)), (Running, Points, Purse));
        Assert.Empty(Events.HandleAccumulatedProgress(Info.CurrentEventData!, 0));
        Assert.InRange(Events.ActiveEventTimer!.TotalTime.TotalHours, 47.9, 48);
        CompleteLevel();
        Assert.Equal(4, Points);
        if (playsAnotherOneMeanwhile)
        {
            // The reward from the event in between is still there to be claimed, in the finished
            // event.
            Assert.Equal([0], Events.HandleAccumulatedProgress(Info.FinishedEventData!, 0));
        }
    }

    /// <summary>All its rewards were earned: in the west, it is over.</summary>
    [Theory]
    [InlineData(-1)] // Saturday morning in Tokyo; Friday in Los Angeles
    [InlineData(47)] // Monday morning; Sunday
    public void NobodyWinsAnEventTwiceByTravelling(int hours)
    {
        using StartedGame game = Start(Saturday, prepare: KnowEvents, zone: Tokyo);
        Earn(30);
        Events.HandleAccumulatedProgress(Info.CurrentEventData!, 0);
        using StartedGame next = new(game.Host.Restart(TimeSpan.FromHours(hours + 1)));
        // 48 hours after the start it is Monday 09:00 in Tokyo and the next event runs. With no
        // time passed it is still Saturday.
        bool isMonday = Running == Balloons;
        if (isMonday)
        {
            Earn(2);
        }
        using StartedGame abroad = new(Fly(next, LosAngeles, TimeSpan.FromHours(1)));
        Assert.Equal(isMonday ? null : Suitcase, Running);
        Sleep(abroad, Saturday.AddHours(7));
        abroad.Host.StepFor(2);
        CompleteLevel();
        Assert.Null(Running);
        Sleep(abroad, Saturday.AddHours(55));
        abroad.Host.StepFor(2);
        // Monday's event begins in the west as well. Points made in it in Tokyo are kept,
        // otherwise it starts at 0.
        Assert.Equal((Balloons, isMonday ? 2 : 0), (Running, Points));
    }

    [Fact]
    public void AClockThatIsPutRightOnlyInterruptsAnEvent()
    {
        using StartedGame game = Start(Saturday.AddHours(8));
        Earn(2);
        // From Saturday 08:00 back to Friday 14:00, ten hours before the event. The level
        // completed there adds nothing, so the event returns with its three points.
        game.Host.Calendar.SetUtcNow(Saturday.AddHours(-10));
        game.Host.StepFor(2);
        CompleteLevel();
        Assert.Null(Running);
        Assert.InRange(Events.NextEventWaitingTimer!.TotalTime.TotalHours, 9.9, 10);
        Sleep(game, Saturday.AddSeconds(-1));
        game.Host.StepFor(3);
        Assert.Equal((Summit, 3), (Running, Points));
        CompleteLevel();
        Assert.Equal(4, Points);
    }

    [Fact]
    public void AnOpenGameTravelsWithItsPlayer()
    {
        using StartedGame game = Start(Monday.AddHours(33));
        Earn(2);
        BaseDialogController dialog = Events.ShowEventRewardsDialog("auto", null)!;
        game.Host.StepFor(1);
        // 09:00 UTC on Tuesday is 18:00 in Tokyo, six hours before the event ends at midnight.
        MoveTo(Tokyo);
        AssertCountsFrom("05:59:");
        MoveTo(Zone(-11));
        Assert.Null(Running);
        MoveTo(Zone(-10));
        AssertCountsFrom("00:59:");
        dialog.CloseDialog();
        MoveTo(TimeZoneInfo.Utc);
        Assert.Equal((Balloons, 2), (Running, Points));

        // Expects exactly one visible label with a colon, and two seconds later another text in
        // it, which shows that the countdown runs and was not just drawn once.
        void AssertCountsFrom(string start)
        {
            Label countdown = dialog.FindAll<Label>().Single(static label => label.IsLive && label.Text.Contains(':'));
            string before = countdown.Text;
            Assert.Contains(start, before, StringComparison.Ordinal);
            game.Host.StepFor(2);
            Assert.NotEqual(before, countdown.Text);
        }

        // The zone changes while the game is out of focus, as on a real journey; the steps after
        // its return let it react.
        void MoveTo(TimeZoneInfo zone)
        {
            game.Host.SetFocused(false);
            game.Host.Calendar.Zone = zone;
            game.Host.SetFocused(true);
            game.Host.Step(2);
        }
    }

    [Fact]
    public void AnEventGoesOnAsSoonAsEventsAreSwitchedOnAgain()
    {
        using StartedGame game = Start(Saturday.AddHours(9));
        CompleteLevel();
        Switch(game, isOn: false);
        Assert.Null(Running);
        using StartedGame later = new(game.Host.Restart(TimeSpan.FromHours(1)));
        // Completed while events are off, so it adds no point: the count stays at 1.
        CompleteLevel();
        Switch(later, isOn: true);
        Assert.Equal((Summit, 1), (Running, Points));
        Assert.InRange(Events.ActiveEventTimer!.TotalTime.TotalHours, 37.9, 38);
        CompleteLevel();
        Assert.Equal(2, Points);
    }

    /// <summary>By the clock on the wall, which jumps over an hour or shows one twice.</summary>
    [Theory]
    [InlineData("2026-05-10 02:00", 1, "2026-05-09 09:00", 38)]
    [InlineData("2026-05-10 03:00", -1, "2026-05-09 09:00", 40)]
    [InlineData("2026-05-07 00:00", 1, "2026-05-06 09:00", 15)] // there is no midnight
    [InlineData("2026-05-07 01:00", -1, "2026-05-06 09:00", 15)] // there are two
    public void CountdownsKnowOfSummerTime(string change, int hours, string now, int left)
    {
        // From Saturday 09:00 to Monday midnight the clock shows 39 hours. A skipped hour makes it
        // 38, a repeated one 40. In the last two cases the change falls on the midnight itself,
        // and 15 real hours must lead to its first moment.
        TimeZoneInfo zone = ZoneThatChanges(DateTime.Parse(change, CultureInfo.InvariantCulture), hours);
        DateTime utc = TimeZoneInfo.ConvertTimeToUtc(DateTime.Parse(now, CultureInfo.InvariantCulture), zone);
        using StartedGame game = Start(utc, zone: zone);
        // Null in the cases that start on a Wednesday, where the timer counts to the next event
        // instead of the end of one.
        string? before = Running;
        Assert.Equal(left, (Events.ActiveEventTimer ?? Events.NextEventWaitingTimer)!.TotalTime.TotalHours, 0.01);
        Sleep(game, utc.AddHours(left).AddSeconds(-2));
        Assert.Equal(before, Running);
        game.Host.StepFor(4);
        Assert.NotEqual(before, Running);
        Assert.NotNull(Running);
    }

    [Fact]
    public void NobodyIsRemindedOfTheEventThatIsAlreadyRunning()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        CompleteLevel();
        // The event that runs has no reminder of its beginning left; the next one has.
        Assert.Equal(["Suitcase days have begun"], ((LocalNotificationCenter)OutsideServices.Current.Notifications).Pending
            .Select(static reminder => reminder.Title)
            .Where(static title => title.Contains("begun", StringComparison.Ordinal)));
    }

    [Fact]
    public void TheWaitForTheNextEventIsShownUntilItBegins()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        Earn(2);
        using StartedGame wednesday = new(game.Host.Restart(TimeSpan.FromHours(51)));
        BaseDialogController dialog = Events.ShowEventRewardsDialog("auto", null)!;
        // New settings arrive while the dialog is open and must not stop its countdown.
        wednesday.Host.StepUntil(GameSettings.Instance.Update());
        Sleep(wednesday, Thursday.AddSeconds(-30));
        // 25 seconds are left, so the last digit stays open. The 30 seconds further down lead past
        // midnight.
        wednesday.Host.StepFor(5);
        Assert.Contains("The next one begins in 00:00:2", Text(), StringComparison.Ordinal);
        wednesday.Host.StepFor(30);
        Assert.Equal(Suitcase, Running);
        Assert.DoesNotContain("The next one begins", Text(), StringComparison.Ordinal);
        Assert.Contains("This event is over", Text(), StringComparison.Ordinal);

        string Text() => string.Join('\n', dialog.FindAll<Label>().Where(static label => label.IsLive).Select(static label => label.Text));
    }

    [Fact]
    public void ADialogMayStayOpenWhileTwoEventsPass()
    {
        using StartedGame game = Start(Thursday.AddHours(33));
        Earn(23);
        (int coins, int lamps) = Purse;
        BaseDialogController dialog = Events.ShowEventRewardsDialog("auto", null)!;
        // Saturday 01:00 and Monday 05:00, so two events have begun since the dialog was opened.
        // Its own rewards must be paid after it closes.
        foreach (int hour in (int[])[1, 53])
        {
            Sleep(game, Saturday.AddHours(hour));
            game.Host.Step(2);
            Assert.Contains("This event is over", dialog.FindAll<Label>().Where(static label => label.IsLive).Select(static label => label.Text));
        }
        dialog.CloseDialog();
        game.Host.StepFor(2);
        Assert.Equal((Balloons, (coins + 60, lamps + 1)), (Running, Purse));
    }

    private static void Switch(StartedGame game, bool isOn)
    {
        // Turning events on saves the packaged text unchanged over the altered one. Turning them
        // off depends on the exact spelling in that text, spaces included; otherwise nothing would
        // be replaced.
        string text = game.Host.Packaged.ReadText($"Settings/GameEvents/{SettingsKey}")!;
        RemoteConfigUtils.SaveFile(SettingsKey, text.Replace("\"Enabled\": true", isOn ? "\"Enabled\": true" : "\"Enabled\": false", StringComparison.Ordinal));
        game.Host.StepUntil(GameSettings.Instance.Update());
        game.Host.Step(2);
    }

    /// <summary>
    /// Marks the tutorial of the three kinds of events as done, so that an event can also begin
    /// late.
    /// </summary>
    private static void KnowEvents() => DataServices.Local.SetObject(
        LocalPrefsKeys.SimpleEventsCommonData,
        new SimpleEventsCommonData { EventsIdOfCompletedFirstRewardUnlockTutorial = ["CatchElements", "CollectWords", "CompleteLevels"] });

    private static HeadlessHost Fly(StartedGame game, TimeZoneInfo zone, TimeSpan flight)
    {
        // The zone is set before a game is started on the new host, so its first look at the clock
        // is already the local one.
        HeadlessHost next = game.Host.Restart(flight);
        next.Calendar.Zone = zone;
        return next;
    }

    /// <summary>On the given day of every year.</summary>
    private static TimeZoneInfo ZoneThatChanges(DateTime change, int hours)
    {
        // The second change, five months on, just completes the pair. With negative hours the two
        // swap roles: the given day ends summer time, and the other begins it.
        TimeZoneInfo.TransitionTime there = At(change), back = At(change.AddMonths(5));
        return TimeZoneInfo.CreateCustomTimeZone("Summer", TimeSpan.Zero, null, null, null,
            [TimeZoneInfo.AdjustmentRule.CreateAdjustmentRule(
                DateTime.MinValue, DateTime.MaxValue.Date, TimeSpan.FromHours(1), hours > 0 ? there : back, hours > 0 ? back : there)]);

        // A fixed date rule wants its time of day on the first day of the calendar, hence
        // MinValue.
        static TimeZoneInfo.TransitionTime At(DateTime time) =>
            TimeZoneInfo.TransitionTime.CreateFixedDateRule(DateTime.MinValue + time.TimeOfDay, time.Month, time.Day);
    }

    private static TimeZoneInfo Zone(int hours) => TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null);
}
