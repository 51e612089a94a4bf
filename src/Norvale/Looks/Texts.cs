using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>How the game writes. Five sizes: 22, 28, 34, 44 and 52.</summary>
public static class Texts
{
    private const float Fat = 0.012f;

    private static readonly SKTypeface Bold = Assets.Typeface("Inter-Bold.ttf");
    private static readonly SKTypeface SemiBold = Assets.Typeface("Inter-SemiBold.ttf");

    public static readonly TextStyle Caption = new(SemiBold, 22, Theme.SoftInk);

    /// <summary>Chips, badges and tags.</summary>
    public static readonly TextStyle Chip = new(Bold, 22, Theme.White);

    /// <summary>Running text: lines 40 apart, broken where the room ends.</summary>
    public static readonly TextStyle Body = new(SemiBold, 28, Theme.SoftInk) { ShrinksTo = 1, LineHeight = 40 / 28f };

    /// <summary>What the guide says.</summary>
    public static readonly TextStyle Speech = Body with { Color = Theme.Ink };
    public static readonly TextStyle Link = new(Bold, 28, Theme.SkyEdge);

    /// <summary>Small buttons, counters, prices.</summary>
    public static readonly TextStyle Small = new(Bold, 28, Theme.Ink);

    /// <summary>Rows, wide buttons, amounts in cells.</summary>
    public static readonly TextStyle Row = new(Bold, 34, Theme.Ink) { Boldness = Fat, LineHeight = 1.15f };
    public static readonly TextStyle Title = new(Bold, 44, Theme.Ink) { Boldness = Fat };

    /// <summary>The main button and ribbons.</summary>
    public static readonly TextStyle Main = new(Bold, 52, Theme.Ink) { Boldness = Fat, LineHeight = 1.1f };

    /// <summary>The word that is being traced. Its rim has the color of the strip: it shows when the letters fly over light cells.</summary>
    public static readonly TextStyle Strip = new(Bold, 44, Theme.White)
    {
        Boldness = Fat,
        LetterSpacing = 10 / 44f,
        OutlineColor = Theme.Rgb(0xEB5934),
        OutlineWidth = 2.5f,
    };

    public static readonly TextStyle Wheel = new(Bold, 64, Theme.Ink) { Boldness = Fat };

    /// <summary>White letters with a thick rim, on colored cloth. The rim takes the color of the cloth's edge.</summary>
    public static readonly TextStyle Praise = new(Bold, 52, Theme.White) { Boldness = Fat, OutlineWidth = 4.5f, ShadowDrop = 3 };

    /// <summary>The letter in a cell of the crossword.</summary>
    public static TextStyle Cell(float cellSize, SKColor color) => new(Bold, cellSize * 0.62f, color) { Boldness = Fat };

    /// <summary>The game's name, on an arc.</summary>
    public static TextArt Logo(string name) => Lettering(name, 116, 1150);

    /// <summary>A name that welcomes: thick paper letters with a coral side and an ink rim.</summary>
    public static TextArt Lettering(string text, float size, float? radius = null)
    {
        TextStyle style = new(Bold, size, Theme.White)
        {
            Boldness = 0.035f,
            LetterSpacing = 0.038f,
            Gradient = new CornerColors(Theme.White, Theme.Rgb(0xFFDC94)),
        };
        return new TextArt(
            text,
            style,
            radius,
            new TextRim(Theme.Scrim.WithAlpha(90), size * 0.1f, Drop: 16, Blur: 10),
            new TextRim(Theme.Ink, size * 0.1f, Depth: 10),
            new TextRim(Theme.Coral, size * 0.035f, Drop: 5));
    }
}
