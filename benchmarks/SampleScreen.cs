/*
 * Builds a fixed screen in its constructor: a background, crossword cells, a wheel of six letters,
 * four hint buttons and a counter. AddCells and AddWheel fill the public lists as they add the
 * nodes, so that a measurement can reach single cells, letters, hints or the trace and change
 * them. A Host must be current before it is made, since the art comes from its packaged files.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Benchmarks;

/// <summary>As many things as the game shows while it is played: scenery, a crossword, the wheel, hints, counters.</summary>
public sealed class SampleScreen : Node
{
    private const float CellSize = 70, Gap = 6;

    /// <summary>
    /// Seven rows of eight columns; a dot is a gap. AddCells relies on these sizes to centre the
    /// grid.
    /// </summary>
    private static readonly string[] Crossword = ["..ALERT.", "..R..A..", "..TRAVEL", ".T.A.E.A", ".E.VALET", "TALE...E", ".L......"];

    public SampleScreen()
    {
        Anchor = Anchor.Fill;
        Art scenery = Host.Current.Packaged.LoadArt("Textures/norway-1")!;
        Add(new Picture(scenery) { Anchor = Anchor.Fill, Fit = PictureFit.Cover });
        AddCells();
        AddWheel();
        foreach (string icon in (string[])["lamp", "finger", "parachute", "plane"])
        {
            // Hints.Count is still the number of earlier buttons: lamp and finger take the upper
            // row at -380, parachute and plane the lower at -528, left before right.
            HintButton hint = new(icon) { Position = new Vector2(Hints.Count % 2 == 0 ? -288 : 288, Hints.Count < 2 ? -380 : -528) };
            hint.ShowCount(3);
            Hints.Add(hint);
            Add(hint);
        }
        Add(new Counter("coin", hasPlus: true) { Anchor = Anchor.Top, Position = new Vector2(0, -64) });
    }

    public List<Node> Cells { get; } = [];

    public List<Label> Letters { get; } = [];

    public List<HintButton> Hints { get; } = [];

    public Line Trace { get; } = new() { Color = Theme.Coral };

    private void AddCells()
    {
        for (int row = 0; row < Crossword.Length; row++)
        {
            for (int column = 0; column < Crossword[row].Length; column++)
            {
                char letter = Crossword[row][column];
                if (letter == '.')
                {
                    continue;
                }
                // 3.5 and 3 are the middle column and row, and y falls as the row grows. Row 0,
                // column 2 lands at (-1.5 * 76, 3 * 76 + 228) = (-114, 456).
                Picture cell = new(Plates.FoundCell)
                {
                    Size = new Vector2(CellSize),
                    Position = new Vector2(column - 3.5f, 3 - row) * (CellSize + Gap) + new Vector2(0, 228),
                    Children = { new Label(Texts.Cell(CellSize, Theme.White), $"{letter}") },
                };
                Cells.Add(cell);
                Add(cell);
            }
        }
    }

    private void AddWheel()
    {
        Node wheel = new Picture(Plates.Wheel) { Size = new Vector2(400), Position = new Vector2(0, -396), Children = { Trace } };
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6);
            // Sine goes to x and cosine to y, so letter 0 stands at (0, 143) and letter 1, 60
            // degrees on, at about (124, 72).
            Letters.Add(new Label(Texts.Wheel, $"{"TRAVEL"[i]}") { Position = 143 * new Vector2(sin, cos) });
            wheel.Add(Letters[i]);
        }
        Add(wheel);
    }
}
