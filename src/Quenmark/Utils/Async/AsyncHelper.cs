using System.Collections.Concurrent;

namespace QuenMark.Utils;

/// <summary>
/// Runs a task to its end on the calling thread. What waits for a frame never ends there, so keep away from it in the game itself.
/// </summary>
public static class AsyncHelper
{
    public static void RunSync(Func<Task> task) => RunSync(async () =>
    {
        await task();
        return true;
    });

    public static T RunSync<T>(Func<Task<T>> task)
    {
        SynchronizationContext? before = SynchronizationContext.Current;
        ExclusiveSynchronizationContext exclusive = new();
        SynchronizationContext.SetSynchronizationContext(exclusive);
        try
        {
            T result = default!;
            exclusive.Post(Run, null);
            exclusive.BeginMessageLoop();
            return result;

            async void Run(object? _)
            {
                try
                {
                    result = await task();
                }
                catch (Exception failure)
                {
                    exclusive.InnerException = failure;
                }
                exclusive.EndMessageLoop();
            }
        }
        finally
        {
            SynchronizationContext.SetSynchronizationContext(before);
        }
    }

    /// <summary>Brings everything after an <c>await</c> back to the thread that waits.</summary>
    public sealed class ExclusiveSynchronizationContext : SynchronizationContext
    {
        // Never closed or disposed: a task that nobody awaited may still post when all is over.
        private readonly BlockingCollection<(SendOrPostCallback Call, object? State)> _queue = [];
        private bool _isDone;

        public Exception? InnerException { get; set; }

        public override void Post(SendOrPostCallback d, object? state) => _queue.Add((d, state));

        public override void Send(SendOrPostCallback d, object? state) =>
            throw new NotSupportedException("We cannot send to our same thread");

        public override SynchronizationContext CreateCopy() => this;

        public void EndMessageLoop() => Post(_ => _isDone = true, null);

        public void BeginMessageLoop()
        {
            while (!_isDone)
            {
                (SendOrPostCallback call, object? state) = _queue.Take();
                call(state);
                if (InnerException is not null)
                {
                    throw new AggregateException("AsyncHelpers.Run method threw an exception.", InnerException);
                }
            }
        }
    }
}
