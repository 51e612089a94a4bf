/*
 * Checks waits, routines, background work and posted actions against the frames of a headless
 * host. A routine is an enumerable of tasks: its code runs up to a yield, and goes on in a later
 * frame once the yielded task is done, or in the next frame for null. The tests step the host by
 * hand and read from one list what was told and in which order. Where threads matter,
 * IsOnItsThread tells whether code runs on the host's thread.
 */
namespace Kiln.Tests;

public sealed class WaitTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<string> _told = [];
    private readonly Node _owner = new();

    public WaitTests() => _host.Stage.Add(_owner);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ARoutineStepsFrameByFrameAndStopsWithItsOwner()
    {
        Routine routine = _owner.Run(Outer());
        // Run goes to the first yield before it returns, so no frame is needed for these two.
        Assert.Equal("outer, inner", _told.Take());
        _host.Step();
        Assert.Equal("next frame", _told.Take());
        _owner.Active = false;
        // Stopping disposes the outer enumerator; its foreach then disposes the inner one, and so
        // the finally block runs at once.
        Assert.Equal(("cleaned up", true), (_told.Take(), routine.IsOver));
        _owner.Active = true;
        _host.StepFor(0.3f);
        // Enabling the owner again does not bring the routine back.
        Assert.Empty(_told);

        IEnumerable<Task?> Outer()
        {
            _told.Add("outer");
            foreach (Task? wait in Inner())
            {
                yield return wait;
            }
            _told.Add("never");
        }

        IEnumerable<Task?> Inner()
        {
            try
            {
                _told.Add("inner");
                yield return null;
                _told.Add("next frame");
                yield return Wait.Seconds(0.1f);
                _told.Add("never");
            }
            finally
            {
                _told.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void BackgroundWorkIsDoneInOrderAwayFromTheFramesAndBeforeTheHostEnds()
    {
        List<Exception> failures = [];
        _host.Failed = failures.Add;
        _host.Background.Post(() => Tell("first"));
        _host.Background.Post(static () => throw new InvalidOperationException());
        _host.Background.Post(() => TellTwice().Forget());
        _host.Step(4);
        // The failing action is reported once and does not hold up the ones behind it. After its
        // wait, "third" is still told away from the host's thread, or it would read "in a frame".
        Assert.Equal(("first, second, third", 1), (_told.Take(), failures.Count));
        _host.Background.Post(() => Tell("last"));
        // Disposing finishes what was already posted, so "last" is told without another step; what
        // is posted afterwards is dropped. The test class disposes the host once more at its end.
        _host.Dispose();
        _host.Background.Post(() => Tell("never"));
        Assert.Equal("last", _told.Take());

        // Tells the place instead of the word when it runs on the host's thread, so work that
        // slips into a frame spoils the expected text.
        void Tell(string what) => _told.Add(_host.IsOnItsThread ? "in a frame" : what);

        async Task TellTwice()
        {
            Tell("second");
            await Wait.Frame();
            Tell("third");
        }
    }

    /// <summary>However slow the other thread is: no test may depend on that.</summary>
    [Fact]
    public void WhatRunsBesideAFrameIsDoneBeforeTheNextOne()
    {
        _host.Post(() => Work().Forget());
        // The first step starts the work and the second goes on behind it. Two steps are enough
        // because the host waits for the work, however long it takes.
        _host.Step(2);
        Assert.Equal("worked False, went on True", _told.Take());

        async Task Work()
        {
            bool isInFrame = await _host.Background.Run(() =>
            {
                // A thread that joins itself cannot end meanwhile, so this simply waits 30
                // milliseconds.
                Thread.CurrentThread.Join(30);
                return _host.IsOnItsThread;
            });
            _told.Add($"worked {isInFrame}");
            _told.Add($"went on {_host.IsOnItsThread}");
        }
    }

    [Fact]
    public void AStepMayEndItsOwnRoutine()
    {
        _owner.Run(Close());
        _host.Step(3);
        // An enumerator cannot be disposed while its code is running. The step therefore goes on
        // to its next yield, telling "closed", and is cleaned up there.
        Assert.Equal("closing, closed, cleaned up", _told.Take());

        IEnumerable<Task?> Close()
        {
            try
            {
                yield return null;
                _told.Add("closing");
                _owner.Active = false;
                _told.Add("closed");
                yield return null;
                _told.Add("never");
            }
            finally
            {
                _told.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void ARoutineTellsHowItEnded()
    {
        List<Exception> failures = [];
        _host.Failed = failures.Add;
        Routine whole = _owner.Run(Steps(null)), stopped = _owner.Run(Steps(null));
        Routine failed = _owner.Run(Steps(Task.FromException(new IOException())));
        stopped.Stop();
        // Two so far: the failed routine met its faulted task at once, inside Run, and the other
        // was stopped. The whole one is still waiting for its frame.
        Assert.Equal("cleaned up, cleaned up", _told.Take());
        _host.Step();
        // Done gives true for a routine that ran to its end and false for one that was stopped,
        // and it is faulted for one that failed.
        Assert.Equal((true, false, true), (whole.Done.Result, stopped.Done.Result, failed.Done.IsFaulted));
        Assert.IsType<IOException>(Assert.Single(failures));

        IEnumerable<Task?> Steps(Task? wait)
        {
            try
            {
                yield return wait;
            }
            finally
            {
                _told.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void WhatAStoppedRoutineWaitedForIsNotAskedAnyMore()
    {
        int questions = 0;
        _owner.Run([Wait.Until(() => ++questions < 0)]);
        _owner.Active = false;
        _host.Step(5);
        // The one question comes from Until itself, which asks at once; with the routine stopped,
        // the five frames ask no more.
        Assert.Equal(1, questions);
    }

    [Fact]
    public void WaitsEndInTheirFrame()
    {
        long frame = _host.Clock.Frame;
        Task next = Wait.Frame(), zero = Wait.Seconds(0), tenth = Wait.Seconds(0.1f), real = Wait.RealSeconds(0.1f);
        Assert.True(Wait.Until(() => true).IsCompleted);
        _host.Step();
        // A wait of no seconds still lasts until the next frame, unlike a condition that is
        // already true.
        Assert.Equal((frame + 1, true, true), (_host.Clock.Frame, next.IsCompleted, zero.IsCompleted));
        _host.Clock.TimeScale = 0;
        _host.StepFor(1);
        // With the time scale at 0 the game's seconds stand still while the real ones pass.
        Assert.Equal((false, true), (tenth.IsCompleted, real.IsCompleted));
        _host.Clock.TimeScale = 1;
        _host.Step(4);
        Assert.False(tenth.IsCompleted);
        _host.Step();
        // One step before the standstill and five after it make six, and 6 / 60 s is the tenth of
        // a second; after five it was not yet over.
        Assert.True(tenth.IsCompleted);
    }

    [Fact]
    public void AWaitThatIsCancelledOrCannotBeTestedEnds()
    {
        using CancellationTokenSource cancel = new();
        bool isBroken = false;
        Task delay = Wait.Seconds(10, cancel.Token);
        // The condition is asked once right here, while it can still answer; it throws when the
        // next frame asks it.
        Task condition = Wait.Until(() => isBroken ? throw new InvalidOperationException() : false);
        isBroken = true;
        cancel.Cancel();
        _host.Step();
        Assert.Equal((true, true), (delay.IsCanceled, condition.IsFaulted));
    }

    [Fact]
    public void AStoppedRoutineTakesOnlyItsOwnWaitAlong()
    {
        Task shared = Wait.Seconds(0.1f);
        bool isAsked = false;
        Task<bool> other = _host.Scenes.Kept.Run([shared]).Done;
        _host.Scenes.Kept.Run([shared]).Stop();
        _host.Scenes.Kept.Run([Wait.Until(() => (isAsked = true) && false)]).Stop();
        isAsked = false;
        _host.StepFor(0.2f);
        // The second routine's stop must not cancel the shared wait, or the first would not end
        // well. The condition belongs to a stopped routine alone, so the flag, cleared after that
        // stop, has to stay false.
        Assert.Equal((true, false), (other is { IsCompletedSuccessfully: true, Result: true }, isAsked));
    }

    [Fact]
    public void OtherThreadsComeInThroughTheFrame()
    {
        _host.Failed = failure => _told.Add(failure.Message);
        Task work = Work(), called = Task.Run(OnWorker);
        work.Forget();
        // WhenAny ends without an error although the work it waits for fails, so the failure does
        // not reach StepUntil by this way.
        _host.StepUntil(Task.WhenAll(called, Task.WhenAny(work)));
        _host.Step();
        // The order of the threads is not fixed, so the lines are sorted before they are compared.
        Assert.Equal(["called True", "failed", "worked True"], _told.Order());

        async Task Work()
        {
            await Task.Run(static () => { });
            _told.Add($"worked {_host.IsOnItsThread}");
            throw new InvalidOperationException("failed");
        }

        async Task OnWorker()
        {
            await Wait.Frame();
            _host.Post(() => _told.Add($"called {_host.IsOnItsThread}"));
        }
    }

    [Fact]
    public void PostedActionsRunInOrder()
    {
        _host.Post(() =>
        {
            _told.Add("a");
            _host.Post(() => _told.Add("c"));
        });
        _host.Post(() => _told.Add("b"));
        _host.Step();
        // An action posted by a running one waits for the next frame, so actions that post
        // themselves again cannot hold up a frame for ever.
        Assert.Equal("a, b", _told.Take());
        _host.Step();
        Assert.Equal("c", _told.Take());
    }
}
