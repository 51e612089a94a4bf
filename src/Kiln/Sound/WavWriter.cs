/*
 * Puts a 44-byte header before the samples, which become 16-bit numbers; channels and rate are
 * written as given.
 */
using System.Text;

namespace Kiln;

/// <summary>Makes the files that <see cref="WavClip"/> plays.</summary>
public static class WavWriter
{
    /// <param name="samples">-1 to 1; with two channels left and right in turns.</param>
    public static byte[] Write(ReadOnlySpan<float> samples, int channels, int sampleRate)
    {
        using MemoryStream file = new();
        using BinaryWriter writer = new(file, Encoding.ASCII);
        writer.Write("RIFF"u8);
        // Counts what follows this number: 36 more bytes of header, then the samples.
        writer.Write(36 + sizeof(short) * samples.Length);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(sampleRate);
        writer.Write(sampleRate * channels * sizeof(short));
        writer.Write((short)(channels * sizeof(short)));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(sizeof(short) * samples.Length);
        foreach (float sample in samples)
        {
            // 1 becomes 32767 and -1 becomes -32767. Without the clamp, a louder sample could wrap
            // round to the other sign.
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
        }
        return file.ToArray();
    }
}
