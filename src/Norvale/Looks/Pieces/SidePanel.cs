using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>A tab at the right edge of the screen that tells of something: a hint's count, what was just received.</summary>
public class SidePanel : Row
{
    public static readonly Tweenable<SidePanel, float> TweenableShown = Tweenable.Of<SidePanel>(static panel => panel.Shown, static (panel, value) => panel.Shown = value);

    /// <summary>The part that stays outside the screen, so that no corner shows there.</summary>
    public const float Overhang = 40;

    public SidePanel(string icon, string text)
    {
        (Anchor, Position, Shown) = (Anchor.TopRight, new Vector2(Overhang, 0), 1);
        (LeastSize, Padding, Spacing) = (new Vector2(0, Height), new Insets(16, 24 + Overhang, 0, 6), 8);
        Icon = new Picture(Assets.Icon(icon, 56));
        Caption = new Label(Texts.Row, text);
        Add(new Picture(Plates.Card) { Anchor = Anchor.Fill }, Icon, Caption);
    }

    public static float Height => 72;

    public Picture Icon { get; }

    public Label Caption { get; }

    /// <summary>From 0, out of sight however long the text is, to 1.</summary>
    public float Shown
    {
        get => Pivot.X;
        set
        {
            Pivot = new Vector2(value, 0.5f);
            Active = value > 0;
        }
    }
}
