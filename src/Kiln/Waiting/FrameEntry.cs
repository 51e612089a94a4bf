/*
 * Lets an await go straight on when already on the host's thread, and otherwise posts the rest to
 * the host.
 */
using System.Runtime.CompilerServices;

namespace Kiln;

/// <summary>What <see cref="Wait.GameThread"/> waits with.</summary>
public readonly struct FrameEntry(Host host) : INotifyCompletion
{
    public bool IsCompleted => host.IsOnItsThread;

    public FrameEntry GetAwaiter() => this;

    public void OnCompleted(Action continuation) => host.Post(continuation);

    public void GetResult()
    {
    }
}
