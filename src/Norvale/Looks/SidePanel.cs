using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>A tab at the right edge of the screen that tells of something: a hint's count, what was just received.</summary>
public class SidePanel : Row
{
    /// <summary>The part that stays outside the screen, so that no corner shows there.</summary>
    private const float Hidden = 40;

    public SidePanel(string icon, string text)
    {
        (Anchor, Pivot, Position) = (Anchor.TopRight, new Vector2(1, 0.5f), new Vector2(Hidden, 0));
        (LeastSize, Padding, Spacing) = (new Vector2(0, 72), new Insets(16, 24 + Hidden, 0, 6), 8);
        Caption = new Label(Texts.Row, text);
        Add(new Picture(Plates.Card) { Anchor = Anchor.Fill }, new Picture(Assets.Icon(icon, 56)), Caption);
    }

    public Label Caption { get; }

    /// <summary>How far it must move to the right to be out of sight.</summary>
    public float HidingWay => Size.X - Hidden;
}
