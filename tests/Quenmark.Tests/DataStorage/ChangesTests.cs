/*
 * Tests the timer that sends changes after a cooldown, along with the synchronized collections and
 * concurrent document updates. A publisher made for the tests raises its event on a change, the
 * timer then calls prepare and send on it while the host is stepped, and the publisher notes these
 * calls. Taking the notes clears them, so each check covers only the time since the last one. The
 * cooldown is one second throughout.
 */
using Kiln;
using Quenmark.DataStorage.Changes;
using Quenmark.DataStorage.Documents;
using Quenmark.DataStorage.Saving;

namespace Quenmark.Tests.DataStorage;

public sealed class ChangesTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly LoggedExceptions _logged = new();
    private readonly Publisher _publisher = new();

    public ChangesTests() => _ = new ServiceSendChangesTimer([_publisher], _logged.Logger, cooldown: 1);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void TheTimerRunsWhileThereAreChanges()
    {
        _host.StepFor(3);
        Assert.Equal("", _publisher.Take());
        _publisher.Change();
        _host.StepFor(0.6f);
        _publisher.Change(); // does not put off the sending
        // Now 1.1 seconds after the first change. Had the second one restarted the wait, sending
        // would be due only at 1.6.
        _host.StepFor(0.5f);
        Assert.Equal("prepare send", _publisher.Take());
        _host.StepFor(5);
        Assert.Equal("", _publisher.Take());
        _publisher.Change();
        _host.StepFor(0.9f);
        Assert.Equal("", _publisher.Take());
        _host.StepFor(0.2f);
        Assert.Equal("prepare send", _publisher.Take());
    }

    [Fact]
    public void ChangesMayComeFromAnyThread()
    {
        // Changes are raised on pool threads, but preparing must happen on the thread that steps
        // the host.
        int thread = Environment.CurrentManagedThreadId;
        List<int> threads = [];
        _publisher.Preparing = () => threads.Add(Environment.CurrentManagedThreadId);
        Task.Run(_publisher.Change).Wait();
        _host.StepFor(1.5f);
        Task.Run(_publisher.Change).Wait();
        _host.StepFor(1.5f);
        Assert.Equal([thread, thread], threads);

        // Lost updates depend on timing, hence the many rounds; one lost field would leave fewer
        // than four.
        for (int i = 0; i < 200; i++)
        {
            DocumentStoredFile document = new("a", null, new HandlerDocumentSaveComposite<DocumentStoredFile>([], _logged.Logger), _logged.Logger);
            Parallel.For(0, 4, field => document.UpdateField($"{field}", field));
            Assert.Equal(4, document.GetData()!.Count);
        }
    }

    [Fact]
    public void ARunningSendingIsNotDisturbed()
    {
        TaskCompletionSource sending = new();
        _publisher.Sending = () => sending.Task;
        _publisher.Change();
        // Three cooldowns pass while the first sending is still pending, and no second one starts.
        _host.StepFor(3.5f);
        Assert.Equal("prepare send", _publisher.Take());
        sending.SetException(new IOException());
        _publisher.Sending = static () => Task.CompletedTask;
        _host.StepFor(1);
        // Preparing has already cleared the publisher's flag, so the retry comes from the failure
        // itself and not from a new change.
        Assert.Equal("prepare send", _publisher.Take()); // a failed one is tried again
    }

    /// <summary>
    /// The two cases leave different states behind: a failing prepare keeps the changes flag set,
    /// while a failing send comes after it was cleared. Both must be logged once and tried again.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnErrorDoesNotSilenceIt(bool isInPrepare)
    {
        Action fail = static () => throw new IOException("full");
        if (isInPrepare)
        {
            _publisher.Preparing = fail;
        }
        else
        {
            _publisher.Sending = () =>
            {
                fail();
                return Task.CompletedTask;
            };
        }
        _publisher.Change();
        _host.StepFor(1.1f);
        Assert.Equal(["full"], _logged.Take());
        _publisher.Take();
        (_publisher.Preparing, _publisher.Sending) = (static () => { }, static () => Task.CompletedTask);
        _host.StepFor(1);
        Assert.Equal("prepare send", _publisher.Take());
    }

    [Fact]
    public void CollectionsWrapWhatTheyAreGiven()
    {
        List<int> items = [1, 2], buffer = [9];
        SynchronizedList<int> list = new(items) { 3 };
        // Added to the wrapped list directly, yet the wrapper shows it, since it holds the same
        // list. Copying also replaces the 9 in the buffer.
        items.Add(4);
        list.CopyList(buffer);
        Assert.Equal([1, 2, 3, 4], buffer);

        SynchronizedHashSet<int> set = [];
        Parallel.For(0, 1000, i => set.Add(i % 10));
        set.AddRange([9, 10]);
        // The values 0 to 9 and one 10 make 11. The tuple is evaluated from left to right, so the
        // last count is read after everything was taken.
        Assert.Equal((11, 11, 0), (set.Count, set.TakeAll().Length, set.Count));
    }

    private sealed class Publisher : IPublisherChanges
    {
        private readonly List<string> _told = [];
        private bool _hasChanges;

        public event Action? OnAddedChanges;

        public Action Preparing { get; set; } = static () => { };

        public Func<Task> Sending { get; set; } = static () => Task.CompletedTask;

        public void Change()
        {
            // Set before the event, so a listener that asks at once already sees the change.
            _hasChanges = true;
            OnAddedChanges?.Invoke();
        }

        public Task SendChanges()
        {
            _told.Add("send");
            return Sending();
        }

        public void PrepareChangesToSend()
        {
            _told.Add("prepare");
            // If this throws, the flag below stays set and the changes are still waiting.
            Preparing();
            _hasChanges = false;
        }

        public bool HasChangesToSend() => _hasChanges;

        public string Take()
        {
            string told = string.Join(' ', _told);
            _told.Clear();
            return told;
        }
    }
}
