namespace Kiln.Tests;

public sealed class HostTests
{
    [Fact]
    public void AwaitedFramesGoOnInTheNextFrame()
    {
        using HeadlessHost host = new();
        long began = host.Clock.Frame;
        Task<long> task = NextFrame();
        host.Step();
        Assert.Equal(began + 1, task.Result);

        async Task<long> NextFrame()
        {
            await Wait.Frame();
            return host.Clock.Frame;
        }
    }
}
