/*
 * Draws one row of an event tutorial, with an illustration and a label beside it. The static
 * methods build single crossword cells, and Show puts the nodes it is given into the illustration;
 * ShowIcon goes the same way with one large picture. The caller writes the sentence into
 * Description itself.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Dialogs;

/// <summary>One thing to know about an event: a little picture, and a sentence beside it.</summary>
public sealed class SimpleEventsTutorialStep : Picture
{
    private const float CellSize = 56, IconSize = 112;

    private readonly Row _illustration = new() { Position = new Vector2(-150, 0), Spacing = 6 };

    public SimpleEventsTutorialStep() : base(Plates.Inset)
    {
        Size = new Vector2(Theme.ContentWidth, 144);
        Description = new Label(Texts.Speech)
        {
            Anchor = Anchor.Left,
            Pivot = new Vector2(0, 0.5f),
            Position = new Vector2(220, 0),
            Size = new Vector2(284, 128),
            Alignment = new Vector2(0, 0.5f),
        };
        Add(_illustration, Description);
    }

    public Label Description { get; }

    public void ShowIcon(Art? icon) => Show(Icon(icon, IconSize));

    /// <summary>Cells of a crossword.</summary>
    public void Show(params ReadOnlySpan<Node> cells)
    {
        // What an earlier call put there is destroyed first, so a step that is filled again does
        // not gather cells.
        _illustration.DestroyChildren();
        _illustration.Add(cells);
    }

    public static Picture LetterCell(string letter) => Cell(Plates.FoundCell, new Label(Texts.Cell(CellSize, Theme.White), letter));

    /// <summary>On which something waits.</summary>
    public static Picture IconCell(Art plate, Art? icon) => Cell(plate, Icon(icon, CellSize * 0.78f));

    private static Picture Cell(Art plate, Node content)
    {
        content.Position = new Vector2(0, 1);
        return new Picture(plate) { Size = new Vector2(CellSize), Children = { content } };
    }

    /// <summary>
    /// The icon stays inside a square. In a cell its side is 56 * 0.78 = 43.68, which leaves a rim
    /// of about 6 around it.
    /// </summary>
    private static Picture Icon(Art? icon, float size) => new() { Art = icon, Size = new Vector2(size), Fit = PictureFit.Inside };
}
