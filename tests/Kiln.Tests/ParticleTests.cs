/*
 * Runs a particle system headless up to its limit and on until it has died out, and checks how a
 * random color is chosen.
 */
using SkiaSharp;

namespace Kiln.Tests;

public sealed class ParticleTests
{
    [Fact]
    public void TheyKeepTheirNumberAndEndInSilence()
    {
        using HeadlessHost host = new();
        Particles particles = new()
        {
            Art = Pixels.Plain(SKColors.White),
            Settings = new ParticleSettings { Lifetime = 0.5f, Rate = 100, MaxParticles = 20 },
        };
        host.Stage.Add(particles);
        // Rate 100 would make 30 by now; the limit holds them at 20.
        host.StepFor(0.3f);
        Assert.Equal(20, particles.Count);
        particles.Stop();
        host.StepFor(0.6f);
        int drawn = host.DrawnFrames;
        host.StepFor(0.1f);
        Assert.Equal((0, drawn), (particles.Count, host.DrawnFrames));
    }

    [Fact]
    public void AColorOfManyStaysTheSameForLife()
    {
        ParticleColor confetti = new() { Mode = ParticleColorMode.RandomColor, MaxGradient = Gradient.Steps(SKColors.Red, SKColors.Blue) };
        // The second argument picks the color; the first must not matter.
        Assert.Equal((SKColors.Red, SKColors.Blue), (confetti.At(0.9f, 0.4f), confetti.At(0.1f, 0.6f)));
    }
}
