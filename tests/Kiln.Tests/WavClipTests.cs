/*
 * Checks that WavClip.Decode gives stereo samples at 48,000 frames a second, and that it refuses
 * damaged or unsupported bytes. Write builds each file in memory and puts an unknown chunk before
 * the format, so Decode has to step over it. Read then fetches the frames in two parts, which must
 * join up.
 */
using System.Text;

namespace Kiln.Tests;

public sealed class WavClipTests
{
    /// <summary>
    /// At 24000 the two frames become four. Between 0.5 and 0.25 comes 0.375, and the last frame is
    /// again 0.375, halfway back to the first, which keeps the loop smooth.
    /// </summary>
    [Theory]
    [InlineData(48000, 2, 2, new[] { 0.5f, -0.5f, 0.25f, 0 })]
    [InlineData(48000, 1, 4, new[] { 0.5f, 0.5f, -0.5f, -0.5f, 0.25f, 0.25f, 0, 0 })]
    [InlineData(24000, 2, 4, new[] { 0.5f, -0.5f, 0.375f, -0.25f, 0.25f, 0, 0.375f, -0.25f })]
    public void PlaysItsSamplesAndLoopsWithoutASeam(int sampleRate, int channels, int length, float[] expected)
    {
        WavClip clip = WavClip.Decode(Write(sampleRate, channels, 16384, -16384, 8192, 0));
        Assert.Equal(length, clip.Length);
        float[] heard = new float[2 * length];
        clip.Read(0, heard.AsSpan(0, 2));
        clip.Read(1, heard.AsSpan(2));
        Assert.Equal(expected, heard);
    }

    [Fact]
    public void RefusesWhatItCannotPlay()
    {
        byte[] file = Write(48000, 2, 1, 2, 3, 4);
        Assert.All([[], file[..20], file[..^1], Write(44100, 2, 1, 2), "RIFF1234WAVEfmt "u8.ToArray()], bad =>
            Assert.Throws<InvalidDataException>(() => WavClip.Decode(bad)));
    }

    private static byte[] Write(int sampleRate, int channels, params short[] samples)
    {
        using MemoryStream file = new();
        using BinaryWriter writer = new(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(46 + 2 * samples.Length);
        writer.Write("WAVEodd "u8);
        // The chunk declares one byte but two are written, because RIFF chunks are padded to an
        // even length.
        writer.Write(1);
        writer.Write((short)0);
        writer.Write("fmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(sampleRate);
        writer.Write(sampleRate * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(2 * samples.Length);
        Array.ForEach(samples, writer.Write);
        return file.ToArray();
    }
}
