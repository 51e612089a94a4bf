/*
 * Checks that a log tells its listeners, keeps a bounded history, and goes on when a listener
 * throws or writes back or when the output fails. Lines come from the test itself, from a worker
 * and from the reports of failures in the host, and the tests then read the history to see what
 * arrived.
 */
namespace Kiln.Tests;

public sealed class LogTests
{
    [Fact]
    public void EverybodyHearsEveryLineOnce()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        host.Log.Write("early");
        host.StepFor(0.5f);
        host.Log.Written += _ => throw new InvalidOperationException("deaf");
        host.Log.Written += entry =>
        {
            told.Add(entry.Text);
            host.Log.Write("echo"); // must not echo for ever
        };
        host.Log.Write("late", LogKind.Warning);
        Task.Run(() => host.Log.Write(new InvalidOperationException("worker"))).Wait();
        // Both lines arrive although the listener ahead throws, and the echo written from inside a
        // listener is not told to it again.
        Assert.Equal("late, InvalidOperationException: worker", told.Take());
        LogEntry late = Assert.Single(host.Log.History, static entry => entry.Text == "late");
        // Half a second is 30 frames, and the entry carries the frame and time of its writing.
        Assert.Equal((LogKind.Warning, 30), (late.Kind, late.Frame));
        Assert.Equal(0.5, late.Time, 1e-5);
        Assert.Equal("early", host.Log.History[0].Text);
        Assert.Contains(host.Log.History, static entry => entry is { Kind: LogKind.Exception, Stack: not "" });
    }

    public static TheoryData<Exception> Troubles => [new IOException("No space left on device"), new UnauthorizedAccessException("The output is closed")];

    /// <summary>No line can be written, and nothing that reports a failure may fail.</summary>
    [Theory]
    [MemberData(nameof(Troubles))]
    public void ALogThatCannotBeWrittenEndsNothing(Exception trouble)
    {
        using HeadlessHost host = new();
        // AutoFlush passes each write on to the stream at once, so the trouble strikes with the
        // line itself and not when a buffer fills.
        host.Log.Output = new StreamWriter(new NoOutput(trouble)) { AutoFlush = true };
        host.Failed = failure =>
        {
            host.Log.Write(failure);
            throw new InvalidOperationException("no reporter");
        };
        host.Background.Post(static () => throw new InvalidOperationException("worker"));
        host.Post(static () => throw new InvalidOperationException("frame"));
        host.Step();
        // Each text reads as type, colon, message, and [1] takes the message. Distinct and Order
        // keep repeated reports and the timing of the worker out of the result.
        Assert.Equal(["frame", "no reporter", "worker"], host.Log.History.Select(static entry => entry.Text.Split(": ")[1]).Distinct().Order());
    }

    [Fact]
    public void OldLinesGo()
    {
        Log log = new() { Output = TextWriter.Null };
        // The <= writes one line more than is kept, so "0" goes and "1" is the oldest left.
        for (int i = 0; i <= Log.KeptEntries; i++)
        {
            log.Write($"{i}");
        }
        Assert.Equal((Log.KeptEntries, "1"), (log.History.Count, log.History[0].Text));
    }

    private sealed class NoOutput(Exception trouble) : MemoryStream
    {
        public override void Write(ReadOnlySpan<byte> buffer) => throw trouble;

        public override void Write(byte[] buffer, int offset, int count) => throw trouble;
    }
}
