using Kiln;

namespace QuenMark.Utils;

/// <summary>Steps that run once. If they fail, that is reported and the job counts as ended: others wait for it.</summary>
public sealed class Job(IEnumerable<Task?> jobAction, Node routineHost, JobPriority priority) : IJob
{
    private Action<string>? _feedback;
    private Routine? _routine;

    public JobPriority Priority => priority;

    public void Start(string listName) => _routine ??= routineHost.Run(Steps(listName));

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

    private IEnumerable<Task?> Steps(string listName)
    {
        using (IEnumerator<Task?> steps = jobAction.GetEnumerator())
        {
            while (MoveOn(steps))
            {
                Task? step = steps.Current;
                yield return step is null ? null : Task.WhenAny(step); // which never fails itself
                if (step is { IsCompletedSuccessfully: false })
                {
                    step.Forget();
                    break;
                }
            }
        }
        Guard.Raise(_feedback, listName);
    }

    private static bool MoveOn(IEnumerator<Task?> steps)
    {
        try
        {
            return steps.MoveNext();
        }
        catch (Exception failure)
        {
            Host.Current.Failed(failure);
            return false;
        }
    }
}
