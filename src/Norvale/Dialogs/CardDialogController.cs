using Kiln;
using Norvale.Looks;
using Norvale.Modules.Animations;
using Norvale.Services.Ads;

namespace Norvale.Dialogs;

/// <summary>A dialog on the game's paper, which pops up over a darkened screen.</summary>
public abstract class CardDialogController : BaseDialogController
{
    protected DialogCard Card
    {
        get;
        init
        {
            field = value;
            Traits.Add(new BannerSwitchDialogComponent());
            value.Traits.Add(new DialogCardAnimation());
            value.CloseButton?.Clicked += CloseDialog;
            Add(new Scrim { Traits = { new SimpleFadeDialogElementAnimation { AnimationDurationScaler = Theme.ScrimTime } } }, value);
        }
    } = null!;

    /// <summary>Over the darkened screen, but below the paper.</summary>
    protected void AddBehindCard(params ReadOnlySpan<Node> nodes)
    {
        foreach (Node node in nodes)
        {
            Add(node);
            node.SiblingIndex = Card.SiblingIndex;
        }
    }
}
