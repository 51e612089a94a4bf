namespace QuenMark.Utils;

public interface IJob
{
    JobPriority Priority { get; }

    void Start(string listName);

    /// <summary>The callback gets the name of the list when the job has ended, not when it was stopped.</summary>
    IJob Subscribe(Action<string> completeCallback);

    void Stop();
}
