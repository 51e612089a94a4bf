namespace Kiln;

/// <summary>
/// Does one thing after another on other threads: for disks, which must never hold up a frame. What is awaited here goes on
/// here. The host finishes it before it ends.
/// </summary>
public sealed class Background : SynchronizationContext
{
    private readonly Host _host;
    private readonly Queue<(SendOrPostCallback Call, object? State)> _waiting = new();
    private bool _isWorking, _isOver;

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

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Returns when everything is done that was posted so far.</summary>
    internal void Finish()
    {
        lock (_waiting)
        {
            while (_isWorking)
            {
                Monitor.Wait(_waiting);
            }
        }
    }

    /// <summary>The same, and nothing follows.</summary>
    internal void End()
    {
        lock (_waiting)
        {
            _isOver = true;
        }
        Finish();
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
