/*
 * Exercises small view components, mostly traits that change the node they sit on: grayscale,
 * colour, a label's curve, a slider's fill and an idle motion. The first two tests need no stage
 * because their setters act at once; the others add nodes to the headless host, and those with a
 * fade or a motion let time pass. Several of them undo the change too and expect the earlier state
 * back.
 */
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Screens;
using SkiaSharp;

namespace Norvale.Tests;

public sealed class ViewComponentsTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void WhatCannotBeUsedLosesItsColor()
    {
        TextStyle normal = new(SKTypeface.Default, 20, SKColors.Red), gray = normal with { Color = SKColors.Gray };
        GrayscaleImageComponent image = new();
        GrayscaleLabelComponent text = new() { Grayscale = gray };
        Picture picture = new() { Traits = { image } };
        Label label = new(normal) { Traits = { text } };
        image.SetGrayscale(true);
        text.SetGrayscale(true);
        Assert.Equal((1, gray, SKColors.Gray), (picture.Grayscale, label.Style, label.Color));
        // The label's own style is set nowhere in the test again, so the component must have kept
        // it to bring the red back.
        image.SetGrayscale(false);
        text.SetGrayscale(false);
        Assert.Equal((0, normal, SKColors.Red), (picture.Grayscale, label.Style, label.Color));
    }

    [Fact]
    public void EverythingWithAColorTakesOne()
    {
        ColorableLabelComponent label = new();
        ColorableSpriteComponent sprite = new();
        ColorableParticleComponent particles = new();
        _ = new Label(new TextStyle(SKTypeface.Default, 20, SKColors.Red)) { Traits = { label } };
        _ = new Picture { Traits = { sprite } };
        _ = new Particles { Art = new PlateArt { Top = SKColors.White }, Traits = { particles } };
        label.SetColor(SKColors.Blue);
        sprite.SetColor(SKColors.Blue);
        particles.SetColor(SKColors.Blue);
        // Particles hold their colour as a range, so its upper end is compared.
        Assert.Equal([SKColors.Blue, SKColors.Blue, SKColors.Blue], [label.Component.Color, sprite.Component.Color, particles.Component.Settings.Color.Max]);
    }

    [Fact]
    public void ACurvedLabelKeepsItsCurve()
    {
        CurvedLabelComponent curve = new() { CurveScale = 10 };
        Label label = new(Texts.Body, "Harbour") { Traits = { curve } };
        _host.Stage.Add(label);
        // The trait's label is not measured; a plain one with the same style and text supplies the
        // width.
        float width = new Label(label.Style, label.Text).Size.X;
        // The curve is 0 in the middle and reaches twice CurveScale, 2 × 10 = 20, at both ends of
        // the text.
        Assert.Equal([0, 20, 20], new[] { 0, -width / 2, width / 2 }.Select(x => label.Curve!(x)));
        _host.Step();
        label.Active = false;
        Assert.Null(label.Curve);
    }

    [Fact]
    public void TheFillingFadesOnlyAroundNothing()
    {
        Picture fill = new();
        SliderView view = new() { FillImage = fill };
        Slider slider = Bars.Slider();
        slider.Add(view);
        slider.Add(fill);
        _host.Stage.Add(slider);
        view.OnValueChange(0.5f);
        // Coming from nothing, the fill starts invisible and has 0.4 s to appear. Going from 0.5
        // to 0.7 further down must leave alpha at 1.
        Assert.Equal(0, fill.Alpha);
        _host.StepFor(0.4f);
        Assert.Equal(1, fill.Alpha);
        view.OnValueChange(0.7f);
        Assert.Equal(1, fill.Alpha);
        view.OnValueChange(0);
        _host.StepFor(0.1f);
        // A repeated zero must not start the fade over: it has 0.1 + 0.25 = 0.35 s in all, but
        // just 0.25 s if it began again here.
        view.OnValueChange(0);
        _host.StepFor(0.25f);
        Assert.Equal(0, fill.Alpha);
    }

    [Fact]
    public void WhatBreathesComesBackToItsPlace()
    {
        Balloon balloon = new();
        _host.Stage.Add(balloon);
        bool hasEnded = false;
        balloon.PlayIdleAnimation(0, () => hasEnded = true);
        _host.StepFor(0.6f);
        // The view is 0.05 world units up after 0.6 s and must be back, with its callback run,
        // after 1 s.
        Assert.Equal(0.05f, balloon.WorldPosition.Y, 0.001f);
        _host.StepFor(0.4f);
        Assert.Equal((true, 0), (hasEnded, MathF.Round(balloon.Position.Y, 3)));
    }

    /// <summary>
    /// Adds no motion of its own, so what is tested comes with BaseGameView.
    /// </summary>
    private sealed class Balloon : BaseGameView
    {
        public override int? DefaultLayer => null;
    }
}
