/*
 * Checks two helpers around tasks. RunSync runs an async function to its end on the calling
 * thread, and has to leave the thread's synchronization context as it found it, after a failure
 * too. LoadAsync reads a packaged resource by path and requested type, while the test steps the
 * host until the task is done.
 */
using Kiln;
using QuenMark.Utils;

namespace Quenmark.Tests.Utils;

public sealed class AsyncTests
{
    [Fact]
    public void RunSyncStaysOnTheCallingThread()
    {
        SynchronizationContext? before = SynchronizationContext.Current;
        int thread = Environment.CurrentManagedThreadId;
        int after = AsyncHelper.RunSync(static async () =>
        {
            await Task.Run(static () => { });
            // Yield gives up the thread even if the task before it had already finished, so at
            // least one continuation must be brought back to the calling thread.
            await Task.Yield();
            return Environment.CurrentManagedThreadId;
        });
        Assert.Equal(thread, after);
        Assert.Same(before, SynchronizationContext.Current);
    }

    [Fact]
    public void RunSyncHandsOverAFailureAndPutsTheContextBack()
    {
        SynchronizationContext? before = SynchronizationContext.Current;
        AggregateException failure = Assert.Throws<AggregateException>(
            static () => AsyncHelper.RunSync(static () => throw new IOException("disk")));
        // AggregateException adds the messages of its inner exceptions to its own, so only the
        // beginning can be compared.
        Assert.StartsWith("AsyncHelpers.Run method threw an exception.", failure.Message);
        Assert.Equal("disk", failure.InnerException?.Message);
        Assert.Same(before, SynchronizationContext.Current);
    }

    [Fact]
    public void APackagedResourceIsLoadedByItsKind()
    {
        string folder = Directory.CreateTempSubdirectory("packaged-").FullName;
        using HeadlessHost host = new() { Packaged = new PackagedFiles(folder) };
        File.WriteAllText(Path.Combine(folder, "note.txt"), "hello");
        Assert.Equal("hello", Load<string>("note"));
        // A text file asked for as Art or Clip gives null and no exception, and so does a path
        // that leads out of the folder.
        Assert.Null(Load<Art>("note"));
        Assert.Null(Load<Clip>("note"));
        Assert.Null(Load<string>("../note"));
        Directory.Delete(folder, recursive: true);

        T? Load<T>(string path) where T : class
        {
            Task<T?> load = ResourcesAsync.LoadAsync<T>(path);
            // Result blocks the thread that also steps the host, so the load has to be finished
            // before it is read.
            host.StepUntil(load);
            return load.Result;
        }
    }
}
