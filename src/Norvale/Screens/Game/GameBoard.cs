using System.Numerics;
using Kiln;

namespace Norvale.Screens;

/// <summary>The wheel stands at the bottom, and the crossword has all the room above it. A wide window has them side by side.</summary>
public sealed class GameBoard : Group
{
    /// <summary>From this width for each height on, a window is wide.</summary>
    private const float WideShape = 6 / 5f;

    /// <summary>In a very wide window crossword and wheel stay together.</summary>
    private const float WidestColumn = 900;

    private const float MostCellSize = 70, MostCellSizeInWideWindow = 98;

    private readonly CrosswordController _crossword;
    private readonly Node _controls;

    public GameBoard(CrosswordController crossword, Node controls)
    {
        (_crossword, _controls) = (crossword, controls);
        Add(crossword, controls);
    }

    protected override Vector2 Measure() => _controls.PreferredSize;

    protected override void Arrange(Box area)
    {
        Vector2 controls = _controls.PreferredSize;
        bool isWide = Size.X >= Size.Y * WideShape;
        _crossword.MostCellSize = isWide ? MostCellSizeInWideWindow : MostCellSize;
        if (!isWide)
        {
            _controls.Scale = Vector2.One;
            Put(_controls, area.Min + new Vector2((area.Size.X - controls.X) / 2, 0), controls);
            Vector2 free = new(MathF.Min(area.Size.X, controls.X - Padding.Left - Padding.Right), area.Size.Y - controls.Y);
            Put(_crossword, area.Min + new Vector2((area.Size.X - free.X) / 2, controls.Y), free, fillsSlot: true);
            return;
        }
        float column = MathF.Min(Size.X / 2, WidestColumn), middle = area.Center.X;
        _controls.Scale = new Vector2(column / controls.X);
        Put(_controls, new Vector2(middle + (column - controls.X) / 2, area.Center.Y - controls.Y / 2), controls);
        Put(_crossword, new Vector2(middle - column + Padding.Left, area.Min.Y), new Vector2(column - Padding.Left - Padding.Right, area.Size.Y), fillsSlot: true);
    }
}
