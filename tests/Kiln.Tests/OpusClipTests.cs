/*
 * Turns computed tones into Opus bytes with OpusWriter, decodes them with OpusClip and compares
 * what Read returns with the formula behind them. Opus loses detail, so the comparisons allow an
 * error. Broken input must end in InvalidDataException.
 */
namespace Kiln.Tests;

public sealed class OpusClipTests
{
    /// <summary>
    /// Counted in frames, and 77 more than a full second.
    /// </summary>
    private const int Length = Clip.SampleRate + 77, Piece = 512;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void SoundsLikeWhatWasWritten(int channels)
    {
        // Channels are interleaved: in stereo, sample 5 is frame 2, channel 1.
        float[] music = [.. Enumerable.Range(0, Length * channels).Select(i => Tone(i / channels, i % channels))];
        byte[] file = OpusWriter.Write(music, channels, loops: true);
        Assert.InRange(file.Length, 5000, 16000);
        OpusClip clip = OpusClip.Decode(file);
        Assert.Equal(Length, clip.Length);

        // The second half first: music is also entered in the middle.
        float[] heard = new float[2 * Length];
        // Read fills two values a frame, for mono too. With 101 frames this would start at frame
        // 50, value 100.
        clip.Read(Length / 2, heard.AsSpan(Length / 2 * 2));
        clip.Read(0, heard.AsSpan(0, Length / 2 * 2));
        for (int side = 0; side < 2; side++)
        {
            double error = Enumerable.Range(0, Length).Average(i => Math.Pow(heard[2 * i + side] - Tone(i, side % channels), 2));
            Assert.InRange(Math.Sqrt(error), 0, 0.02);
        }

        static float Tone(int i, int channel) => 0.4f * MathF.Sin(MathF.Tau * (440 + 110 * channel) * i / Clip.SampleRate);
    }

    /// <summary>Music that starts over still fades away where it was.</summary>
    [Fact]
    public void PlaysAtTwoPlacesAtOnce()
    {
        // The pitch rises slowly, so a read from the wrong place would differ.
        float[] music = [.. Enumerable.Range(0, Length).Select(static i => 0.4f * MathF.Sin(0.05f * i + 1e-6f * i * i))];
        OpusClip clip = OpusClip.Decode(OpusWriter.Write(music, 1));
        float[] early = new float[2 * Piece], late = new float[2 * Piece];
        // Ending at a third keeps the late reads, half a clip ahead, inside the music.
        for (int at = 0; at < Length / 3; at += Piece)
        {
            clip.Read(at, early);
            clip.Read(at + Length / 2, late);
            for (int i = 0; i < Piece; i++)
            {
                Assert.Equal(music[at + i], early[2 * i], 0.1f);
                Assert.Equal(music[at + i + Length / 2], late[2 * i], 0.1f);
            }
        }
    }

    [Fact]
    public void RefusesWhatIsNoMusic()
    {
        byte[] file = OpusWriter.Write(new float[5000], 1);
        Assert.All([[], file[..20], file[..^1], [.. file[..40], .. file], "OggS"u8.ToArray()], bad =>
            Assert.Throws<InvalidDataException>(() => OpusClip.Decode(bad)));
    }
}
