using Kiln;

namespace Quenmark.BiAnalytics.Sending;

/// <summary>
/// Does one thing after another on other threads, so that the disk never holds up a frame. What is awaited here goes on here.
/// There is one for each host, and it finishes its work before the host is gone.
/// </summary>
internal sealed class SerialWorker : SynchronizationContext, IDisposable
{
    private static readonly HostLocal<SerialWorker> One = new(static () => new SerialWorker());

    private readonly Queue<(SendOrPostCallback Call, object? State)> _waiting = new();
    private bool _isWorking, _isOver;

    private SerialWorker()
    {
    }

    public static SerialWorker OfHost => One.Value;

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

    public void Post(Action work) => Post(static work => ((Action)work!)(), work);

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Returns when everything posted so far is done.</summary>
    public void Dispose()
    {
        lock (_waiting)
        {
            _isOver = true;
            while (_isWorking)
            {
                Monitor.Wait(_waiting);
            }
        }
    }

    private void Work()
    {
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
