/*
 * A fixed box keeps digits evenly spaced, while MilesView sets the label's text and switches the
 * cell on or off.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Screens;

/// <summary>One digit of the miles.</summary>
public sealed class MilesCounterCell : Node
{
    public MilesCounterCell()
    {
        Size = new Vector2(19, 40);
        Add(Label = new Label(Texts.Small) { MaxWidth = float.PositiveInfinity });
    }

    public Label Label { get; }
}
