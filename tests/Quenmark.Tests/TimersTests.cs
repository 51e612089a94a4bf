/*
 * Checks the timers manager: counting, saving, looping, and listeners that change timers while
 * these are being updated. A timer's state is saved when it is created, and the time left is
 * reckoned from that moment, not from the start. Make creates or fetches the timer, StartTimer
 * sets it going, and a node on the stage updates the manager in every frame. Replacing the manager
 * with a new one from Open plays a restart of the game, since both read the same preferences. What
 * listeners hear is collected as text lines in order.
 */
using Kiln;
using Quenmark.Timer;
using Quenmark.Timer.Controllers;
using Quenmark.Timer.Exeptions;
using Quenmark.Timer.Models.State;

namespace Quenmark.Tests;

public sealed class TimersTests : IDisposable
{
    private const string Key = "Spin";
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    private readonly HeadlessHost _host = new();
    private readonly List<string> _heard = [];
    private TimersManager _timers;

    public TimersTests()
    {
        _timers = Open();
        // The lambda reads the field in each frame, so after a reopening the new manager is
        // updated and not the old one.
        _host.Stage.Add(new Ticker { Tick = () => _timers.Update() });
    }

    /// <summary>
    /// The saved text itself; "{}" means that no timer is left in it.
    /// </summary>
    private string Saved => _host.Preferences.GetText("TimersState");

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(0, 599, 599)]
    [InlineData(0.3, 598.7, 599.7)] // 600 s after it was made
    public void ATimerCountsInWholeStepsAndEndsOnce(double waits, double firstUpdate, double lasts)
    {
        Listen(Make(600));
        Pass(waits);
        _timers.StartTimer(Key);
        double begun = _host.Clock.RealTime;
        // Two lines are the start and the first update. The first frame already takes a whole
        // second, so 599.7 is followed by 598.7.
        _host.StepUntil(() => _heard.Count > 1, 700);
        Assert.Equal($"start {600 - waits:0.0}", _heard[0]);
        Assert.Equal($"update {firstUpdate:0.0}", _heard[1]);
        _host.StepUntil(() => _heard[^1] == "finish", 700);
        // Each step begins with a frame of its own, up to a frame late.
        Assert.InRange(_host.Clock.RealTime - begun, lasts - 0.1, lasts + 600 * HeadlessHost.FrameTime);
        Assert.False(_timers.HasTimer(Key));
        Assert.False(_timers.IsActive(Key));
        Assert.Equal("{}", Saved);
    }

    [Fact]
    public void ATimerGoesOnWhileTheGameIsClosed()
    {
        Make(600);
        _timers.StartTimer(Key);
        Pass(250);
        _timers = Open();
        // After reopening, the saved state makes the key active, but there is no timer object
        // until Make asks for one.
        Assert.False(_timers.HasTimer(Key));
        Assert.True(_timers.IsActive(Key));
        Listen(Make(600));
        _timers.StartTimer(Key);
        // 250 of 600 s passed while it was closed, so 350 are left although Make asks for 600
        // again.
        Assert.Equal(["start 350.0"], _heard);

        Pass(400);
        _timers = Open();
        _heard.Clear();
        Listen(Make(600));
        _timers.StartTimer(Key);
        // 650 s have passed since the timer was made. It has run out, so its listeners hear the
        // finish and no start.
        Assert.Equal(["finish"], _heard);
        // The ended timer leaves the saved text only with the next frame.
        _host.Step();
        Assert.Equal("{}", Saved);
    }

    [Fact]
    public void TheSavedTextKeepsItsForm()
    {
        // The extra ticks fill all seven decimals of the second, so a format with fewer digits
        // would be noticed.
        _host.Calendar.SetUtcNow(new DateTime(2024, 3, 5, 10, 20, 30, DateTimeKind.Utc).AddTicks(1234567));
        Make(600);
        Assert.Equal(
            """{"Spin":{"StartDateTime":"2024-03-05T10:20:30.1234567Z","StartPauseTime":"0001-01-01T00:00:00","TotalPauseTime":"00:00:00","IsPaused":false}}""",
            Saved);
    }

    [Theory]
    [InlineData("null")]
    [InlineData("{\"Spin\":")]
    [InlineData("{\"Spin\":null}")]
    [InlineData("{\"Spin\":{\"StartDateTime\":\"soon\"}}")]
    [InlineData("[1]")]
    public void UnreadableTimersBeginAnew(string saved)
    {
        _host.Preferences.SetText("TimersState", saved);
        // The saved text is read when a manager is made, so the one from the constructor has not
        // seen it.
        _timers = Open();
        Assert.False(_timers.IsActive(Key));
        Make(5);
        _timers.StartTimer(Key);
        // The full 5 s show that nothing of the unreadable state was taken over.
        Assert.Equal(TimeSpan.FromSeconds(5), _timers.GetTimer(Key).TotalTime);
    }

    [Fact]
    public void AListenerThatFailsStopsNoOtherTimer()
    {
        // Takes the failures that the host reports, so the expected exception does not end the
        // test.
        _host.Failed = static _ => { };
        // Made and started before the good timer, so its failing listener would hold that one up
        // if the exception ended the update.
        _timers.CreateOrGetTimer("Broken", TimeSpan.FromSeconds(5), Second, 0).AddUpdateListener(static _ => throw new InvalidOperationException());
        Listen(Make(5));
        _timers.StartTimer("Broken");
        _timers.StartTimer(Key);
        _host.StepFor(5);
        Assert.Equal("finish", _heard[^1]);
        Assert.Equal("{}", Saved);
    }

    [Fact]
    public void BackFromTheBackgroundTheClockDecides()
    {
        Listen(Make(600));
        _timers.StartTimer(Key);
        Pass(100.5);
        _timers.UpdateTimersState();
        // The time passed in one long frame; UpdateTimersState sets what is left from the clock:
        // 600 - 100.5 = 499.5.
        Assert.Equal(499.5, _timers.GetTimer(Key).TotalTime.TotalSeconds, 3);
        Pass(500);
        _timers.UpdateTimersState();
        _heard.Clear();
        _host.Step();
        // 600.5 s have passed, so -0.5 is left. The next frame takes one more whole step to -1.5
        // and then finishes.
        Assert.Equal(["update -1.5", "finish"], _heard);
    }

    [Fact]
    public void LateListenersHearWhatTheyMissed()
    {
        Listen(Make(600));
        Assert.Empty(_heard);
        _timers.StartTimer(Key);
        _heard.Clear();
        // Start and update listeners added to a running timer are called at once with the time
        // left. No frame has passed, so it is still 600.
        Listen(_timers.GetTimer(Key));
        Assert.Equal(["start 600.0", "update 600.0", "update 600.0"], _heard);

        _timers.StopTimer(Key);
        _heard.Clear();
        _timers.GetTimer(Key).AddFinishListener(() => _heard.Add("late"));
        Assert.Empty(_heard); // a stopped timer has not run out
    }

    /// <summary>
    /// Three loops of 10 s make 30 s in all. After 25 s the third has 5 s left, after 12.3 s the
    /// second has 7.7 s, and 35 s is past the end, so only the finish is heard.
    /// </summary>
    [Theory]
    [InlineData(25, 5.0)]
    [InlineData(12.3, 7.7)]
    [InlineData(35, null)]
    public void LoopsFollowEachOther(double waits, double? left)
    {
        Listen(Make(10, loops: 3));
        Pass(waits);
        _timers.StartTimer(Key);
        Assert.Equal(left is null ? "finish" : $"start {left:0.0}", _heard.Single());
    }

    [Fact]
    public void LoopsStepEverySecondToTheEnd()
    {
        Listen(Make(3, loops: 3));
        Pass(0.5);
        _timers.StartTimer(Key);
        _host.StepUntil(() => _heard[^1] == "finish");
        // Counted from when the timer was made: the half second before the start is part of the 9
        // s, not added to them.
        Assert.Equal(9, _host.Clock.RealTime, 0.2);
        // One more where a loop ends a hair before the frame does.
        Assert.InRange(_heard.Count(static line => line.StartsWith("update", StringComparison.Ordinal)), 9, 12);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // then the manager has a listener behind the feature's own
    public void ATimerMayBeginAgainWhenItEnds(bool isAskedForTwice)
    {
        // The timer ends once by being stopped and once by running out; both call the finish
        // listener, which makes and starts a new timer under the same key.
        foreach (bool isStopped in new[] { true, false })
        {
            ITimer timer = Make(2);
            timer.AddFinishListener(Restart);
            if (isAskedForTwice)
            {
                // Gets the timer that is already there, so no second one comes of it.
                Make(2);
            }
            _timers.StartTimer(Key);
            if (isStopped)
            {
                _timers.StopTimer(Key);
            }
            else
            {
                // Only the new timer of 20 s can have more than 5 s left, so this waits for the
                // restart.
                _host.StepUntil(() => _timers.GetTimer(Key).TotalTime.TotalSeconds > 5);
            }
            _host.Step();
            // One frame takes one step from 20 to 19. Clearing up the ended timer must not take
            // the new one under its key along.
            Assert.Equal(19, _timers.GetTimer(Key).TotalTime.TotalSeconds, 1);
            Assert.True(_timers.IsActive(Key));
            // Restart was not added to the new timer, so this stop is final and the next round
            // begins with a free key.
            _timers.StopTimer(Key);
            _host.Step();
            Assert.False(_timers.HasTimer(Key));
        }

        void Restart()
        {
            Make(20);
            _timers.StartTimer(Key);
        }
    }

    [Fact]
    public void AnUpdateListenerMayStopItsTimerOrPrepareTheNext()
    {
        Make(5).AddUpdateListener(left =>
        {
            // True at the first update, which brings 5 s down to 4.
            if (left.TotalSeconds < 4.5)
            {
                _timers.StopTimer(Key);
                Make(9);
            }
        });
        _timers.StartTimer(Key);
        _host.Step();
        // A second frame gives a delayed removal of the stopped timer the chance to hit the new
        // one; the key must still be active.
        _host.Step();
        Assert.True(_timers.IsActive(Key));
        _timers.StartTimer(Key);
        Assert.Equal(9, _timers.GetTimer(Key).TotalTime.TotalSeconds, 1);
    }

    [Fact]
    public void ATimerMadeAndStoppedWhileOthersTickIsGone()
    {
        Make(5).AddUpdateListener(_ =>
        {
            // The manager is going through its timers when this runs, so adding and stopping
            // another must not disturb the round. One frame later nothing of it may remain.
            if (!_timers.HasTimer("Other"))
            {
                _timers.CreateOrGetTimer("Other", Second, Second, 0);
                _timers.StopTimer("Other");
            }
        });
        _timers.StartTimer(Key);
        _host.Step();
        Assert.False(_timers.HasTimer("Other"));
        Assert.False(_timers.IsActive("Other"));
    }

    [Fact]
    public void AskingForAMissingTimerSaysSo()
    {
        // Starting a missing timer throws and names the key, whereas stopping one only writes a
        // warning.
        Assert.Contains("'Spin'", Assert.Throws<TimerNotExist>(() => _timers.StartTimer(Key)).Message);
        List<LogEntry> log = [];
        _host.Log.Written += log.Add;
        _timers.StopTimer(Key);
        // The message is compared letter by letter, so its spelling here must match the one that
        // is logged.
        Assert.Equal(new LogEntry(LogKind.Warning, "[Timer Extenstion] Container doesn't contain timer with key - Spin"), log.Single());
    }

    private TimersManager Open() => new(new LocalPrefsTimersStateSave(), new HostClock(), new TimerControllerFactory());

    /// <summary>
    /// Gives back the existing timer if the key has one; a saved state under the key also decides
    /// how much time is left.
    /// </summary>
    private ITimer Make(double seconds, int loops = 0) => _timers.CreateOrGetTimer(Key, TimeSpan.FromSeconds(seconds), Second, loops);

    private void Listen(ITimer timer) => timer
        .AddStartListener(left => _heard.Add($"start {left.TotalSeconds:0.0}"))
        .AddUpdateListener(left => _heard.Add($"update {left.TotalSeconds:0.0}"))
        .AddFinishListener(() => _heard.Add("finish"));

    /// <summary>
    /// Moves time on in a single long frame, unlike the stepping helpers that run frame by frame.
    /// </summary>
    private void Pass(double seconds) => _host.StepOnce((float)seconds);

    private sealed class Ticker : Node
    {
        /// <summary>
        /// Called once per frame; it must be set when the node is made.
        /// </summary>
        public required Action Tick { get; init; }

        protected override void OnFrame(float seconds) => Tick();
    }
}
