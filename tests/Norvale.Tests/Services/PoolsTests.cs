using Kiln;
using Norvale.Dialogs.ForDevs;
using Norvale.Modules.Vfx;
using Norvale.Services.Pools;
using QuenMark.Utils;
using QuenMark.Utils.Pool;

namespace Norvale.Tests.Services;

public sealed class PoolsTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnEffectComesBackByItselfOnlyIfAsked(bool autoRelease)
    {
        VfxPool pool = SetUp(new VfxPool { PoolSettings = new VxfPoolSettings { Items = [static () => new Burst()] } });
        BaseVfx burst = pool.GetPoolItem(VfxType.CollectItems, _host.Stage, autoRelease)!;
        _host.StepFor(0.4f);
        Assert.True(burst.IsLive);
        _host.StepFor(0.2f);
        Assert.Equal(!autoRelease, burst.IsLive);
        Assert.Null(pool.GetPoolItem(VfxType.GameHintLamp, null, autoRelease));
    }

    [Fact]
    public void PartsOfTheInterfaceArePooledByTheirType()
    {
        UIItemsPool pool = SetUp(new UIItemsPool { PoolSettings = new UIItemsPoolSettings { Items = [static () => new Known()] } });
        Assert.NotNull(pool.GetPoolItem<Known>());
        Assert.Null(pool.GetPoolItem<Unknown>());
    }

    [Fact]
    public void RowsAreTakenWhenTheyAreReached()
    {
        UIElementsPool pool = SetUp(new UIElementsPool { PoolSettings = new UIElementsPoolSettings { Items = [static () => new Title()] } });
        int asked = 0;
        IEnumerable<UIElementRoot> rows = pool.GetPoolItems(Configs());
        Assert.Equal(0, asked);
        Assert.Equal("first", ((Title)rows.First()).Text);
        Assert.Equal(1, asked);
        Assert.Equal(["first", "second"], rows.Select(static row => ((Title)row).Text));

        IEnumerable<UIElementRootConfig> Configs()
        {
            asked++;
            yield return new TitleConfig("first");
            asked++;
            yield return new TitleConfig("second");
        }
    }

    private T SetUp<T>(T pool) where T : Node, ISystem
    {
        _host.Stage.Add(pool);
        _host.StepUntil(pool.Setup());
        return pool;
    }

    private sealed class Burst : BaseVfx
    {
        public Burst() => LifeTime = 0.5f;

        public override object GetKey() => VfxType.CollectItems;

        public override void InitializePoolItem()
        {
        }

        public override void ReleasePoolItem()
        {
        }
    }

    private class Known : UIItemBase
    {
        public override Type GetPoolItemId() => GetType();

        public override void InitializePoolItem()
        {
        }

        public override void ReleasePoolItem()
        {
        }
    }

    private sealed class Unknown : Known;

    private sealed class TitleConfig(string text) : UIElementRootConfig
    {
        public string Text { get; } = text;

        public override UIElementRootType GetElementRootType() => UIElementRootType.DebugTitle;
    }

    private sealed class Title() : UIElementRoot(UIElementRootType.DebugTitle)
    {
        public string Text { get; private set; } = "";

        public override UIElementRoot Configure(UIElementRootConfig config)
        {
            Text = ((TitleConfig)config).Text;
            return this;
        }

        public override void InitializePoolItem()
        {
        }

        public override void ReleasePoolItem()
        {
        }
    }
}
