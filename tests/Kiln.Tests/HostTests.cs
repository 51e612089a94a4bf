/*
 * Drives a HeadlessHost by hand, with frames and calendar set by the test, to check what it tells
 * of pause, focus and quitting, how its clocks move, and what a restart keeps. Handlers write into
 * _told, and Take joins the lines and empties the list, so a check sees only what came since the
 * last one. xUnit makes a new instance for each test, so host and list start fresh. The classes at
 * the end are a disposable whose end the test chooses and a device that records the link it is
 * given.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class HostTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<string> _told = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ComingBackIsToldWhenTheClockIsRight()
    {
        _host.PauseChanged += isPaused => _told.Add($"{(isPaused ? "paused" : "resumed")} at {_host.Clock.RealTime:0}");
        _host.FocusChanged += hasFocus => _told.Add($"{(hasFocus ? "focus" : "no focus")} at {_host.Clock.RealTime:0}");
        _host.SetFocused(true);
        _host.StepFor(1);
        Assert.Empty(_told);
        _host.SetFocused(false);
        _host.SetPaused(true);
        _host.SetPaused(true);
        // Leaving is told at once, without a step, and the second SetPaused(true) adds nothing.
        Assert.Equal("no focus at 1, paused at 1", _told.Take());
        _host.SetPaused(false);
        _host.SetFocused(true);
        Assert.Empty(_told);
        // Coming back waits for the next frame, when the clock already counts the time away: 1 +
        // 600 = 601. Game time gains only 0.1 from that long frame and ends at 1.1.
        _host.StepOnce(600);
        Assert.Equal("resumed at 601, focus at 601", _told.Take());
        Assert.Equal(1.1, _host.Clock.Time, 1e-3);
    }

    [Fact]
    public void WhoComesAndGoesWithinAFrameIsWhereTheWindowSaidLast()
    {
        _host.SetPaused(true);
        _host.SetFocused(false);
        _host.SetPaused(false);
        _host.SetFocused(true);
        _host.SetPaused(true);
        _host.SetFocused(false);
        // No frame has run since the first call, so all six changes meet in this one, and the last
        // of each kind counts: paused, without focus.
        _host.Step();
        Assert.Equal((true, false), (_host.IsPaused, _host.HasFocus));
    }

    /// <summary>On Linux the clock of the frames sleeps with the machine; only the date tells.</summary>
    [Fact]
    public void ASleepIsToldAsLeavingInTheEveningAndComingBackInTheMorning()
    {
        _host.Step();
        DateTime evening = _host.Clock.UtcNow;
        _host.PauseChanged += isPaused => _told.Add($"{isPaused} {(_host.Clock.UtcNow - evening).TotalHours:0}");
        // Only the date jumps. The next frames tell the pause with the old date, 0 hours on, and
        // the return with the new one, 8 hours on.
        _host.Calendar.SetUtcNow(evening.AddHours(8));
        _host.Step(3);
        Assert.Equal("True 0, False 8", _told.Take());
        _host.SetPaused(true);
        // Ten minutes more make 8.17 hours, which still prints as 8.
        _host.StepOnce(600);
        _host.SetPaused(false);
        _host.Step(2);
        Assert.Equal("True 8, False 8", _told.Take()); // once, though nothing ran for ten minutes
    }

    [Fact]
    public void AnEndThatFailsStillSavesAndFreesTheThread()
    {
        HeadlessHost host = _host.Restart();
        string? saved = null;
        HostLocal<Disposing> failing = new(static () => new Disposing(static () => throw new InvalidOperationException("no end")));
        // Both values are read below so that they exist in this host and it has something to
        // dispose.
        HostLocal<Disposing> saving = new(() => new Disposing(() => saved = "saved"));
        (_, _) = (failing.Value, saving.Value);
        Assert.Equal("no end", Assert.Throws<InvalidOperationException>(host.Dispose).Message);
        Assert.Equal("saved", saved);
        // A new host can start on this same thread only if the failed end let go of it.
        new HeadlessHost().Dispose();
    }

    [Fact]
    public void OtherThreadsAreRefusedAtTheDoor()
    {
        // Both calls run on another thread and must throw with a message that points to Host.Post.
        // Wait wraps the failure in an AggregateException, hence the InnerException below.
        Task node = Task.Run(() => _host.Stage.Add(new Node())), tween = Task.Run(static () => Tween.DelayedCall(1, static () => { }));
        // With a limit, because an endless wait may run the task on this very thread.
        Assert.All(
            (Task[])[node, tween],
            static task => Assert.Contains("Host.Post", Assert.Throws<AggregateException>(() => task.Wait(60_000)).InnerException!.Message));
    }

    [Fact]
    public void AMovedClockDisturbsNoWaiting()
    {
        Task wait = Wait.Seconds(1), real = Wait.RealSeconds(1);
        DateTime before = _host.Clock.UtcNow;
        // Waits follow the frames and not the date: with the calendar 400 days back, both are
        // still open after 0.5 seconds and done after 1.
        _host.Calendar.SetUtcNow(before.AddDays(-400));
        _host.Calendar.Zone = TimeZoneInfo.CreateCustomTimeZone("east", TimeSpan.FromHours(5.5), "east", "east");
        _host.StepFor(0.5f);
        Assert.Equal(before.AddDays(-400).AddSeconds(0.5).AddHours(5.5), _host.Clock.LocalNow, TimeSpan.FromMilliseconds(1));
        Assert.Equal((false, false), (wait.IsCompleted, real.IsCompleted));
        _host.StepFor(0.5f);
        Assert.Equal((true, true), (wait.IsCompleted, real.IsCompleted));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-5, 100)]
    [InlineData(float.NaN, 100)]
    [InlineData(100, float.PositiveInfinity)]
    [InlineData(1e9f, 1e9f)]
    public void AWindowThatCannotBeKeepsTheLastSize(float width, float height)
    {
        // The host starts with 720 by 1280, so a refused size must leave exactly that.
        _host.Resize(new Vector2(width, height));
        Assert.Equal(new Vector2(720, 1280), _host.Pixels);
    }

    [Fact]
    public void QuittingIsToldOnceInOrder()
    {
        _host.Quitting += First;
        _host.Quitting += () => _told.Add("second");
        // Taking First off and adding it again puts it behind the second handler, so the calls
        // follow the present order of subscription.
        _host.Quitting -= First;
        _host.Quitting += First; // now the last
        _host.Quit();
        _host.Quit();
        Assert.Equal("second, first", _told.Take());

        void First() => _told.Add("first");
    }

    [Fact]
    public void ARestartKeepsWhatWasKept()
    {
        _host.Quitting += () => _host.Preferences.SetInt("quits", 1);
        File.WriteAllText(Path.Combine(_host.PersistentFolder, "file"), "kept");
        _host.StepFor(1);
        DateTime before = _host.Clock.UtcNow;

        using HeadlessHost second = _host.Restart(TimeSpan.FromHours(2));
        // The restart ended the first host in the regular way, so its Quitting handler had set
        // quits to 1 before the second host read it.
        Assert.Equal(1, second.Preferences.GetInt("quits"));
        Assert.Equal("kept", File.ReadAllText(Path.Combine(second.PersistentFolder, "file")));
        Assert.Equal(before.AddHours(2), second.Clock.UtcNow);
        second.Quitting += () => second.Preferences.SetInt("quits", 2);

        using HeadlessHost third = second.Restart(isKilled: true);
        // A killed host is not told of quitting, so the 2 is never set and the 1 remains.
        Assert.Equal(1, third.Preferences.GetInt("quits"));
    }

    [Theory]
    [InlineData("http://norvale.test", true)]
    [InlineData("https://norvale.test/a?b", true)]
    [InlineData("mailto:help@norvale.test?subject=Hi", true)]
    [InlineData("file:///usr/bin/env", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("", false)]
    public void OnlyPagesAndMailsAreOpened(string link, bool isOpened)
    {
        OpeningDevice device = new();
        // A refused link gives false and does not reach OpenSafeLink, so Opened stays null.
        Assert.Equal((isOpened, isOpened ? link : null), (device.OpenLink(link), device.Opened));
    }

    private sealed class Disposing(Action end) : IDisposable
    {
        public void Dispose() => end();
    }

    private sealed class OpeningDevice : Device
    {
        public string? Opened { get; private set; }

        protected override bool OpenSafeLink(string address)
        {
            Opened = address;
            return true;
        }
    }
}
