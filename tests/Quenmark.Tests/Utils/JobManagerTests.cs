/*
 * Checks the queue that runs jobs list by list. A job is a sequence of steps, which may yield
 * tasks to wait for, and a callback for its end. The tests add jobs, advance them with the host's
 * Step, and compare the order of lines in a shared log. The constructor must call Setup before the
 * first job is added. The Add helper writes the lines for begin, end and stop that most tests
 * compare.
 */
using Kiln;
using QuenMark.Utils;

namespace Quenmark.Tests.Utils;

public sealed class JobManagerTests : IDisposable
{
    private const string List = JobListsNames.Default;

    private readonly HeadlessHost _host = new();
    private readonly JobManager _jobs = new();
    private readonly List<string> _log = [];

    public JobManagerTests()
    {
        _jobs.Setup();
        _host.Step();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void RunsOneJobOfAListAtATimeInTheOrderOfPriority()
    {
        Add("a");
        Add("b");
        Add("c");
        Add("early", JobPriority.High);
        Add("earlier", JobPriority.High);
        Add("other list", listName: JobListsNames.WebFileLoads);
        Assert.Equal(["a begins", "other list begins"], _log);
        _host.Step(5);
        // The running job is not pushed aside by a high priority. Among waiting high ones the last
        // added goes first, while default ones keep their order.
        string[] inOrder = ["a", "earlier", "early", "b", "c"];
        _log.RemoveAll(static line => line.StartsWith("other"));
        Assert.Equal(inOrder.SelectMany(static name => new[] { $"{name} begins", $"{name} ended" }), _log);
    }

    [Fact]
    public void AnInterruptingJobReplacesTheRunningOne()
    {
        Add("a");
        Add("b");
        Add("now", JobPriority.Interrupt);
        _host.Step(2);
        // The interrupted job is dropped for good: after the new one has ended, b follows and a
        // does not come back.
        Assert.Equal(["a begins", "a stopped", "now begins", "now ended", "b begins", "b ended"], _log);
    }

    [Fact]
    public void ABrokenListWaitsUntilItIsRestored()
    {
        Add("a");
        Add("b");
        _jobs.Break(List);
        _host.Step(3);
        // Restoring begins b at once and does not repeat the stopped a.
        _jobs.Restore(List);
        Add("forgotten");
        // Clear stops b and drops the waiting job, and the list stays closed afterwards: c is
        // accepted but begins only after the next Restore.
        _jobs.Clear(List);
        Add("c");
        _host.Step(3);
        Assert.Equal(["a begins", "a stopped", "b begins", "b stopped"], _log);
        _jobs.Restore(List);
        Assert.Equal("c begins", _log[^1]);
    }

    [Fact]
    public void AStoppedJobThatFailsLaterWakesNobody()
    {
        TaskCompletionSource wait = new();
        _jobs.AddJob([wait.Task], () => _log.Add("ended"));
        Add("next");
        _jobs.Break(List);
        _host.Failed = static _ => { };
        // The task fails after its job was stopped. That must neither call the job's callback nor
        // begin the next job of the broken list.
        wait.SetException(new IOException("late"));
        _host.Step(3);
        Assert.Empty(_log);
    }

    [Fact]
    public void TellsOnceThatAListHasRunOut()
    {
        // A list without jobs has already run out, so this subscriber is called at once.
        _jobs.SubscribeToEndOneCall(_log.Add, "idle");
        Add("a");
        Add("b");
        _jobs.SubscribeToEndOneCall(_log.Add, List);
        _host.Step(2);
        Add("c");
        _host.Step();
        // The subscriber is called once, after b, and not again when c has ended.
        Assert.Equal(["idle", "a begins", "a ended", "b begins", "b ended", List, "c begins", "c ended"], _log);
    }

    [Fact]
    public void StartsWhatIsAddedWhileItTellsThatTheListHasRunOut()
    {
        Add("a");
        _jobs.SubscribeToEndOneCall(
            _ =>
            {
                // The job added inside the callback keeps the list busy, so the new subscription
                // must wait for its end and not be called right away.
                Add("b");
                _jobs.SubscribeToEndOneCall(_log.Add, List);
            },
            List);
        _host.Step(2);
        Assert.Equal(["a begins", "a ended", "b begins", "b ended", List], _log);
    }

    [Fact]
    public void AnyNumberOfJobsMayEndAtOnce()
    {
        int ended = 0;
        Add("first");
        // These jobs end as soon as they begin, so they all run within one step. Starting each
        // from the end of the one before by nested calls would overflow the stack.
        for (int i = 0; i < 50_000; i++)
        {
            _jobs.AddJob(Nothing(), () => ended++);
        }
        Add("last");
        _jobs.SubscribeToEndOneCall(_log.Add, List);
        _host.Step(2);
        Assert.Equal(50_000, ended);
        Assert.Equal(["first begins", "first ended", "last begins", "last ended", List], _log);

        static IEnumerable<Task?> Nothing()
        {
            yield break;
        }
    }

    [Fact]
    public void GoesOnAfterAFailure()
    {
        List<string> failures = [];
        _host.Failed = failure => failures.Add(failure.Message);
        _jobs.AddJob(Fail, () => throw new IOException("callback"));
        _jobs.AddJob(Await(Task.FromException(new IOException("task"))), () => _log.Add("told"));
        _jobs.AddJob(Await(Task.FromCanceled(new CancellationToken(true))), () => _log.Add("told"));
        Add("last");
        _host.Step();
        // An exception from a step does not keep the callback from being called, so both are
        // reported. The canceled task is not reported as a failure, yet its job's callback is
        // still called.
        Assert.Equal(["step", "callback", "task"], failures);
        Assert.Equal(["told", "told", "last begins", "last ended"], _log);

        static void Fail() => throw new IOException("step");

        static IEnumerable<Task?> Await(Task task)
        {
            yield return task;
            Assert.Fail("A failed step must be the last.");
        }
    }

    private void Add(string name, JobPriority priority = JobPriority.Default, string listName = List)
    {
        _jobs.AddJob(Steps(), () => _log.Add($"{name} ended"), priority, listName);

        IEnumerable<Task?> Steps()
        {
            // Set only when the job is resumed after its yield. If the manager disposes the
            // sequence before that, the finally block finds it false and logs the stop.
            bool isDone = false;
            try
            {
                _log.Add($"{name} begins");
                yield return null;
                isDone = true;
            }
            finally
            {
                if (!isDone)
                {
                    _log.Add($"{name} stopped");
                }
            }
        }
    }
}
