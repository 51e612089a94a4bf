using System.Buffers.Binary;

namespace Kiln;

/// <summary>The packets of an Ogg file, which cuts them into pages.</summary>
internal sealed class OggPackets
{
    private const int HeadLength = 27;

    private readonly byte[] _bytes;
    private readonly List<int> _ends = [];

    /// <param name="bytes">The file. It becomes the packets, without a second copy: music is long.</param>
    public OggPackets(byte[] bytes)
    {
        _bytes = bytes;
        int end = 0;
        for (ReadOnlySpan<byte> file = bytes; file.Length > 0;)
        {
            if (file.Length < HeadLength || !file.StartsWith("OggS"u8) || file.Length < HeadLength + file[HeadLength - 1])
            {
                throw new InvalidDataException("The Ogg file is damaged.");
            }
            LastPosition = BinaryPrimitives.ReadInt64LittleEndian(file[6..]);
            ReadOnlySpan<byte> pieces = file.Slice(HeadLength, file[HeadLength - 1]);
            file = file[(HeadLength + pieces.Length)..];
            int begin = end;
            foreach (byte length in pieces)
            {
                end += length;
                if (length < byte.MaxValue) // a full piece goes on in the next one
                {
                    _ends.Add(end);
                }
            }
            if (end - begin > file.Length)
            {
                throw new InvalidDataException("The Ogg file is cut off.");
            }
            file[..(end - begin)].CopyTo(bytes.AsSpan(begin));
            file = file[(end - begin)..];
        }
    }

    public int Count => _ends.Count;

    /// <summary>How many samples there are up to the end.</summary>
    public long LastPosition { get; }

    public ReadOnlySpan<byte> this[int index] => _bytes.AsSpan((index == 0 ? 0 : _ends[index - 1]).._ends[index]);
}
