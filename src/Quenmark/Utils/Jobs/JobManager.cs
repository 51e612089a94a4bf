using Kiln;

namespace QuenMark.Utils;

/// <summary>Runs work frame by frame in named lists: one job at a time in each, the lists side by side.</summary>
public sealed class JobManager : BaseSystem<JobManager>
{
    private readonly Dictionary<string, JobList> _lists = [];
    private JobListener _listener = null!;

    public override async Task Setup()
    {
        _listener = KilnObjectHelper.CreateObject<JobListener>(dontDestroyOnLoad: true);
        await Wait.Frame();
        await base.Setup();
    }

    /// <summary>The callback comes when the job has ended, before the next one starts.</summary>
    public void AddJob(
        IEnumerable<Task?> jobAction,
        Action? callback = null,
        JobPriority jobPriority = JobPriority.Default,
        string listName = JobListsNames.Default)
    {
        IJob job = new Job(jobAction, _listener, jobPriority);
        if (callback is not null)
        {
            job.Subscribe(_ => callback());
        }
        List(listName).Add(job);
    }

    public void AddJob(
        Action jobAction,
        Action? callback = null,
        JobPriority jobPriority = JobPriority.Default,
        string listName = JobListsNames.Default)
    {
        AddJob(Steps(), callback, jobPriority, listName);

        IEnumerable<Task?> Steps()
        {
            jobAction();
            yield return null;
        }
    }

    /// <summary>Calls once, when the list has run out; at once if it is idle.</summary>
    public void SubscribeToEndOneCall(Action<string> callback, string listName) => List(listName).WhenRunOut(callback);

    /// <summary>Gives the running job up and starts no other until <see cref="Restore"/>.</summary>
    public void Break(string listName) => List(listName).Break();

    public void Restore(string listName) => List(listName).StartNext();

    /// <summary>The same as <see cref="Break"/>, and forgets the jobs that wait.</summary>
    public void Clear(string listName) => List(listName).Clear();

    private JobList List(string name) => _lists.TryGetValue(name, out JobList? list) ? list : _lists[name] = new JobList(name);
}
