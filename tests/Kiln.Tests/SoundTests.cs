/*
 * Checks the mixer by listening to it: Hear pulls samples out of Mixer.Fill as a sound device
 * would, and the tests judge their loudness, steps and average. Every test starts with one source,
 * in one group, that holds a 100 hertz tone with a peak of 0.5. Time passes either through the
 * host's steps or through the samples that are pulled. Where a level glides to its new value, a
 * first Hear is thrown away and the next one is measured.
 */
namespace Kiln.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly SoundGroup _group = new();
    private readonly SoundSource _source;

    public SoundTests()
    {
        _source = _host.Mixer.CreateSource(_group);
        _source.Clip = MakeTone(100);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ASilentSoundStillLastsItsLength()
    {
        _source.Play();
        _host.StepFor(0.9f);
        // The test pulls no samples itself, so the host's steps alone move the position: 0.9 s at
        // 48000 samples a second is 43200.
        Assert.Equal((true, 43200), (_source.IsPlaying, _source.Position));
        _host.StepFor(0.1f);
        Assert.Equal((false, 0), (_source.IsPlaying, _source.Position));

        _source.Loops = true;
        _source.Position = 24000;
        _source.Play();
        _host.StepFor(0.75f);
        // 0.75 s is 36000 samples; 24000 + 36000 = 60000, which wraps round the clip's 48000 to
        // 12000.
        Assert.Equal((true, 12000), (_source.IsPlaying, _source.Position));
        _source.Stop();
        Assert.Equal((false, 0), (_source.IsPlaying, _source.Position));
    }

    [Fact]
    public void VolumeAndFilterShapeTheGroup()
    {
        _source.Loops = true;
        _source.Play();
        Assert.Equal(0.5f, Hear().Max(), 0.01f);
        _group.TweenTo(SoundGroup.TweenableVolume, -20, 0.1f);
        _host.StepFor(0.2f);
        Hear();
        // Group volumes are in decibels: -20 is a tenth of the amplitude, so the peak of 0.5
        // becomes 0.05.
        Assert.Equal(0.05f, Hear().Max(), 0.001f);
        _source.Clip = MakeTone(4800);
        _source.Play();
        (_group.Volume, _group.LowPass) = (0, 215);
        Hear();
        // The tone of 4800 hertz lies far above the cutoff, so hardly a twentieth of its 0.5 may
        // come through.
        Assert.InRange(Hear().Max(), 0, 0.03f);
        _group.Volume = SoundGroup.Silence;
        Hear();
        Assert.InRange(Hear().Max(), 0, 1e-5f);
        // A silenced group does not stop its sources; they play on unheard.
        Assert.True(_source.IsPlaying);
    }

    /// <summary>A click is a step that two tones together do not make.</summary>
    [Fact]
    public void NothingClicks()
    {
        // A sine of peak 0.5 at 100 hertz changes by at most 0.5 * tau * 100 / 48000 = 0.0065 a
        // sample. Two of them may overlap in a crossfade, and a tenth is added for the fades:
        // about 0.0144.
        const float SteepestStep = 2 * 0.5f * MathF.Tau * 100 / Clip.SampleRate * 1.1f;
        _source.Loops = true;
        List<float> heard = [];
        Action[] disturbances =
        [
            () => _source.Position = 120,
            () => _source.Volume = 0.3f,
            () => _source.Volume = 1,
            _source.Play,
            _source.Stop,
            () => _source.Position = 47000, // a quarter into a wave, and the clip's seam follows
            _source.Play,
            () => _group.Volume = SoundGroup.Silence,
            () => _group.Volume = 0,
            () => _host.Mixer.IsHeard = false,
            () => _host.Mixer.IsHeard = true,
            _source.Stop,
        ];
        _source.Play();
        foreach (Action disturb in disturbances)
        {
            // One wave is 480 samples and 3001 leaves a remainder of 121, so the disturbances do
            // not all strike at the same point of the wave.
            heard.AddRange(Hear(3001));
            disturb();
        }
        heard.AddRange(Hear());
        // The lower bound makes sure that something was heard at all, as pure silence has no
        // clicks either.
        Assert.InRange(heard.Zip(heard.Skip(1), static (a, b) => MathF.Abs(b - a)).Max(), 0.001f, SteepestStep);
        Assert.Equal(0, heard[^1], 1e-4f);
    }

    [Fact]
    public void WithoutAListenerSoundsFadeAndWait()
    {
        _source.Play();
        Hear();
        _host.Mixer.IsHeard = false;
        // 480 samples are one wave, whose crest comes after 120: still loud there, because the
        // sound fades instead of being cut.
        Assert.InRange(Hear(480).Max(), 0.3f, 0.5f);
        Hear(1440);
        int position = _source.Position;
        Assert.Equal((true, 0), (_host.Mixer.IsStill, Hear().Max(MathF.Abs)));
        // The source waits where it was, so the sound goes on from there once somebody listens
        // again.
        Assert.Equal(position, _source.Position);
        _host.Mixer.IsHeard = true;
        Hear(1920);
        Assert.Equal(0.5f, Hear().Max(), 0.01f);
    }

    [Fact]
    public void StartedTwiceAtOnceItIsNoLouder()
    {
        _source.Play();
        _source.Play();
        // Two copies in step would add up to a peak of 1; the second start has to replace the
        // first.
        Assert.Equal(0.5f, Hear().Max(), 0.01f);
    }

    [Fact]
    public void ANewFadeEndsTheRunningOne()
    {
        _source.Play();
        // Had this fade run to its end, it would have stopped the source. The later one ends it
        // halfway, although it lies in a sequence, and its completion must not be told.
        new Sequence().Then(_source.FadeTo(0, 0.2f).WhenCompleted(_source.Stop));
        _host.StepFor(0.1f);
        _source.FadeTo(1, 0.2f);
        _host.StepFor(0.3f);
        Assert.Equal((true, 1), (_source.IsPlaying, _source.Volume));
    }

    [Fact]
    public void ManySoundsTogetherStayInBounds()
    {
        for (int i = 0; i < 20; i++)
        {
            SoundSource source = _host.Mixer.CreateSource(_group);
            source.Clip = _source.Clip;
            source.Play();
        }
        Hear();
        float[] heard = Hear();
        // Twenty equal tones of 0.5 add up to a peak of 10, which has to be brought down to 1.
        Assert.InRange(heard.Max(MathF.Abs), 0.98f, 1);
        // The mean of a full sine without its sign is 2 / pi, about 0.64. Tops cut off at 1 would
        // push it up towards 1.
        Assert.Equal(2 / MathF.PI, heard.Average(MathF.Abs), 0.02f); // still a sine wave, with its tops on
    }

    [Fact]
    public void ABrokenClipIsReportedAndTheOthersSound()
    {
        List<string> told = [];
        _host.Failed = failure => told.Add(failure.Message);
        SoundSource broken = _host.Mixer.CreateSource(_group);
        broken.Clip = new BrokenClip();
        broken.Play();
        _source.Play();
        Assert.Equal(0.5f, Hear().Max(), 0.01f);
        // One message, although the mixer goes on asking for samples: the broken source is stopped
        // at its first failure.
        Assert.Equal(("broken", false), (told.Take(), broken.IsPlaying));
    }

    [Fact]
    public void ASlipInANumberSilencesNothingForLong()
    {
        _source.Loops = true;
        _source.Play();
        // The cutoff is given as a distance from NoFilter, so that 0 puts it back just as it does
        // for the group's volume; the source's own volume goes back to 1.
        Action<float>[] slips = [volume => _source.Volume = volume, volume => _group.Volume = volume, cutoff => _group.LowPass = cutoff + SoundGroup.NoFilter];
        foreach (Action<float> slip in slips)
        {
            slip(float.NaN);
            Hear();
            slip(slip == slips[0] ? 1 : 0);
            Hear();
            // NaN spreads through whatever is calculated from it, so a mixer that kept it in a
            // running level or filter would not recover when the number is put right.
            Assert.Equal(0.5f, Hear().Max(), 0.01f);
        }
        SoundSource damaged = _host.Mixer.CreateSource(_group);
        damaged.Clip = new MemoryClip([float.NaN, float.NaN]);
        damaged.Play();
        Hear();
        Assert.Equal(0.5f, Hear().Max(), 0.01f);
    }

    [Fact]
    public void TheDeviceMayAskAtAnyMoment()
    {
        bool isOver = false;
        Task device = Task.Run(() =>
        {
            float[] buffer = new float[960];
            // The volatile read keeps the loop from holding on to an old value of the flag.
            while (!Volatile.Read(ref isOver))
            {
                _host.Mixer.Fill(buffer);
            }
        });
        Random random = new(1);
        SoundSource[] sources = [.. Enumerable.Range(0, 5).Select(_ => _host.Mixer.CreateSource(random.Next(2) == 0 ? _group : new SoundGroup()))];
        for (int i = 0; i < 20000; i++)
        {
            SoundSource source = sources[random.Next(sources.Length)];
            source.Clip = _source.Clip;
            source.Loops = random.Next(2) == 0;
            // The clip has 48000 samples, so some of these positions lie beyond its end.
            source.Position = random.Next(50000);
            source.Play();
            if (random.Next(3) == 0)
            {
                source.Stop();
            }
        }
        isOver = true;
        _host.StepUntil(device);
        // An exception inside Fill would end the device's task as faulted and show here.
        Assert.True(device.IsCompletedSuccessfully);
    }

    /// <summary>A tenth of a second of the left channel.</summary>
    private float[] Hear(int samples = 4800)
    {
        // Left and right alternate, so a sample takes two floats and the left channel has the even
        // places.
        float[] stereo = new float[2 * samples];
        _host.Mixer.Fill(stereo);
        return [.. stereo.Where(static (_, i) => i % 2 == 0)];
    }

    /// <summary>One second, half as loud as can be.</summary>
    private static MemoryClip MakeTone(float hertz) =>
        new([.. Enumerable.Range(0, 2 * Clip.SampleRate).Select(i => 0.5f * MathF.Sin(MathF.Tau * hertz * (i / 2) / Clip.SampleRate))]);

    private sealed class BrokenClip : Clip
    {
        public override int Length => 100;

        public override void Read(int position, Span<float> stereo) => throw new InvalidOperationException("broken");
    }
}
