/*
 * Checks helpers for what is seen: particle states, flow layouts, shared colours, filters,
 * scaling, a wheel of sectors and generated class text. Most tests set up one component, call it
 * directly and compare the resulting properties. Fading needs a stage and stepped frames because
 * it runs over time, and the fitter takes effect when it joins the stage.
 */
using System.Numerics;
using Kiln;
using QuenMark.Utils;
using SkiaSharp;

namespace Quenmark.Tests.Utils;

public sealed class VisualHelperTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Three states lie at 0, 0.5 and 1, and numbers are mixed between the two neighbours. For 0.7
    /// the way from the second to the third is 0.2 / 0.5 = 0.4, so the particle limit is 20 + 0.4 *
    /// 10 = 24.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 1, 0)]
    [InlineData(0.25, 15, 3, 6)] // the second of two equals decides what cannot be mixed
    [InlineData(0.5, 20, 3, 6)]
    [InlineData(0.7, 24, 3, 6)]
    [InlineData(1, 30, 3, null)]
    public void ParticlesMoveThroughTheirStates(float percent, int most, float size, int? burst)
    {
        Particles particles = new() { Art = new PlateArt { Top = SKColors.White }, Settings = new ParticleSettings { BurstCount = 1 } };
        ParticleSystemStatesController states = new(particles,
        [
            State(10, 0, 100) with { SizeOverLifetimeModule = new(true, new Curve((0, 1), (1, 1))) },
            State(20, 6, 200) with { SizeOverLifetimeModule = new(true, new Curve((0, 3), (1, 3))) },
            State(30, 9, 0) with { SizeOverLifetimeModule = new(true, new Curve((0, 3), (1, 3))), EmissionModule = new(false, 9, 9) },
        ]);
        // Also has to overwrite the burst of 1 set above: at 0 the expected count is 0.
        states.SetState(percent);
        ParticleSettings settings = particles.Settings;
        Assert.Equal(most, settings.MaxParticles);
        Assert.Equal(size, settings.SizeOverLifetime!.At(0.5f, 0));
        // With only one of the two emitting, its numbers hold unmixed.
        Assert.Equal(burst is null, settings.Rate is null);
        // The 0.25 row expects 3 and not its listed 6, since both neighbours emit there and 0 and
        // 6 mix halfway. At 0.7 the third state does not emit, so the second one's 6 stands.
        Assert.Equal(percent == 0.25f ? 3 : burst ?? 0, settings.BurstCount);
        // Red rises from 100 to 200 and then falls to 0: 150 at 0.25, 120 at 0.7.
        Assert.Equal((byte)(percent <= 0.5f ? 100 + percent * 200 : 200 - (percent - 0.5f) * 400), settings.Color.Max.Red);

        static ParticleSystemStateInfo State(int most, int burst, byte red) => new()
        {
            MainModule = new(1, most, new SKColor(red, 0, 0), most),
            EmissionModule = new(true, burst, burst),
        };
    }

    [Fact]
    public void CurvesOfAParticleSystemAreListed()
    {
        // The getter learns its particle system by being one of its traits, so the node itself
        // needs no variable.
        ParticleSystemCurveGetter getter = new();
        _ = new Particles
        {
            Art = new PlateArt { Top = SKColors.White },
            Settings = new ParticleSettings { SizeOverLifetime = new Curve((0, 1)) },
            Traits = { getter },
        };
        getter.GetAllParticleSystemCurves();
        // Only the curve that was set is listed, under its property path.
        Assert.Equal("Settings.SizeOverLifetime", getter.Curves.Single().Name);
    }

    [Fact]
    public void AFlowTakesTheLayoutForItsNumberOfChildren()
    {
        // The entries cover 1 to 4 children and exactly 3. The ranges overlap at 3, where the
        // second entry has to win.
        ManualFlowLayoutGroupScaler flow = new()
        {
            Size = new Vector2(100, 100),
            ItemsCountSettingsList =
            [
                new((1, 4)) { Spacing = new Vector2(5, 6) },
                new((3, 3)) { Scale = 0.5f, Spacing = new Vector2(1, 2), Paddings = new Insets(3, 4), InvertRowsVerticalOrder = true },
            ],
            Children = { new Picture { Name = "a", Size = new(40, 10) }, new Picture { Name = "b", Size = new(40, 10) } },
        };
        flow.RebuildLayout();
        Assert.Equal((5, 6, 1), (flow.Spacing, flow.LineSpacing, flow.Children[0].Scale.Y));

        // An inactive child counts too, which brings the number to 3.
        flow.Add(new Picture { Name = "c", Active = false });
        flow.RebuildLayout();
        // Inverted rows come from mirroring the flow on y; each child is mirrored back, hence
        // -0.5, so its picture stays upright.
        Assert.Equal((1, 2, new Vector2(0.5f, -0.5f), new Vector2(1, -1)), (flow.Spacing, flow.LineSpacing, flow.Children[0].Scale, flow.Scale));
        Assert.Equal(["b", "c", "a"], flow.Children.Select(static child => child.Name));
        flow.Add(new Picture());
        flow.RebuildLayout();
        // With four children the first entry applies again, and scale and mirroring must be
        // undone.
        Assert.Equal((Vector2.One, Vector2.One), (flow.Children[0].Scale, flow.Scale));

        flow.Add(new Picture());
        // No entry covers five children. The rebuild throws before it changes anything, so the
        // spacing of 5 remains.
        Assert.Throws<InvalidOperationException>(flow.RebuildLayout);
        Assert.Equal(5, flow.Spacing);
    }

    [Fact]
    public void OneColorReachesAllGraphics()
    {
        Picture icon = new(), ring = new() { Tint = SKColors.Gray };
        MultiGraphic all = new() { Graphics = [icon, ring] };
        _host.Stage.Add(all);
        all.ColorTo(SKColors.Red, 0.1f);
        _host.StepFor(0.2f);
        Assert.Equal((SKColors.Red, SKColors.Red), (icon.Color, ring.Color));
        all.CrossFadeAlpha(0.2f, 0.1f, ignoreTimeScale: false);
        // The alpha of 0.2 * 255 = 51 is in Color at once, before any frame is stepped.
        Assert.Equal(SKColors.Red.WithAlpha(51), icon.Color);
        _host.StepFor(0.2f);
        // Tint takes over only the alpha: each picture keeps its own hue, white by default and
        // gray for the ring.
        Assert.Equal((SKColors.White.WithAlpha(51), SKColors.Gray.WithAlpha(51)), (icon.Tint, ring.Tint));
    }

    [Fact]
    public void AFilterTellsItsValueWhenItIsSwitchedOn()
    {
        List<string> heard = [];
        Filter filter = new("errors");
        filter.Subscribe(heard.Add);
        filter.SetSelect(true);
        Assert.Equal(["errors", "errors"], heard);
        // Selecting a filter that is already on tells the value once more.
        filter.SetSelect(true);
        Assert.Equal(3, heard.Count);
        filter.SetSelect(false);
        filter.SetInteractable(true);
        filter.Click();
        Assert.Equal(3, heard.Count);
        filter.SetInteractable(false);
        filter.Click();
        filter.Unsubscribe();
        filter.SetSelect(true);
        Assert.Equal((4, true), (heard.Count, filter.IsSelected));
    }

    [Fact]
    public void AFittedNodeIsScaledWithItsReference()
    {
        Picture reference = new() { Size = new Vector2(10, 50) };
        // The height ratio 50 / 100 = 0.5 scales both axes, so (2, 1) becomes (1, 0.5). The
        // original width of 0 must not be divided by.
        SkeletalUIAspectRatioFitter fitter = new() { RectTransform = reference, OriginalScale = new(2, 1), OriginalRectSize = new(0, 100) };
        _host.Stage.Add(fitter);
        Assert.Equal(new Vector2(1, 0.5f), fitter.Scale);
    }

    [Fact]
    public void EightSectorsMakeAWheel()
    {
        UltimateRouletteSectorsCreator wheel = new() { FirstSector = new Picture { Position = new Vector2(0, 100), Rotation = 3 }, MakeSector = () => new Picture() };
        wheel.CreateSectors();
        Assert.Equal(8, wheel.Children.Count);
        // Sectors are 45 degrees apart, clockwise from the first: the third is turned by 90, from
        // (0, 100) to (100, 0). The distance check allows for rounding in the trigonometry.
        Assert.True(Vector2.Distance(new Vector2(100, 0), wheel.Children[2].Position) < 0.001f);
        // Each step subtracts 45 from the first rotation, so the eighth has 3 - 7 * 45.
        Assert.Equal(3 - 315, wheel.Children[7].Rotation);
    }

    [Fact]
    public void GeneratedClassesKeepTheirForm()
    {
        // The body is inserted as it comes, without indentation, and lines end in a bare \n on
        // every platform.
        Assert.Equal("using A;\n\n//Generated\nnamespace B\n{\n\tpublic static class C\n\t{\nbody\n\t}\n}\n", new ClassGenerator("using A;", "C", "B", "public", true, () => "body").Generate());
        // Without usings the leading line breaks remain, and a null body leaves an empty line.
        Assert.Equal("\n\n//Generated\nnamespace B\n{\n\tinternal class C\n\t{\n\n\t}\n}\n", new ClassGenerator("", "C", "B", "internal", false, null).Generate());
        // An empty access modifier gives null and a logged error instead of an exception.
        Assert.Null(new ClassGenerator("", "C", "B", "", false, null).Generate());
        Assert.Equal(LogKind.Error, _host.Log.History.Last().Kind);
    }

    private sealed class Filter(string kind) : BaseFilterComponent<string>(kind);
}
