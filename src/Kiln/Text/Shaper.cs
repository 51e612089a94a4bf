/*
 * Turns a string into runs of glyphs, measured in fractions of the type size, and keeps one shaper
 * per typeface for the life of the program. Shape first tries the whole text in its own typeface
 * through ShapeAlone. Only when a glyph is missing does it cut the text into runs, pick a typeface
 * for each through FindTypeface, and let that typeface's shaper do the run. Starts are UTF-16
 * indices into the text given to Shape, so each step has to keep them in line with it. The two
 * static dictionaries are shared by all callers and touched only under their own locks.
 */
using System.Globalization;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Kiln;

/// <summary>Turns text into glyphs, with the kerning and the accents of their typeface.</summary>
internal sealed class Shaper
{
    /// <summary>What typefaces show for letters that they do not have.</summary>
    private const ushort MissingGlyph = 0;

    private static readonly Dictionary<SKTypeface, Shaper> Made = [];
    private static readonly Dictionary<(SKTypeface, Rune), SKTypeface> Substitutes = [];
    private static readonly Feature[] PlainDigits = [];
    private static readonly Feature[] EvenDigits = [new Feature(new Tag('t', 'n', 'u', 'm'))];

    private readonly SKTypeface _typeface;
    private readonly Font _font;
    private readonly float _unitsPerEm;

    private Shaper(SKTypeface typeface)
    {
        _typeface = typeface;
        using SKStreamAsset file = typeface.OpenStream(out int index);
        byte[] bytes = new byte[file.Length];
        file.Read(bytes, bytes.Length);
        // HarfBuzz reads straight from this array, so it must not move. The pin is freed when the
        // last reference to the blob goes, and the font still holds one through its face after
        // this constructor ends.
        GCHandle pin = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        using Blob blob = new(pin.AddrOfPinnedObject(), bytes.Length, MemoryMode.ReadOnly, pin.Free);
        using Face face = new(blob, index);
        _unitsPerEm = face.UnitsPerEm;
        _font = new Font(face);
        // Shapes with the fields set above, so it has to come last.
        SpaceWidth = ShapeAlone(" ", hasEvenDigits: false).Width;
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

    /// <summary>In one piece, unless some letters must come from other typefaces of the system.</summary>
    public ShapedText[] Shape(string text, bool hasEvenDigits)
    {
        if (text.AsSpan().ContainsAny('\t', '\r'))
        {
            // One character for one, so Starts still fit the caller's text.
            text = text.Replace('\t', ' ').Replace('\r', ' ');
        }
        ShapedText whole = ShapeAlone(text, hasEvenDigits);
        return whole.Glyphs.Contains(MissingGlyph) ? [.. ShapeWithOthers(text, hasEvenDigits)] : [whole];
    }

    private IEnumerable<ShapedText> ShapeWithOthers(string text, bool hasEvenDigits)
    {
        int[] characters = StringInfo.ParseCombiningCharacters(text);
        // Half a character is left where a text was cut at a fixed length.
        SKTypeface[] typefaces = [.. characters.Select(start => FindTypeface(Rune.TryGetRuneAt(text, start, out Rune letter) ? letter : Rune.ReplacementChar))];
        // Neighbours with the same typeface stay together, which keeps the kerning between them.
        // With characters at 0, 1 and 3 in typefaces A, B and B, the runs are 0..1 and 1..end, and
        // places 0 and 2 of the second become 1 and 3.
        for (int first = 0, next; first < characters.Length; first = next)
        {
            for (next = first + 1; next < characters.Length && typefaces[next] == typefaces[first];)
            {
                next++;
            }
            int start = characters[first], end = next < characters.Length ? characters[next] : text.Length;
            ShapedText part = For(typefaces[first]).ShapeAlone(text[start..end], hasEvenDigits);
            yield return part with { Starts = [.. part.Starts.Select(place => place + start)] };
        }
    }

    /// <summary>
    /// The first rune decides for the whole character; accents after it go along.
    /// </summary>
    private SKTypeface FindTypeface(Rune letter)
    {
        if (_font.TryGetNominalGlyph((uint)letter.Value, out _))
        {
            return _typeface;
        }
        lock (Substitutes)
        {
            if (!Substitutes.TryGetValue((_typeface, letter), out SKTypeface? substitute))
            {
                // If the system has no match, this typeface itself is remembered: the search is
                // not repeated, and the missing glyph shows.
                substitute = SKFontManager.Default.MatchCharacter(null, _typeface.FontStyle, null, letter.Value) ?? _typeface;
                Substitutes.Add((_typeface, letter), substitute);
            }
            return substitute;
        }
    }

    private ShapedText ShapeAlone(string text, bool hasEvenDigits)
    {
        using HarfBuzzSharp.Buffer buffer = new();
        buffer.AddUtf16(text);
        // Sets direction and script from the text. Right-to-left glyphs come out in visual order,
        // so their Starts fall instead of rising.
        buffer.GuessSegmentProperties();
        lock (_font)
        {
            _font.Shape(buffer, hasEvenDigits ? EvenDigits : PlainDigits);
        }
        ReadOnlySpan<GlyphInfo> infos = buffer.GetGlyphInfoSpan();
        ReadOnlySpan<GlyphPosition> positions = buffer.GetGlyphPositionSpan();
        ShapedText shaped = new(_typeface, new ushort[infos.Length], new float[infos.Length], new Vector2[infos.Length], new int[infos.Length]);
        for (int i = 0; i < infos.Length; i++)
        {
            shaped.Glyphs[i] = (ushort)infos[i].Codepoint;
            // The font has no scale set, so positions are in its own units: 500 of 1000 per em
            // gives 0.5.
            shaped.Advances[i] = positions[i].XAdvance / _unitsPerEm;
            shaped.Offsets[i] = new Vector2(positions[i].XOffset, positions[i].YOffset) / _unitsPerEm;
            shaped.Starts[i] = (int)infos[i].Cluster;
        }
        return shaped;
    }
}

/// <summary>
/// Glyphs of one typeface in their order, with how far each leads on and how far it stands off its place; y points up.
/// Lengths are fractions of the type size.
/// </summary>
/// <param name="Starts">Where in the text the characters of each glyph begin.</param>
internal readonly record struct ShapedText(SKTypeface Typeface, ushort[] Glyphs, float[] Advances, Vector2[] Offsets, int[] Starts)
{
    public float Width => Advances.Sum();

    /// <summary>
    /// Starts are not rebased; they still count from the beginning of the text.
    /// </summary>
    public ShapedText this[Range glyphs] => new(Typeface, Glyphs[glyphs], Advances[glyphs], Offsets[glyphs], Starts[glyphs]);
}
