/*
 * Checks a pool that fills itself over several frames and then lends items by key. Open puts a
 * pool on the stage, and Fill also steps the host until the setup task ends, since the setup needs
 * frames to go on. Tiles record each loan and return in their log, so the tests can compare the
 * order of calls as well as parents and active states.
 */
using Kiln;
using QuenMark.Utils.Pool;

namespace Quenmark.Tests.Utils;

public sealed class PoolTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// A template's items are made in one go, and the frame ends only when the running count
    /// exceeds createCount. With 10, three lots of 5 fit one frame, since 5 + 5 is not above 10;
    /// with 5, each lot of 6 takes its own; with 0, every lot does.
    /// </summary>
    [Theory]
    [InlineData(10, new[] { 5, 5, 5 }, new[] { 15 })]
    [InlineData(5, new[] { 6, 6 }, new[] { 6, 12 })]
    [InlineData(0, new[] { 1, 2, 1 }, new[] { 1, 3, 4 })]
    [InlineData(20, new[] { 3, 3 }, new[] { 6 })]
    public void IsFilledOverSeveralFrames(int createCount, int[] sizes, int[] afterEachFrame)
    {
        List<Tile> made = [];
        Tiles pool = Open(createCount, sizes.Select(Template));
        Task setup = pool.Setup();
        // Setup returns before anything is made; the work starts with the next frame.
        Assert.Empty(made);
        foreach (int count in afterEachFrame)
        {
            Assert.False(setup.IsCompleted);
            _host.Step();
            Assert.Equal(count, made.Count);
        }
        // The setup needs one more frame after the last item is made, and by then all tiles are
        // asleep.
        _host.Step();
        Assert.True(setup.IsCompletedSuccessfully);
        Assert.All(made, static tile => Assert.False(tile.IsLive));

        // Select passes the index as key, so each template gets a key of its own.
        Func<BasePoolItem> Template(int size, int key) => () => Keep(made, new Tile(key) { InitPoolSize = size });
    }

    [Fact]
    public void LendsAndTakesBack()
    {
        List<Tile> made = [];
        Tiles pool = Fill(() => Keep(made, new Tile('a')));
        Node screen = new();
        _host.Stage.Add(screen);
        Tile first = pool.GetPoolItem('a', screen)!, second = pool.GetPoolItem('a')!;
        // An item lent without a parent stays under the pool itself.
        Assert.Equal((2, screen, pool), (made.Count, first.Parent, second.Parent));
        Assert.Null(pool.GetPoolItem('b'));

        pool.ReleasePoolItem(first);
        // A second release must not enlist the tile twice, or both of the following loans would
        // return it. The log shows a single back.
        pool.ReleasePoolItem(first);
        Assert.Equal((false, pool), (first.Active, first.Parent));
        Assert.Same(first, pool.GetPoolItem('a'));
        Assert.NotSame(first, pool.GetPoolItem('a'));
        Assert.Equal(["out", "back", "out"], first.Log);

        // The tile is destroyed along with its foreign parent while on loan, so releasing it must
        // not put it back among the free ones.
        screen.Add(second);
        screen.Destroy();
        pool.ReleasePoolItem(second);
        Assert.NotSame(second, pool.GetPoolItem('a'));
    }

    [Fact]
    public void LendsASingleInstanceAgainWhileItIsOut()
    {
        Tiles pool = Fill(static () => new Tile('a') { IsSingle = true });
        Tile tile = pool.GetPoolItem('a')!;
        Assert.Same(tile, pool.GetPoolItem('a'));
        pool.ReleasePoolItem(tile);
        Assert.True(tile.IsLive);
        // Lending the tile while it is out takes it back first, which gives the back between the
        // two outs. One back also stands before the first out.
        Assert.Equal(["back", "out", "back", "out", "back"], tile.Log);
        // A destroyed single instance is replaced at the next request.
        tile.Destroy();
        Assert.NotSame(tile, pool.GetPoolItem('a'));
    }

    [Fact]
    public void LetsItemsLiveUnseenForAFrame()
    {
        Tile tile = new('a') { IsWoken = true };
        Tiles pool = Open(5, [() => tile]);
        pool.Setup();
        _host.Step();
        // An item that asks for activation lives through one frame so that OnStart runs, yet it is
        // not drawn. In the next frame it sleeps under the pool, with neither a loan nor a return
        // logged.
        Assert.True(tile.IsLive);
        Assert.False(tile.HasDrawn);
        _host.Step();
        Assert.Equal((false, pool), (tile.IsLive, tile.Parent));
        Assert.Equal(["started"], tile.Log);
    }

    [Fact]
    public void RefusesATemplateOfAnotherPool()
    {
        Tiles pool = Open(5, [static () => new Stranger()]);
        Task setup = pool.Setup();
        _host.Step();
        // The refusal does not throw out of Step; it faults the setup task, whose inner exception
        // names the type.
        Assert.Contains(nameof(Stranger), setup.Exception?.InnerException?.Message);
    }

    private static Tile Keep(List<Tile> made, Tile tile)
    {
        made.Add(tile);
        return tile;
    }

    private Tiles Open(int createCount, IEnumerable<Func<BasePoolItem>> templates)
    {
        Tiles pool = new() { PoolSettings = new TilesSettings { CreateCount = createCount, Items = [.. templates] } };
        _host.Stage.Add(pool);
        return pool;
    }

    private Tiles Fill(Func<BasePoolItem> template)
    {
        Tiles pool = Open(5, [template]);
        _host.StepUntil(pool.Setup());
        return pool;
    }

    private sealed class Tiles : BaseEntityPool<Tiles, Tile, TilesSettings>;

    private sealed class TilesSettings : BasePoolSettings
    {
        /// <summary>
        /// Decides which templates the pool accepts; Stranger fails here.
        /// </summary>
        public override bool AssetFilter(BasePoolItem asset) => asset is Tile;
    }

    /// <summary>
    /// The key is held as an object, so a char is boxed anew for each tile and keys have to match
    /// by value, not by reference.
    /// </summary>
    private sealed class Tile(object key) : BasePoolItem
    {
        public List<string> Log { get; } = [];
        public bool IsSingle { get; init; }
        public bool IsWoken { get; init; }
        public bool HasDrawn { get; private set; }

        public override bool IsSingleInstance => IsSingle;
        public override bool NeedActivateOnInit => IsWoken;

        public override object GetKey() => key;

        public override void InitializePoolItem() => Log.Add("out");

        public override void ReleasePoolItem() => Log.Add("back");

        protected override void OnStart() => Log.Add("started");

        protected override void Draw(Pen pen) => HasDrawn = true;
    }

    private sealed class Stranger : BasePoolItem
    {
        public override object GetKey() => 0;

        public override void InitializePoolItem()
        {
        }

        public override void ReleasePoolItem()
        {
        }
    }
}
