/*
 * Checks the life of a weekly event: when it begins and ends, how points and rewards are kept, and
 * what is reported and announced. Tests start a game at a UTC time through Start, play with
 * MakeSteps, CompleteLevel or Earn, and then move the clock or restart the host. MakeSteps leaves
 * its points inside the level, and CompleteLevel brings them to the event, so their order matters.
 * Running and Progress read the event that is current at that moment; once another has begun, the
 * old one is found in FinishedEventData.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Analytics;
using Platform.Notifications;
using QuenMark.Utils;
using static Norvale.Tests.EventGame;

namespace Norvale.Tests;

public sealed class SimpleEventsTests
{
    private const string Balloons = "balloon_days", Suitcase = "suitcase_days", Summit = "summit_weekend";

    private static string? Running => Info.IsEventActive ? Info.ActivatedEvenData!.EventConfigId : null;

    [Theory]
    // day, hour, the event that runs, and the hours until it ends or the next one begins
    [InlineData(0, 0, Balloons, 48)]
    [InlineData(1, 11.9, Balloons, 12.1)] // began on Monday; who comes a day later gets the rest
    [InlineData(1, 12.1, null, 35.9)] // too late for a first one
    [InlineData(2, 9, null, 15)]
    [InlineData(3, 9, Suitcase, 39)]
    [InlineData(6, 1, Summit, 23)]
    [InlineData(6, 20, null, 4)] // on to Monday
    public void EveryWeekHasItsEvents(int day, double hour, string? running, double hours)
    {
        using StartedGame game = Start(Monday.AddDays(day).AddHours(hour));
        Assert.Equal(running, Running);
        // With no event running, the timer that counts to the next one is read instead.
        TimeSpan left = (running is null ? Events.NextEventWaitingTimer : Events.ActiveEventTimer)!.TotalTime;
        Assert.Equal(hours, left.TotalHours, 0.01);
    }

    /// <summary>
    /// At level 23 the event has to wait for the level to be completed, which brings the player to
    /// 24. At 24 it runs from the start.
    /// </summary>
    [Theory]
    [InlineData(23, null)]
    [InlineData(24, Balloons)]
    public void EventsBeginWithTheLevelThatOpensThem(int level, string? running)
    {
        using StartedGame game = Start(Monday.AddHours(9), level);
        Assert.Equal(running, Running);
        CompleteLevel();
        Assert.Equal(Balloons, Running);
    }

    /// <summary>
    /// It is Wednesday 09:00, so Thursday midnight is 15 hours away. The first two cases must count
    /// to Friday midnight, 15 + 24 = 39 hours, and a start of -2 means Wednesday 22:00, 13 hours
    /// away.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 39)]
    [InlineData(24, 24, 39)]
    [InlineData(-2, 24, 13)] // begins late, but does
    public void NobodyWaitsForAnEventThatNeverBegins(int start, int duration, int hours)
    {
        using StartedGame game = Start(Monday.AddDays(2).AddHours(9));
        // Changes the loaded settings in memory, after the game has started; completing a level
        // then makes the game look at its calendar again. Single expects one entry for the day.
        SimpleEventActivityInfo thursday = GameSettings.Instance.SimpleEventsSettings.EventsStartCalendar[DayOfWeekNameType.Thursday].Single();
        (thursday.StartTime, thursday.Duration) = (TimeSpan.FromHours(start), TimeSpan.FromHours(duration));
        CompleteLevel();
        Assert.Equal(hours, Events.NextEventWaitingTimer!.TotalTime.TotalHours, 0.01);
    }

    [Fact]
    public void OneReminderCallsForTheNextEvent()
    {
        using StartedGame game = Start(Monday.AddDays(2).AddHours(9));
        Assert.Equal([Thursday.AddHours(9)], Reminders()); // at midnight people sleep
        using StartedGame again = new(game.Host.Restart(TimeSpan.FromHours(1)));
        // Neither the restart nor another level may add a second reminder or move the first.
        CompleteLevel();
        Assert.Equal([Thursday.AddHours(9)], Reminders());

        static IEnumerable<DateTime> Reminders() => ((LocalNotificationCenter)OutsideServices.Current.Notifications).Pending
            .Where(static reminder => reminder.Title == "Suitcase days have begun")
            .Select(static reminder => reminder.FireTime);
    }

    [Fact]
    public void PointsCountWithTheirLevelAndSurviveAKilledGame()
    {
        using StartedGame game = Start(Monday.AddHours(9));
        // Three points in a level that is not completed count for nothing yet, but they outlast
        // the killed game and arrive with the level.
        MakeSteps(3);
        Assert.Equal((0, false), (Progress.AccumulatedProgress, Info.IsEntryIconActive));
        using StartedGame again = new(game.Host.Restart(TimeSpan.FromHours(1), isKilled: true));
        CompleteLevel();
        Assert.Equal((3, true), (Progress.AccumulatedProgress, Info.IsEntryIconActive));
        // A level without points of its own must not bring the earlier three again.
        CompleteLevel();
        Assert.Equal(3, Progress.AccumulatedProgress);

        int before = Player.Coins;
        Assert.Equal([0, 1, 2], Events.HandleAccumulatedProgress(Info.CurrentEventData!, 0));
        Assert.Equal(before + 60, Player.Coins);
        using StartedGame last = new(again.Host.Restart(TimeSpan.FromHours(1), isKilled: true));
        // The payment was saved before the game was killed, so nothing is left to claim.
        Assert.Empty(Events.HandleAccumulatedProgress(Info.CurrentEventData!, 0));
        Assert.Equal((before + 60, 1), (Player.Coins, Info.CurrentEventData!.EventInfo.RewardsChain.Count(static step => step.IsAnalyticProgressSent) - 2));
        // Two restarts of an hour each lead from 09:00 to 11:00 on Monday, 37 hours before the
        // end.
        Assert.InRange(Events.ActiveEventTimer!.TotalTime.TotalHours, 36.9, 37);
    }

    [Fact]
    public void AnEventEndsWhileTheGameRunsAndTheNextOneBegins()
    {
        using StartedGame game = Start(Thursday.AddHours(9));
        Earn(5);
        (int activated, int finished) = (0, 0);
        Events.OnEventActivated += () => activated++;
        Events.OnEventFinished += () => finished++;
        MakeSteps(7); // in a level that is completed too late
        Sleep(game, Saturday.AddSeconds(-10));
        Assert.Equal(Suitcase, Running);
        game.Host.StepFor(15);
        Assert.Equal((Summit, 1, 1), (Running, activated, finished));
        Assert.InRange(Events.ActiveEventTimer!.TotalTime.TotalHours, 47.9, 48);
        CompleteLevel();
        // The seven points count for neither event: the old one keeps its 5, and the new one gets
        // a single point for the level.
        Assert.Equal((1, 5), (Progress.AccumulatedProgress, Info.FinishedEventData!.ProgressData.AccumulatedProgress));

        // What was earned comes to the player by itself.
        Assert.True(Info.AnyRewardIsUnlockedButNotAwardedInFinishedEventAndStartedNewEvent);
        int before = Player.Coins;
        using StartedGame later = new(game.Host.Restart(TimeSpan.FromHours(30)));
        // After the restart the dialog opens by itself and pays 20 coins for the old event,
        // without touching the rewards of the new one.
        Assert.True(StartedGame.Dialogs.IsActiveDialog<SimpleEventsChainOfTilesRewardsDialogController>());
        Assert.Equal((before + 20, 0, false),
            (Player.Coins, Progress.RewardedProgress, Info.AnyRewardIsUnlockedButNotAwardedInFinishedEventAndStartedNewEvent));
    }

    [Fact]
    public void ALateTimerOfAnOldEventDoesNotEndTheNewOne()
    {
        using StartedGame game = Start(Thursday.AddHours(9));
        Sleep(game, Saturday.AddSeconds(-5));
        // The clock jumps six seconds without a step, so the new event begins through the
        // completed level while the timer of the old one still has time to run. When that timer
        // ends during the ten seconds below, the new event must go on.
        game.Host.Calendar.SetUtcNow(Saturday.AddSeconds(1)); // nobody has told the timer yet
        CompleteLevel();
        Assert.Equal(Summit, Running);
        game.Host.StepFor(10);
        Assert.Equal((Summit, Suitcase), (Running, Info.FinishedEventData!.EventConfigId));
        CompleteLevel();
        Assert.Equal(1, Progress.AccumulatedProgress);
    }

    [Fact]
    public void WhoHasEarnedEverythingIsDoneForTheDay()
    {
        using StartedGame game = Start(Saturday.AddHours(9));
        RecordingAnalyticsProvider provider = RecordingAnalyticsProvider.Join();
        ActivatedSimpleEventData data = Info.ActivatedEvenData!;
        // A completed level is worth one point here, so this many levels unlock the whole chain.
        int all = data.EventInfo.RewardsChain.Sum(static step => step.AmountOfPointsToUnlock);
        for (int i = 0; i < all; i++)
        {
            CompleteLevel();
        }
        Assert.Equal((null, data), (Running, Info.FinishedEventData));
        string[] reports = [.. provider.Records.Select(static record => record.ToString())];
        // One report for each of the ten rewards, and a single one for the end.
        Assert.Equal(10, reports.Count(static report => report.StartsWith("simple_event_progress", StringComparison.Ordinal)));
        string end = Assert.Single(reports, static report => report.StartsWith("event_end", StringComparison.Ordinal));
        Assert.Equal("event_end {event_name: complete_levels, event_number: 1, goals_completed: 10, result: completed}", end);

        Assert.Equal(10, Events.HandleAccumulatedProgress(data, 0).Count);
        using StartedGame evening = new(game.Host.Restart(TimeSpan.FromHours(10)));
        // Ten hours later it is still Saturday, but the finished event does not begin again; its
        // icon stays. A week later it starts anew from 0.
        Assert.Equal((null, true), (Running, Info.IsEntryIconActive));
        using StartedGame nextWeek = new(evening.Host.Restart(TimeSpan.FromDays(7)));
        Assert.Equal((Summit, 0), (Running, Progress.AccumulatedProgress));
    }

    [Fact]
    public void AClockThatIsSetBackDelaysTheNextEventAndLosesNone()
    {
        using StartedGame game = Start(Thursday.AddSeconds(-20));
        // A timer set at the start would end after 20 seconds. The clock is now 60 seconds before
        // midnight, so after 30 seconds nothing may have begun; 40 more lead to ten seconds past.
        game.Host.Calendar.SetUtcNow(Thursday.AddSeconds(-60));
        game.Host.StepFor(30);
        Assert.Null(Running);
        game.Host.StepFor(40);
        Assert.Equal(Suitcase, Running);
    }

    [Fact]
    public void AnEventKeepsItsDayOnAJourney()
    {
        using StartedGame game = Start(Monday.AddMinutes(30));
        Earn(1);
        HeadlessHost next = game.Host.Restart(TimeSpan.FromHours(24));
        // Tuesday 00:30 UTC is Monday 16:30 in this zone, which leaves 31.5 hours. It is set
        // before the new game starts.
        next.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("West", TimeSpan.FromHours(-8), "West", "West");
        using StartedGame abroad = new(next);
        Assert.Equal((Balloons, 1), (Running, Progress.AccumulatedProgress)); // still Monday there
        Assert.InRange(Events.ActiveEventTimer!.TotalTime.TotalHours, 31, 32);
    }

    /// <summary>
    /// The first text is no JSON; the second names an event but has no rewards. Both are stored
    /// before the game starts, which then has to begin the event of the day as if nothing were
    /// there.
    /// </summary>
    [Theory]
    [InlineData("no event")]
    [InlineData("""{"EventConfigId":"balloon_days","ActivationDate":"2026-05-04T00:00:00","EventInfo":{"RewardsChain":[]}}""")]
    public void AnUnreadableEventCountsAsNone(string stored)
    {
        using StartedGame game = Start(Monday.AddHours(9), prepare: () =>
        {
            DataServices.Local.SetString(LocalPrefsKeys.SimpleEventsActivatedEventData, stored);
            DataServices.Local.SetString(LocalPrefsKeys.SimpleEventsCommonData, stored);
        });
        Assert.Equal(Balloons, Running);
    }

    private static SimpleEventRewardsProgressData Progress => Info.CurrentEventData!.ProgressData;
}
