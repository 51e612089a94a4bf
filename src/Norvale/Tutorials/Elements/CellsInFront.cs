using Norvale.Looks;
using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>Cells of the crossword that stand in front of a darkened screen. They keep their places in the grid.</summary>
internal sealed class CellsInFront
{
    private readonly List<CrosswordCharacterController> _cells = [];

    public void Show(IEnumerable<CrosswordCharacterController> cells)
    {
        _cells.AddRange(cells);
        _cells.ForEach(static cell => cell.Layer = Layers.ShownByTutorial);
    }

    /// <param name="goodbye">For each cell that goes back, the last one first.</param>
    public void GoBack(Action<CrosswordCharacterController>? goodbye = null)
    {
        for (int i = _cells.Count - 1; i >= 0; i--)
        {
            _cells[i].Layer = null;
            goodbye?.Invoke(_cells[i]);
        }
        _cells.Clear();
    }
}
