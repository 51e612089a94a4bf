using Kiln;
using Norvale.Looks;
using Norvale.Modules;

namespace Norvale.Dialogs;

/// <summary>A dialog on the game's paper, which pops up over the darkened scenery. The screen below does not distract.</summary>
public abstract class CardDialogController : BaseDialogController
{
    protected DialogCard Card
    {
        get;
        init
        {
            field = value;
            value.Traits.Add(new DialogCardAnimation());
            value.CloseButton?.Clicked += CloseDialog;
            CoverScreen();
            Add(value);
        }
    } = null!;

    /// <summary>Over the scenery, but below the paper.</summary>
    protected void AddBehindCard(params ReadOnlySpan<Node> nodes)
    {
        foreach (Node node in nodes)
        {
            Add(node);
            node.SiblingIndex = Card.SiblingIndex;
        }
    }
}
