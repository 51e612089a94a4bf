/*
 * Checks the life of singletons, both plain objects and nodes, from the first use of Instance to
 * release or quitting, along with the helpers that create nodes and switch them on and off.
 * Instances and the collector's list are static, so each test opens a fresh host and disposes it
 * afterwards. Wallet and Lamp write their ends into a log, which a test can replace with a shared
 * list to see the order between them.
 */
using System.Numerics;
using Kiln;
using QuenMark.Utils;

namespace Quenmark.Tests.Utils;

public sealed class SingletonTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ASingletonIsMadeOnceUntilItIsReleased()
    {
        // Asking IsNull must not create the instance.
        Assert.True(Wallet.IsNull);
        Wallet first = Wallet.Instance;
        Assert.Same(first, Wallet.Instance);
        first.Release();
        Assert.NotSame(first, Wallet.Instance);
        // Releasing does not strike an entry from the collector, so the released wallet and its
        // successor both count.
        Assert.Equal(2, SingletonCollector.Singletons.Count);
        // Open has only the implicit public constructor; the singleton wants a private one, as
        // Wallet has.
        Assert.Throws<MissingMethodException>(() => Open.Instance);
    }

    [Fact]
    public void ANodeSingletonIsFoundInTheSceneAndItsDoubleGoes()
    {
        Lamp first = new() { DontDestroyOnLoad = true }, second = new();
        OpenScene(() => first, () => second);
        // Instance takes the lamp that lies in the scene instead of making one, and the second
        // lamp is destroyed.
        Assert.Same(first, Lamp.Instance);
        Assert.True(second.IsDestroyed);
        _host.Scenes.Unload("Here");
        _host.Step();
        Assert.Same(first, Lamp.Instance);
        // Surviving the unload must not initialize the lamp again.
        Assert.Equal(1, first.Initialized);
    }

    [Fact]
    public void ANodeSingletonIsMadeWhereNoneLies()
    {
        OpenScene(static () => new Node());
        Lamp made = Lamp.Instance;
        Assert.Equal($"(singleton) {typeof(Lamp).FullName}", made.Name);
        Assert.Equal((1, _host.Scenes.Active), (made.Initialized, made.Parent));
        made.Destroy();
        // A destroyed node counts as null even though it was never released, so the next access
        // makes a new one.
        Assert.True(Lamp.IsNull);
        Assert.NotSame(made, Lamp.Instance);
    }

    [Fact]
    public void NodesCanOutliveTheirScene()
    {
        Node kept = new() { Traits = { new DontDestroyComponent() } }, lost = new();
        OpenScene(() => kept, () => lost);
        // Made after the scene is opened, so the listener without the flag belongs to that scene
        // and ends with it.
        JobListener listener = KilnObjectHelper.CreateObject<JobListener>(dontDestroyOnLoad: true);
        JobListener gone = KilnObjectHelper.CreateObject<JobListener>();
        _host.Scenes.Unload("Here");
        _host.Step();
        Assert.Equal((true, false, true, false), (kept.IsLive, lost.IsLive, listener.IsLive, gone.IsLive));
    }

    [Fact]
    public void ATemplateIsMadeAsleep()
    {
        Node parent = new() { Position = new Vector2(50, 0) };
        _host.Stage.Add(parent);
        Lamp lamp = KilnObjectHelper.InstantiateDisabled(static () => new Lamp(), parent, worldPositionStays: true);
        // Asleep, the lamp is not initialized. Keeping its world position of 0 under a parent at
        // 50 makes its local x -50.
        Assert.Equal((0, -50), (lamp.Initialized, lamp.Position.X));
        Assert.Equal(Vector2.UnitX, KilnObjectHelper.InstantiateDisabled(static () => new Lamp(), Vector2.UnitX, 90, parent, worldPositionStays: true).WorldPosition);
        DontDestroyComponent part = lamp.Add(new DontDestroyComponent());
        // Switching on the part wakes the lamp that carries it, which is when Initialize runs.
        KilnObjectHelper.SetActiveState(part, true);
        Assert.True(KilnObjectHelper.GetActiveState(part));
        Assert.Equal(1, lamp.Initialized);
        Lamp sleeper = new();
        // The sleeper is active itself, but its hidden parent is not, so it is never initialized
        // there.
        KilnObjectHelper.HiddenCoreObject.Add(sleeper);
        Assert.Equal((true, 0), (sleeper.Active, sleeper.Initialized));
        // A null target is accepted and reads as inactive.
        KilnObjectHelper.SetActiveState(null, true);
        Assert.False(KilnObjectHelper.GetActiveState(null));
    }

    [Fact]
    public void QuittingEndsTheSingletonsInOrderAndAsksTheHostOnce()
    {
        List<string> heard = [];
        Node root = new();
        OpenScene(() => root);
        // One list shared by both singletons makes their order relative to each other visible.
        Wallet.Instance.Log = heard;
        Lamp.Instance.Log = heard;
        int quits = 0;
        ApplicationHelper.Initialize();
        _host.Quitting += () => quits++;
        ApplicationHelper.ReSubscribe();

        ApplicationHelper.Quit();
        // The second call must neither ask the host again nor repeat any of the endings.
        ApplicationHelper.Quit();
        // Both are switched off before either is released, so a singleton can still reach the
        // other while it shuts down.
        Assert.Equal(["lamp off", "wallet off", "wallet gone", "lamp gone"], heard);
        Assert.Equal((1, 0), (quits, SingletonCollector.Singletons.Count));
        Assert.True(root.IsDestroyed);
        Assert.True(ApplicationHelper.IsQuitting);
    }

    [Fact]
    public void SparedSingletonsLeaveTheListUnreleased()
    {
        (Wallet spared, Lamp lamp) = (Wallet.Instance, Lamp.Instance);
        // The spared wallet remains the Instance but leaves the list too, so a later release of
        // all would not reach it.
        SingletonCollector.ReleaseAllSingletons(spared);
        Assert.Same(spared, Wallet.Instance);
        Assert.True(lamp.IsDestroyed);
        Assert.Empty(SingletonCollector.Singletons);
    }

    private void OpenScene(params ReadOnlySpan<Func<Node>> roots)
    {
        SceneLoad load = _host.Scenes.Load("Here", roots);
        load.MayActivate = true;
        // Frames are stepped until the load is done, so callers find the scene open.
        _host.StepUntil(load.Done);
    }

    private sealed class Wallet : Singleton<Wallet>
    {
        private Wallet()
        {
        }

        public List<string> Log { get; set; } = [];

        public override void Deactivate() => Log.Add("wallet off");

        public override void Release()
        {
            Log.Add("wallet gone");
            // Without the base call the wallet would remain the Instance after its release.
            base.Release();
        }
    }

    private sealed class Open : Singleton<Open>;

    private sealed class Lamp : KilnSingleton<Lamp>
    {
        public List<string> Log { get; set; } = [];

        public int Initialized { get; private set; }

        public override void Initialize() => Initialized++;

        protected override void OnDisabled() => Log.Add("lamp off");

        protected override void OnDestroyed() => Log.Add("lamp gone");
    }
}
