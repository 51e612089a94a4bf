namespace Kiln;

/// <summary>
/// Works on other threads, for whatever must never hold up a frame. What is posted is done one after another, for disks: what is
/// awaited there goes on there, and the host finishes it before it ends. What is run is done side by side.
/// </summary>
public sealed class Background : SynchronizationContext
{
    private readonly Host _host;
    private readonly Queue<(SendOrPostCallback Call, object? State)> _waiting = new();
    private bool _isWorking, _isOver;
    private int _running;

    internal Background(Host host) => _host = host;

    public void Post(Action work) => Post(static work => ((Action)work!)(), work);

    public override void Post(SendOrPostCallback d, object? state)
    {
        lock (_waiting)
        {
            if (_isOver)
            {
                return;
            }
            _waiting.Enqueue((d, state));
            if (_isWorking)
            {
                return;
            }
            _isWorking = true;
        }
        Task.Run(Work);
    }

    public Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    /// <summary>It must not wait for a frame: a host without a window finishes it before the next one.</summary>
    public Task<T> Run<T>(Func<Task<T>> work)
    {
        TaskCompletionSource<T> done = new();
        lock (_waiting)
        {
            _running++;
        }
        Task.Run(work).ContinueWith(Tell, CancellationToken.None, TaskContinuationOptions.ExecuteSynchronously, TaskScheduler.Default);
        return done.Task;

        // Whoever awaits it hears of it first.
        void Tell(Task<T> finished)
        {
            done.SetFromTask(finished);
            lock (_waiting)
            {
                _running--;
                Monitor.PulseAll(_waiting);
            }
        }
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Returns when everything is done that was posted or run so far.</summary>
    internal void Finish() => Finish(withRuns: true);

    /// <summary>Returns when everything is done that was posted, and nothing follows.</summary>
    internal void End()
    {
        lock (_waiting)
        {
            _isOver = true;
        }
        Finish(withRuns: false);
    }

    private void Finish(bool withRuns)
    {
        lock (_waiting)
        {
            while (_isWorking || (withRuns && _running > 0))
            {
                Monitor.Wait(_waiting);
            }
        }
    }

    private void Work()
    {
        _host.TakeTask(); // whoever posts may come from anywhere
        SetSynchronizationContext(this);
        while (TryTake(out var next))
        {
            Guard.Run(next, static next => next.Call(next.State));
        }
        SetSynchronizationContext(null);
    }

    private bool TryTake(out (SendOrPostCallback Call, object? State) next)
    {
        lock (_waiting)
        {
            _isWorking = _waiting.TryDequeue(out next);
            if (!_isWorking)
            {
                Monitor.PulseAll(_waiting);
            }
            return _isWorking;
        }
    }
}
