using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Kiln;

/// <summary>Turns text into the glyphs of a typeface, with its kerning. Lengths are fractions of the type size.</summary>
internal sealed class Shaper
{
    private static readonly Dictionary<SKTypeface, Shaper> Made = [];
    private static readonly Feature[] PlainDigits = [];
    private static readonly Feature[] EvenDigits = [new Feature(new Tag('t', 'n', 'u', 'm'))];

    private readonly Font _font;
    private readonly float _unitsPerEm;

    private Shaper(SKTypeface typeface)
    {
        using SKStreamAsset file = typeface.OpenStream(out int index);
        byte[] bytes = new byte[file.Length];
        file.Read(bytes, bytes.Length);
        GCHandle pin = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        using Blob blob = new(pin.AddrOfPinnedObject(), bytes.Length, MemoryMode.ReadOnly, pin.Free);
        using Face face = new(blob, index);
        _unitsPerEm = face.UnitsPerEm;
        _font = new Font(face);
        SpaceWidth = Shape(" ", hasEvenDigits: false).Width;
    }

    public float SpaceWidth { get; }

    public static Shaper For(SKTypeface typeface)
    {
        lock (Made)
        {
            if (!Made.TryGetValue(typeface, out Shaper? shaper))
            {
                Made.Add(typeface, shaper = new Shaper(typeface));
            }
            return shaper;
        }
    }

    public ShapedText Shape(string text, bool hasEvenDigits)
    {
        using HarfBuzzSharp.Buffer buffer = new();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        lock (_font)
        {
            _font.Shape(buffer, hasEvenDigits ? EvenDigits : PlainDigits);
        }
        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> positions = buffer.GetGlyphPositionSpan();
        ushort[] glyphs = new ushort[infos.Length];
        float[] advances = new float[infos.Length];
        float[] offsets = new float[infos.Length];
        for (int i = 0; i < glyphs.Length; i++)
        {
            glyphs[i] = (ushort)infos[i].Codepoint;
            advances[i] = positions[i].XAdvance / _unitsPerEm;
            offsets[i] = positions[i].XOffset / _unitsPerEm;
        }
        return new ShapedText(glyphs, advances, offsets);
    }
}
