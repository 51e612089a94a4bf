using System.Buffers.Binary;
using Concentus;
using Concentus.Structs;

namespace Kiln;

/// <summary>
/// Music from an Opus file, about a twentieth of its size as bare samples. The file lies in memory and is unpacked piece by
/// piece while it plays, so the device's thread never waits for a disk.
/// </summary>
public sealed class OpusClip : Clip
{
    /// <summary>After a jump, the decoder needs these many packets to sound right.</summary>
    private const int PacketsToSettle = 4;

    private readonly OggPackets _packets;
    private readonly int _skipped, _packetLength;

    private Reader _reader;

    /// <summary>Made when it is needed: a clip that starts over still fades away where it was.</summary>
    private Reader? _otherReader;

    private OpusClip(OggPackets packets)
    {
        ReadOnlySpan<byte> head = packets.Count > 2 ? packets[0] : default;
        if (head.Length < 19 || !head.StartsWith("OpusHead"u8) || head[18] != 0)
        {
            throw new InvalidDataException("This is no Opus file with one or two channels.");
        }
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
        _packets = packets;
        _skipped = BinaryPrimitives.ReadUInt16LittleEndian(head[10..]);
        _packetLength = OpusPacketInfo.GetNumSamples(packets[2], SampleRate);
        _reader = new Reader(packets, _packetLength);
        Length = (int)Math.Clamp(packets.LastPosition - _skipped, 0, (long)(packets.Count - 2) * _packetLength - _skipped);
        _reader.Unpack(0); // the first time takes longest, and nobody listens yet
    }

    public override int Length { get; }

    public static OpusClip Load(string path) => new(new OggPackets(File.ReadAllBytes(path)));

    public static OpusClip Decode(ReadOnlySpan<byte> file) => new(new OggPackets(file.ToArray()));

    public override void Read(int position, Span<float> stereo)
    {
        for (position += _skipped; stereo.Length > 0;)
        {
            (int packet, int at) = Math.DivRem(position, _packetLength);
            if (!_reader.IsNear(packet))
            {
                (_reader, _otherReader) = (_otherReader ?? new Reader(_packets, _packetLength), _reader);
            }
            Span<float> ready = _reader.Unpack(packet).AsSpan(2 * at);
            ready = ready[..Math.Min(ready.Length, stereo.Length)];
            ready.CopyTo(stereo);
            stereo = stereo[ready.Length..];
            position += ready.Length / 2;
        }
    }

    /// <summary>Unpacks one packet after the other. To jump costs it some more.</summary>
    private sealed class Reader(OggPackets packets, int packetLength)
    {
        private readonly IOpusDecoder _decoder = OpusCodecFactory.CreateDecoder(SampleRate, 2);
        private readonly float[] _unpacked = new float[2 * packetLength];
        private int _current = -1;

        public bool IsNear(int packet) => packet == _current || packet == _current + 1;

        public float[] Unpack(int packet)
        {
            int first = _current + 1;
            if (!IsNear(packet))
            {
                _decoder.ResetState();
                first = Math.Max(0, packet - PacketsToSettle);
            }
            for (; first <= packet; first++)
            {
                // Two packets before the sound tell what it is.
                _decoder.Decode(packets[first + 2], _unpacked, packetLength, false);
            }
            _current = packet;
            return _unpacked;
        }
    }
}
