/*
 * Checks a WAV file once, then computes its sound on demand. Decode finds the format and the data
 * and keeps a slice of the file instead of a copy, so the caller must leave those bytes alone
 * afterwards. Read turns each position into a stored frame and converts only what is asked for; it
 * keeps no position of its own.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>A WAV file of 16-bit samples, kept in memory as it is. Half the sample rate is enough for soft music.</summary>
public sealed class WavClip : Clip
{
    private const float Unit = 1 / 32768f;

    private readonly ReadOnlyMemory<byte> _data;
    private readonly int _channels;
    private readonly int _stretch;

    private WavClip(ReadOnlyMemory<byte> data, int channels, int sampleRate)
    {
        (_data, _channels, _stretch) = (data, channels, SampleRate / sampleRate);
        // Counted at the full rate: 8000 bytes of stereo are 2000 frames, which at half the rate
        // make 4000 positions.
        Length = data.Length / sizeof(short) / channels * _stretch;
    }

    public override int Length { get; }

    public static WavClip Load(string path) => Decode(File.ReadAllBytes(path));

    public static WavClip Decode(ReadOnlyMemory<byte> file)
    {
        if (file.Length < 12 || !file.Span[..4].SequenceEqual("RIFF"u8) || !file.Span[8..12].SequenceEqual("WAVE"u8))
        {
            throw new InvalidDataException("This is no WAV file.");
        }
        ReadOnlySpan<byte> format = FindChunk(file, "fmt "u8, 16).Span;
        int channels = BinaryPrimitives.ReadInt16LittleEndian(format[2..]);
        int sampleRate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        int bits = BinaryPrimitives.ReadInt16LittleEndian(format[14..]);
        if (bits != 16 || channels is not (1 or 2) || sampleRate is not (SampleRate or SampleRate / 2))
        {
            throw new InvalidDataException($"{bits} bits, {channels} channels and {sampleRate} Hz do not play; 16 bits, 1 or 2 channels and {SampleRate} Hz or half of it do.");
        }
        return new WavClip(FindChunk(file, "data"u8, 0), channels, sampleRate);
    }

    public override void Read(int position, Span<float> stereo)
    {
        // The position plus half of stereo's length must not exceed Length, or the index runs past
        // the data.
        ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(_data.Span);
        for (int i = 0; i < stereo.Length; i += 2, position++)
        {
            (int frame, int part) = Math.DivRem(position, _stretch);
            stereo[i] = Sample(samples, frame, part, 0);
            // With one channel this is channel 0 again, so both sides get the same.
            stereo[i + 1] = Sample(samples, frame, part, _channels - 1);
        }
    }

    /// <summary>Between two stored samples it takes the middle; past the last one the first, so that loops have no seam.</summary>
    private float Sample(ReadOnlySpan<short> samples, int frame, int part, int channel)
    {
        int at = frame * _channels + channel;
        float sample = samples[at];
        if (part > 0)
        {
            int next = at + _channels;
            // In 4000 samples of stereo, the right one at 3999 would be followed by 4001, so
            // samples[1], the first right one, is taken.
            sample = (sample + samples[next < samples.Length ? next : channel]) / 2;
        }
        return sample * Unit;
    }

    private static ReadOnlyMemory<byte> FindChunk(ReadOnlyMemory<byte> file, ReadOnlySpan<byte> name, int leastLength)
    {
        for (int at = 12; at + 8 <= file.Length;)
        {
            int length = BinaryPrimitives.ReadInt32LittleEndian(file.Span[(at + 4)..]);
            // Subtracted, because at + 8 + length could overflow when the file gives a huge
            // length.
            if (length < 0 || length > file.Length - at - 8)
            {
                break;
            }
            if (file.Span.Slice(at, 4).SequenceEqual(name) && length >= leastLength)
            {
                return file.Slice(at + 8, length);
            }
            // Chunks begin at even places: one of 5 bytes takes up 8 + 5 + 1.
            at += 8 + length + length % 2;
        }
        throw new InvalidDataException("The WAV file is cut off.");
    }
}
