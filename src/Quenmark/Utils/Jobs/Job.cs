using Kiln;

namespace QuenMark.Utils;

/// <summary>Steps that run once. If they fail, that is reported and the job counts as ended: others wait for it.</summary>
public sealed class Job(IEnumerable<Task?> jobAction, Node routineHost, JobPriority priority) : IJob
{
    private Action<string>? _feedback;
    private Routine? _routine;

    public JobPriority Priority => priority;

    public void Start(string listName)
    {
        if (_routine is null)
        {
            _routine = routineHost.Run(jobAction);
            Report(_routine, listName).Forget();
        }
    }

    public IJob Subscribe(Action<string> completeCallback)
    {
        _feedback += completeCallback;
        return this;
    }

    public void Stop()
    {
        _routine?.Stop();
        _routine = null;
    }

    private async Task Report(Routine routine, string listName)
    {
        await Task.WhenAny(routine.Done); // which does not fail where the steps did
        bool hasEnded = !routine.Done.IsCompletedSuccessfully || routine.Done.Result;
        // What a stopped job was waiting for may still fail.
        if (hasEnded && routine == _routine)
        {
            Guard.Raise(_feedback, listName);
        }
    }
}
