/*
 * Draws version 4 GUIDs from the caller's Random, so equal seeds repeat them.
 */
namespace Kiln;

public static class Dice
{
    extension(Random random)
    {
        /// <summary>A unique identifier.</summary>
        public Guid NextGuid()
        {
            Span<byte> bytes = stackalloc byte[16];
            random.NextBytes(bytes);
            bytes[6] = (byte)(bytes[6] & 0x0F | 0x40); // of the random kind
            bytes[8] = (byte)(bytes[8] & 0x3F | 0x80);
            // Big-endian keeps byte 6 ahead of byte 7, so its 4 leads the third group.
            return new Guid(bytes, bigEndian: true);
        }
    }
}
