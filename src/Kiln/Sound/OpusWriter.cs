/*
 * Encodes samples with Concentus and wraps the packets in Ogg pages, all in memory. Write has the
 * two head pages written before the sound, an order that OpusClip counts on. WritePage numbers
 * each page and appends it to the instance's one stream, so an instance serves a single file.
 */
using System.Buffers.Binary;
using System.Text;
using Concentus;
using Concentus.Enums;

namespace Kiln;

/// <summary>Makes the files that <see cref="OpusClip"/> plays. The same sound always gives the same file.</summary>
public sealed class OpusWriter
{
    /// <summary>
    /// 960 samples last 20 ms. A packet of 1275 bytes needs six length bytes, five of 255 and a 0,
    /// so 40 packets need 240 at most, and that count fits into the page's single byte for it.
    /// </summary>
    private const int PacketLength = 960, MostPacketBytes = 1275, PacketsInPage = 40;
    private const byte FirstPage = 2, LastPage = 4;

    private readonly MemoryStream _file = new();
    private int _pages;

    private OpusWriter()
    {
    }

    /// <param name="samples">48,000 a second, -1 to 1; with two channels left and right in turns.</param>
    /// <param name="loops">The end will be followed by the beginning, so it is written as if it were.</param>
    public static byte[] Write(ReadOnlySpan<float> samples, int channels, int bitsPerSecond = 96000, bool loops = false)
    {
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        IOpusEncoder encoder = OpusCodecFactory.CreateEncoder(Clip.SampleRate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        (encoder.Bitrate, encoder.UseVBR) = (bitsPerSecond, true);
        int length = samples.Length / channels;
        OpusWriter writer = new();
        writer.WriteHeads(channels, encoder.Lookahead);
        writer.WriteSound(encoder, samples, length, loops);
        return writer._file.ToArray();
    }

    private void WriteHeads(int channels, int skipped)
    {
        byte[] head = [.. "OpusHead"u8, 1, (byte)channels, 0, 0, 0, 0, 0, 0, 0, 0, 0];
        BinaryPrimitives.WriteUInt16LittleEndian(head.AsSpan(10), (ushort)skipped);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(12), Clip.SampleRate);
        WritePage([head], 0, FirstPage);
        WritePage([[.. "OpusTags"u8, 4, 0, 0, 0, .. Encoding.ASCII.GetBytes("Kiln"), 0, 0, 0, 0]], 0, 0);
    }

    private void WriteSound(IOpusEncoder encoder, ReadOnlySpan<float> samples, int length, bool loops)
    {
        // The encoder's output lags by its lookahead, so that much more goes in to get the last
        // samples out; the player skips as much at the start.
        int total = encoder.Lookahead + length, channels = encoder.NumChannels;
        float[] piece = new float[PacketLength * channels];
        byte[] packed = new byte[MostPacketBytes];
        List<byte[]> page = [];
        for (int written = 0; written < total;)
        {
            for (int i = 0; i < piece.Length; i++)
            {
                int at = written * channels + i;
                piece[i] = at < samples.Length ? samples[at] : loops ? samples[at % samples.Length] : 0;
            }
            page.Add(packed[..encoder.Encode(piece, PacketLength, packed, packed.Length)]);
            written += PacketLength;
            if (page.Count == PacketsInPage || written >= total)
            {
                // With a lookahead of 312 and 1000 samples, two packets hold 1920, but the last
                // page says 1312. OpusClip takes 312 off and plays exactly 1000.
                WritePage(page, Math.Min(written, total), written >= total ? LastPage : (byte)0);
                page.Clear();
            }
        }
    }

    private void WritePage(List<byte[]> packets, long position, byte kind)
    {
        // A length below 255 ends a packet: 600 bytes give 255, 255, 90, and 510 give 255, 255, 0.
        // Without that 0, the next packet would be joined on.
        byte[] pieces = [.. packets.SelectMany(static packet => Enumerable.Repeat(byte.MaxValue, packet.Length / 255).Append((byte)(packet.Length % 255)))];
        byte[] page = [.. "OggS"u8, 0, kind, .. new byte[20], (byte)pieces.Length, .. pieces, .. packets.SelectMany(static packet => packet)];
        BinaryPrimitives.WriteInt64LittleEndian(page.AsSpan(6), position);
        BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(14), 1);
        BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(18), _pages++);
        // This comes last: it covers the finished page, with its own four bytes still zero.
        BinaryPrimitives.WriteUInt32LittleEndian(page.AsSpan(22), Checksum(page));
        _file.Write(page);
    }

    /// <summary>
    /// Ogg's CRC takes the highest bit first, starts at 0 and is not inverted at the end, so the
    /// CRC-32 of zip files gives another number.
    /// </summary>
    private static uint Checksum(byte[] page)
    {
        uint sum = 0;
        foreach (byte value in page)
        {
            sum ^= (uint)value << 24;
            for (int bit = 0; bit < 8; bit++)
            {
                sum = (sum << 1) ^ ((sum >> 31) * 0x04c11db7);
            }
        }
        return sum;
    }
}
