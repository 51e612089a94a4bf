/*
 * Draws the moving letters straight onto a raster surface, to be timed beside an engine that shows
 * the same scene. The constructor does the work that need not be repeated: it makes text blobs for
 * A to Z, measures them and renders the tile into an image. Draw then places these for a frame
 * number. Its positions and scales come from Orbit, which is static so that the other side of a
 * comparison can follow the same motion.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Norvale.Benchmarks;

/// <summary>The lower limit: letters on tiles with nothing but SkiaSharp, each shaped once and each tile painted once.</summary>
public sealed class BareLetters : IDisposable
{
    public const int Count = 150;
    public const float TileSize = 70;

    /// <summary>
    /// Draw rounds the tile's place to whole pixels, so nearest sampling copies its pixels without
    /// blending neighbours.
    /// </summary>
    private static readonly SKSamplingOptions WholePixels = new(SKFilterMode.Nearest);

    /// <summary>
    /// Its middle, (360, 640), is the origin of Orbit's coordinates in Draw. Another size needs
    /// other numbers there.
    /// </summary>
    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(720, 1280, SKColorType.Bgra8888, SKAlphaType.Opaque));
    private readonly SKPaint _face;
    private readonly SKPaint _outline;
    private readonly SKTextBlob[] _letters;
    private readonly float[] _widths;
    private readonly float _drop;
    private readonly SKPicture _tileCalls;
    private readonly SKImage _tile;

    public BareLetters(TextStyle style, Art tile)
    {
        SKFont font = new(style.Typeface, style.Size) { Edging = SKFontEdging.Antialias, Subpixel = true };
        string[] letters = [.. Enumerable.Range('A', 26).Select(static letter => $"{(char)letter}")];
        _letters = [.. letters.Select(letter => SKTextBlob.Create(letter, font)!)];
        _widths = [.. letters.Select(letter => font.MeasureText(letter))];
        // Text is drawn from its baseline, so moving that down by half the height of a capital
        // centres the letter. CapHeight is a share of the size: 0.7 at size 64 would give 22.4.
        _drop = style.Size * style.CapHeight / 2;
        _face = new SKPaint { IsAntialias = true, Color = style.Color };
        // A stroke lies half inside the glyph's edge, so it needs twice the width: an outline of 5
        // takes a stroke of 10.
        _outline = new SKPaint
        {
            IsAntialias = true,
            Color = style.OutlineColor,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 2 * style.OutlineWidth,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using SKPictureRecorder recorder = new();
        // Leaves 20 on each side for what the art paints beyond its box. This gives the 110 pixels
        // of the surface below: 70 + 2 * 20.
        tile.Draw(recorder.BeginRecording(new SKRect(-20, -20, TileSize + 20, TileSize + 20)), new Vector2(TileSize));
        _tileCalls = recorder.EndRecording();
        using SKSurface surface = SKSurface.Create(new SKImageInfo(110, 110, SKColorType.Bgra8888, SKAlphaType.Premul));
        surface.Canvas.DrawPicture(_tileCalls, 20, 20);
        _tile = surface.Snapshot();
    }

    /// <summary>Where a letter is in a frame, and how large.</summary>
    public static (Vector2 Place, float Scale) Orbit(int letter, int frame) => (
        new Vector2(letter % 15 * 42 - 310, 580 - letter / 15 * 110)
            + 20 * new Vector2(MathF.Sin(frame * 0.05f + letter), MathF.Cos(frame * 0.07f + letter)),
        1 + 0.15f * MathF.Sin(frame * 0.1f + letter));

    public void Draw(int frame, bool hasTiles, bool grows, bool turns)
    {
        SKCanvas canvas = _surface.Canvas;
        canvas.Clear(SKColors.Black);
        // Orbit counts from the middle with y upwards, the canvas from the top left with y
        // downwards. Letter 0 in frame 0 is at (-310, 600), which becomes (50, 40).
        for (int i = 0; i < Count; i++)
        {
            (Vector2 place, float scale) = Orbit(i, frame);
            (float x, float y, int letter) = (360 + place.X, 640 - place.Y, i % 26);
            if (hasTiles)
            {
                // Takes off the image's margin of 20 after rounding: a letter at x = 360 has its
                // tile from 325 and the image from 305.
                canvas.DrawImage(_tile, MathF.Round(x - TileSize / 2) - 20, MathF.Round(y - TileSize / 2) - 20, WholePixels);
            }
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(grows ? scale : 1);
            canvas.RotateDegrees(turns ? -frame * 3 - i : 0);
            // The outline goes first, because its stroke also covers the inside of the glyph, and
            // the face has to end up on top.
            canvas.DrawText(_letters[letter], -_widths[letter] / 2, _drop, _outline);
            canvas.DrawText(_letters[letter], -_widths[letter] / 2, _drop, _face);
            canvas.Restore();
        }
    }

    public void Dispose() => _surface.Dispose();
}
