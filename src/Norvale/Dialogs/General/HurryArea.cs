using System.Numerics;
using Kiln;

namespace Norvale.Dialogs;

/// <summary>Fills a dialog behind its buttons, also while they wait. Whoever presses it has seen enough of what plays.</summary>
public sealed class HurryArea : TouchArea
{
    private bool _isMeantForButton;

    public HurryArea() => (Anchor, TakesInput) = (Anchor.Fill, true);

    /// <summary>What a press ends.</summary>
    public Tween? Show { get; set; }

    /// <summary>Whoever presses a button that is coming in, and so only hurries it, presses again at once.</summary>
    protected override bool BeginsDoubleClick => !_isMeantForButton;

    protected override void OnPress(Pointer pointer)
    {
        _isMeantForButton = Parent!.FindAll<Button>().Exists(button => IsSeenAt(pointer.Position, button));
        Show?.Complete(withSteps: true);
    }

    private static bool IsSeenAt(Vector2 place, Button button)
    {
        float alpha = 1;
        for (Node? above = button; above is not null; above = above.Parent)
        {
            alpha *= above.Alpha;
        }
        return alpha >= 0.5f && button.Bounds.Contains(button.ToLocal(place));
    }
}
