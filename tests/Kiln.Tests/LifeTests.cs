/*
 * Checks the life of nodes and of the host around them: the order of their moments, the order of
 * work within a frame, and what happens when nodes end themselves or throw. Spy nodes write their
 * moments into a list, which Take joins into one text and empties, so a check sees only what is
 * new. Comparing the whole text makes a changed order fail just as a missing moment does.
 */
namespace Kiln.Tests;

public sealed class LifeTests
{
    [Fact]
    public void MomentsComeInOrder()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        Spy parent = new("parent", told) { Active = false, Children = { new Spy("child", told) } };
        host.Stage.Add(parent);
        host.Step();
        Assert.Empty(told);

        parent.Active = true;
        // Created and enabled come at once when the parent turns active, each node finishing both
        // before its child begins. Start waits for the next step.
        Assert.Equal("parent created, parent enabled, child created, child enabled", told.Take());
        host.Step();
        // Start, frame and late each go through the whole tree before the next one begins.
        Assert.Equal("parent start, child start, parent frame, child frame, parent late, child late", told.Take());

        parent.Active = false;
        // Going runs the other way, child before parent, and coming back does not create again.
        Assert.Equal("child disabled, parent disabled", told.Take());
        parent.Active = true;
        Assert.Equal("parent enabled, child enabled", told.Take());
        parent.Destroy();
        Assert.Equal("child disabled, parent disabled, child destroyed, parent destroyed", told.Take());
    }

    [Fact]
    public void OneFrameHasItsOrder()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        host.Stage.Add(new Spy("node", told));
        host.Step();
        // The first step uses up created, enabled and start, which leaves only what an ordinary
        // frame tells.
        told.Clear();
        host.Keyboard.BackPressed += () => told.Add("key");
        // ExecuteSynchronously adds the entry on the spot when the wait completes. Left to the
        // thread pool, its place in the order would be chance.
        Wait.Frame().ContinueWith(_ => told.Add("wait"), TaskContinuationOptions.ExecuteSynchronously);
        new Sequence().Then(() => told.Add("tween"));
        host.Post(() => told.Add("posted"));
        host.Keyboard.Post(Key.Back);
        host.Step();
        Assert.Equal("key, posted, wait, node frame, tween, node late", told.Take());
    }

    [Fact]
    public void ANodeThatEndsWhileWakingMakesNobodyMissTheWaking()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        Node group = new();
        group.Add(new Quitter(), new Spy("neighbour", told));
        host.Stage.Add(group);
        // Quitter leaves the group while the group is still waking its children, and the neighbour
        // behind it must be neither skipped nor woken twice.
        Assert.Equal("neighbour created, neighbour enabled", told.Take());
        Assert.Single(group.Children);
    }

    /// <summary>A list that clears its rows when it goes.</summary>
    [Fact]
    public void ANodeMayClearItselfWhileItEnds()
    {
        using HeadlessHost host = new();
        Node list = new Clearing { Children = { new Node(), new Node() } };
        host.Stage.Add(list);
        // Destroy disables the list, and OnDisabled then destroys the rows while the end of the
        // tree is already under way. The call after it must cope with rows that have ended.
        list.Destroy();
        list.DestroyChildren();
        Assert.True(list.Children.All(static row => row.IsDestroyed));
    }

    [Fact]
    public void WhatFailsIsReportedAndTheFrameGoesOn()
    {
        using HeadlessHost host = new();
        List<string> told = [];
        host.Failed = failure => told.Add(failure.Message);
        host.Stage.Add(new Failing(), new Spy("next", told));
        told.Clear();
        host.Step();
        // Start reaches all nodes before any frame does, hence "next start" ahead of "broken".
        Assert.Equal("next start, broken, next frame, next late", told.Take());
        host.Quitting += () => throw new InvalidOperationException("no");
        host.Quitting += () => told.Add("saved");
        // The first handler throws, and the one that saves must still run.
        host.Quit();
        Assert.Equal("no, saved", told.Take());
    }

    [Fact]
    public void FindsWhatIsActive()
    {
        using HeadlessHost host = new();
        SceneTests.Marker off = new() { Active = false }, inside = new(), last = new();
        host.Stage.Add(off, new Node { Children = { inside } }, last);
        Assert.Same(inside, host.Stage.Find<SceneTests.Marker>());
        // The nested marker comes before the last one, because the search goes down into a child
        // before it moves on to the next sibling.
        Assert.Equal([inside, last], host.Stage.FindAll<SceneTests.Marker>());
        Assert.Equal([off, inside, last], host.Stage.FindAll<SceneTests.Marker>(includeInactive: true));
    }

    [Fact]
    public void EachHostHasItsOwnStatics()
    {
        HostLocal<List<int>> local = new(static () => []);
        using HeadlessHost host = new();
        List<int> ours = local.Value;
        Assert.Same(ours, Task.Run(() => local.Value).Result);
        // A new thread would inherit the execution context, as the task above does, and with it
        // this host's value. With the flow suppressed, the second host gets its own list, and its
        // Add must not show up in ours.
        using (ExecutionContext.SuppressFlow())
        {
            Thread other = new(() =>
            {
                using HeadlessHost second = new();
                local.Value.Add(1);
            });
            other.Start();
            other.Join();
        }
        Assert.Empty(ours);
        Assert.Same(ours, local.Value);
    }

    [Fact]
    public void AtRestAFrameMakesNoGarbage()
    {
        using HeadlessHost host = new();
        for (int i = 0; i < 100; i++)
        {
            host.Stage.Add(new Node { Children = { new Node() } });
        }
        // Sixty frames let the start of the nodes and other first-time work pass before counting.
        // The count covers this thread only.
        host.Step(60);
        long before = GC.GetAllocatedBytesForCurrentThread();
        host.Step(600);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private sealed class Clearing : Node
    {
        protected override void OnDisabled() => DestroyChildren();
    }

    private sealed class Quitter : Node
    {
        protected override void OnCreated() => Destroy();
    }

    private sealed class Failing : Node
    {
        protected override void OnFrame(float seconds) => throw new InvalidOperationException("broken");
    }
}
