using Kiln;

namespace QuenMark.Utils;

/// <summary>One list of the <see cref="JobManager"/>.</summary>
internal sealed class JobList(string name)
{
    private readonly List<IJob> _waiting = [];
    private IJob? _current;
    private Action<string>? _runOut;
    private bool _isStarting, _hasEnded;

    public void Add(IJob job)
    {
        switch (job.Priority)
        {
            case JobPriority.Interrupt:
                if (_current is { Priority: not JobPriority.Interrupt })
                {
                    _current.Stop();
                }
                Start(job);
                return;
            case JobPriority.High:
                _waiting.Insert(0, job);
                break;
            default:
                _waiting.Add(job);
                break;
        }
        if (_current is null)
        {
            StartNext();
        }
    }

    public void StartNext()
    {
        // A job that ends at once comes back here. Thousands of them would overflow the stack, so the loop below takes the next.
        _hasEnded = true;
        if (_isStarting)
        {
            return;
        }
        while (_waiting.Count > 0)
        {
            IJob next = _waiting[0];
            _waiting.RemoveAt(0);
            (_isStarting, _hasEnded) = (true, false);
            try
            {
                Start(next);
            }
            finally
            {
                _isStarting = false;
            }
            if (!_hasEnded)
            {
                return;
            }
        }
        // Idle before anybody hears of it: a listener may add a job or listen again.
        _current = null;
        Action<string>? runOut = _runOut;
        _runOut = null;
        Guard.Raise(runOut, name);
    }

    public void WhenRunOut(Action<string> callback)
    {
        if (_current is null)
        {
            callback(name);
        }
        else
        {
            _runOut += callback;
        }
    }

    /// <summary>The stopped job stays the current one, so nothing else starts.</summary>
    public void Break() => _current?.Stop();

    public void Clear()
    {
        Break();
        _waiting.Clear();
    }

    private void Start(IJob job)
    {
        _current = job;
        job.Subscribe(_ => StartNext()).Start(name);
    }
}
