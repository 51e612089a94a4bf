/*
 * Measures the packaged sound files themselves, so a badly mastered or missing one fails here.
 * Listen loads a clip and checks its peak and its edges, and AssertEquallyLoud then compares the
 * levels of a whole group. Loops are examined separately at the point where they start over.
 */
using Kiln;
using Norvale.Content.Sounds;
using Norvale.Content.Sounds.Effects;
using Norvale.Services.Audio;

namespace Norvale.Tests;

/// <summary>The sounds and the music that the game ships with.</summary>
public sealed class SoundFilesTests : IDisposable
{
    private static readonly string[] Music = ["Main", "Game0", "Game1", "Game2", "Game3", "Game4", "Game5", "MainToGame", "GameToMain", "LevelComplete"];

    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void EffectsOfOneWeightAreEquallyLoudAndNeverClick()
    {
        HashSet<string> asked = [.. ActionSound.LoadAll(_host.Packaged).Values.SelectMany(static sound => sound.Clips)];
        // The asked files form a set, so a file listed twice, missing or never used makes the two
        // sides differ.
        Assert.Equal(asked.Order(), EffectFiles.Effects.SelectMany(static effect => effect.Files).Order());
        foreach (IGrouping<Weight, Effect> alike in EffectFiles.Effects.GroupBy(static effect => effect.Weight))
        {
            AssertEquallyLoud([.. alike.SelectMany(static effect => effect.Files).Select(name => Listen($"Sounds/{name}"))], Loudness.OfPeak);
        }
    }

    [Fact]
    public void MusicIsEquallyLoudAndNeverClicks() =>
        AssertEquallyLoud([.. Music.Select(name => Listen($"Music/{name}"))], Loudness.Of);

    /// <summary>The end of a loop goes on in its beginning.</summary>
    [Theory]
    [InlineData("Main")]
    [InlineData("Ambient0")]
    public void LoopsHaveNoSeam(string name)
    {
        Tape loop = Listen($"Music/{name}");
        foreach (float[] channel in new[] { loop.Left, loop.Right })
        {
            // The last 500 samples followed by the first 500 give 999 steps, and step 499 is the
            // jump from end to beginning. It may be at most 1.5 times the largest neighbouring
            // step.
            float[] around = [.. channel[^500..], .. channel[..500]];
            float[] steps = [.. around.Zip(around.Skip(1), static (one, next) => Math.Abs(next - one))];
            Assert.InRange(steps[499], 0, 1.5f * Math.Max(steps[..499].Max(), steps[500..].Max()));
        }
    }

    private static void AssertEquallyLoud(IEnumerable<Tape> sounds, Func<Tape, double> measure)
    {
        double[] levels = [.. sounds.Select(measure)];
        // The loudest and the quietest may lie at most 3 apart, by whichever measure was passed
        // in.
        Assert.InRange(levels.Max() - levels.Min(), 0, 3);
    }

    /// <summary>Looks for what would crackle.</summary>
    private static Tape Listen(string name)
    {
        Tape tape = Tape.Of(Host.Current.Packaged.LoadClip(name)!);
        foreach (float[] channel in new[] { tape.Left, tape.Right })
        {
            // Rejects near silence as well as peaks above 0.9; the next check wants both ends
            // within 0.005 of zero, since a sudden start or stop is heard as a click.
            Assert.InRange(channel.Max(Math.Abs), 0.01f, 0.9f);
            Assert.InRange(Math.Max(Math.Abs(channel[0]), Math.Abs(channel[^1])), 0, 0.005f);
        }
        return tape;
    }
}
