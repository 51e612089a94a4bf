using Kiln;
using QuenMark.Utils.KilnData;

namespace QuenMark.Utils;

/// <summary>Keeps the text of a label clear, and lets the label itself be.</summary>
public sealed class TextMarginSafeAreaSupport : BaseSafeAreaComponent
{
    /// <summary>The node that it sits on, unless another one is given.</summary>
    public Label Text
    {
        get => field ?? (Label)Node;
        init;
    }

    protected override void Calculate()
    {
        Insets margins = Text.Margins;
        Text.Margins = new Insets(
            TryGetInset(Direction.Left, out float left) ? Offset + left : margins.Left,
            TryGetInset(Direction.Right, out float right) ? Offset + right : margins.Right,
            TryGetInset(Direction.Up, out float top) ? Offset + top : margins.Top,
            TryGetInset(Direction.Down, out float bottom) ? Offset + bottom : margins.Bottom);
    }
}
