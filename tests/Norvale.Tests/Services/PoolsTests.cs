/*
 * Checks three kinds of pool against a headless host: effects by key, interface parts by type, and
 * rows by configuration. Each test hands its pool a list of factories as settings, lets SetUp put
 * it on the stage and run its setup, and only then asks for items. The host's clock moves only by
 * explicit steps, so lifetimes can be checked exactly.
 */
using Kiln;
using Norvale.Modules;
using Norvale.Services.Pools;
using Norvale.Services.UIConstructor;
using QuenMark.Utils;

namespace Norvale.Tests;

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
        // Burst lives 0.5 seconds: after 0.4 it must still be live, and after 0.6 in total only
        // the one that was not asked to release itself remains.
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
        // Unknown derives from Known and still gets nothing, so the lookup goes by exact type and
        // not by assignability.
        Assert.Null(pool.GetPoolItem<Unknown>());
    }

    [Fact]
    public void RowsAreTakenWhenTheyAreReached()
    {
        UIElementsPool pool = SetUp(new UIElementsPool { PoolSettings = new UIElementsPoolSettings { Items = DebugRows.All } });
        int asked = 0;
        // Nothing runs until the rows are enumerated. First() stops at the first yield, leaving
        // asked at 1, and the later Select starts Configs again from the top. The button row in
        // the middle has no template and is left out instead of ending the sequence.
        IEnumerable<UIElementRoot> rows = pool.GetPoolItems(Configs());
        Assert.Equal(0, asked);
        Assert.Equal("first", TextOf(rows.First()));
        Assert.Equal(1, asked);
        Assert.Equal(["first", "second"], rows.Select(TextOf));

        IEnumerable<UIElementRootConfig> Configs()
        {
            asked++;
            yield return new UIElementRootDebugTitleConfig(new UIElementTextConfig("first"));
            yield return new UIElementRootPredictionOpenButtonConfig(new UIElementButtonConfig(null)); // no template makes it
            asked++;
            yield return new UIElementRootDebugTitleConfig(new UIElementTextConfig("second"));
        }

        static string TextOf(UIElementRoot row) => row.FindAll<Label>().Single().Text;
    }

    /// <summary>
    /// The pool joins the stage before its setup task is stepped to completion, so a returned pool
    /// can be asked at once.
    /// </summary>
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
    }

    private class Known : UIItemBase;

    private sealed class Unknown : Known;
}
