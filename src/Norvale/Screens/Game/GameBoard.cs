using System.Numerics;
using Kiln;

namespace Norvale.Screens;

/// <summary>The wheel stands at the bottom; the crossword has all the room above it.</summary>
public sealed class GameBoard : Group
{
    private readonly Node _crossword;
    private readonly Node _controls;

    public GameBoard(Node crossword, Node controls)
    {
        (_crossword, _controls) = (crossword, controls);
        Add(crossword, controls);
    }

    protected override Vector2 Measure() => _controls.PreferredSize;

    protected override void Arrange(Box area)
    {
        Vector2 controls = _controls.PreferredSize;
        Put(_controls, area.Min + new Vector2((area.Size.X - controls.X) / 2, 0), controls);
        Put(_crossword, area.Min + new Vector2(0, controls.Y), area.Size - new Vector2(0, controls.Y), fillsSlot: true);
    }
}
