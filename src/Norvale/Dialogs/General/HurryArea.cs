using Kiln;

namespace Norvale.Dialogs;

/// <summary>Fills a dialog behind its buttons, also while they wait. Whoever presses it has seen enough of what plays.</summary>
public sealed class HurryArea : TouchArea
{
    public HurryArea() => (Anchor, TakesInput) = (Anchor.Fill, true);

    /// <summary>What a press ends.</summary>
    public Tween? Show { get; set; }

    protected override void OnPress(Pointer pointer) => Show?.Complete(withSteps: true);
}
