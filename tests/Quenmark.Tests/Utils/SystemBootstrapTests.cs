/*
 * Checks the start-up sequence, in which a bootstrap sets up its systems one by one in the order
 * that Bind adds them. Work moves on only when the host steps, so tests look at the state between
 * frames. Step runs a given task as its setup, which lets a test hold, fail or finish a system at
 * will; Mixed instead names its systems by type and has them found or made.
 */
using Kiln;
using QuenMark.Utils;

namespace Quenmark.Tests.Utils;

public sealed class SystemBootstrapTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly List<string> _steps = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void SetsUpOneAfterAnother()
    {
        // Left unfinished, this task holds the sequence at the second system.
        TaskCompletionSource second = new();
        // The lambdas capture the variable before it is assigned; this works because they run only
        // once the host steps.
        Bootstrap bootstrap = null!;
        bootstrap = Open(
            new Step<int>(() => Tell(Task.CompletedTask)),
            new Step<long>(() => Tell(second.Task)),
            new Step<char>(() => Tell(Task.CompletedTask)));
        _host.Step();
        // Progress already counts the system being set up: 1 / 3, then 2 / 3.
        Assert.Equal(["0.33", "0.67"], _steps);
        Assert.Equal("Step`1", bootstrap.System);
        // The third system must not be available before its turn.
        Assert.True(Step<char>.IsNull);

        second.SetResult();
        _host.Step();
        Assert.Equal(["0.33", "0.67", "1.00"], _steps);
        Assert.True(bootstrap.IsComplete);
        Assert.False(Step<char>.IsNull);

        Task Tell(Task task)
        {
            _steps.Add(bootstrap.Progress.ToString("0.00"));
            return task;
        }
    }

    [Fact]
    public void GoesOnInAFrameWhenASetupEndsOnAnotherThread()
    {
        int seen = 0;
        TaskCompletionSource elsewhere = new();
        Bootstrap bootstrap = Open(
            new Step<int>(() => elsewhere.Task),
            new Step<long>(() =>
            {
                seen = Environment.CurrentManagedThreadId;
                return Task.CompletedTask;
            }));
        _host.Step();
        Thread other = new(elsewhere.SetResult);
        other.Start();
        other.Join();
        // The task ended on the other thread, which has been joined, yet the next setup has not
        // run there. It waits for the next Step and so runs on the thread that steps the host.
        Assert.Equal(0, seen);
        _host.Step();
        Assert.Equal((Environment.CurrentManagedThreadId, true), (seen, bootstrap.IsComplete));
    }

    [Fact]
    public void StopsAtAFailureAndTellsTheScene()
    {
        List<Exception> reported = [], raised = [];
        _host.Failed = reported.Add;
        // Thrown inside the async Setup, the exception faults its task instead of escaping to the
        // caller.
        Bootstrap bootstrap = Open(new Step<int>(() => throw new IOException("disk")), new Step<long>(() => Task.CompletedTask));
        bootstrap.SetupFailed += raised.Add;
        _host.Step(3);
        // The failure is wrapped in an exception that names the system, and the same object goes
        // to both the host and the event. Three frames later the next system is still not set up.
        Assert.Contains("Step`1", Assert.Single(reported).Message);
        Assert.Equal("disk", reported[0].InnerException?.Message);
        Assert.Equal(reported, raised);
        Assert.False(bootstrap.IsComplete);
        Assert.True(Step<long>.IsNull);
    }

    [Fact]
    public void TakesTheFirstFittingSystemOfTheSceneAndMakesTheOthers()
    {
        Placed first = new(), second = new();
        // Both nodes fit Placed; the first in the list is taken.
        Mixed bootstrap = new() { MonoSystems = [first, second] };
        _host.Stage.Add(first, second, bootstrap);
        _host.Step();
        Assert.Same(first, Placed.Instance);
        // Made is added with withYield: true, so it waits for the next frame.
        Assert.True(Made.IsNull);
        Assert.False(bootstrap.IsComplete);
        _host.Step();
        Assert.False(Made.IsNull);
        Assert.True(bootstrap.IsComplete);

        first.Release();
        Assert.True(Placed.IsNull);
        Assert.True(first.IsDestroyed);
    }

    [Fact]
    public void MissesANodeThatIsNotPlaced()
    {
        Exception? raised = null;
        _host.Failed = static _ => { };
        Mixed bootstrap = new();
        bootstrap.SetupFailed += failure => raised = failure;
        _host.Stage.Add(bootstrap);
        _host.Step();
        // A node system has to be in MonoSystems; unlike Made, it is not created when missing, and
        // the setup fails with its name.
        Assert.Contains(nameof(Placed), raised?.InnerException?.Message);
    }

    [Fact]
    public void TellsOfAPauseOnlyWhileTheGameRuns()
    {
        List<bool> heard = [];
        SystemListener listener = new();
        listener.ApplicationPause += heard.Add;
        _host.Stage.Add(listener);
        _host.SetPaused(true);
        // The pause before Setup goes unheard, as does the one after Quit, so only the resume in
        // between is left as false.
        listener.Setup();
        _host.SetPaused(false);
        _host.Step();
        ApplicationHelper.Quit();
        _host.SetPaused(true);
        Assert.Equal([false], heard);
    }

    private Bootstrap Open(params ISystem[] systems)
    {
        Bootstrap bootstrap = new(systems);
        _host.Stage.Add(bootstrap);
        return bootstrap;
    }

    private sealed class Bootstrap(ISystem[] systems) : SystemBootstrap
    {
        protected override void Bind() => Array.ForEach(systems, system => Add(system, withYield: false));
    }

    private sealed class Mixed : SystemBootstrap
    {
        protected override void Bind()
        {
            Add<Placed>(withYield: false);
            Add<Made>(withYield: true);
        }
    }

    /// <summary>
    /// The type argument serves only to tell the steps apart: each closed type has its own static
    /// Instance, so Step&lt;int&gt; and Step&lt;long&gt; are separate systems.
    /// </summary>
    private sealed class Step<T>(Func<Task> work) : BaseSystem<Step<T>>
    {
        public override async Task Setup()
        {
            await work();
            // Comes after the work, so it is not reached when the work fails or is still running.
            await base.Setup();
        }
    }

    private sealed class Placed : BaseMonoSystem<Placed>;

    private sealed class Made : BaseSystem<Made>;
}
