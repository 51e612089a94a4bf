/*
 * Builds ready-made Kiln buttons from the theme's faces: a wide one with text, a square one with
 * an icon, and a hint that is the square one with a chip added. Each call returns a new button,
 * which the caller may still change.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>The game's kinds of buttons.</summary>
public static class Buttons
{
    public static Button Action(string text) => new()
    {
        Face = Theme.Action,
        PressedFace = Theme.PressedAction,
        DisabledFace = Theme.DisabledAction,
        Size = new Vector2(440, 104),
        Children = { new Label(Theme.ButtonText, text) { Position = new Vector2(0, 5) } },
    };

    public static Button Icon(string icon, Vector2 position, float size) => new()
    {
        Face = Theme.Card,
        PressedFace = Theme.PressedCard,
        Size = new Vector2(size),
        Position = position,
        Children = { new Picture(Assets.Icon(icon, size * 0.55f)) { Position = new Vector2(0, 3) } },
    };

    public static Button Hint(string icon, Vector2 position, string chip)
    {
        Button hint = Icon(icon, position, 96);
        // Half of 96 down, the chip's middle sits on the button's lower edge. The pill comes
        // before the label, to lie behind it.
        hint.Add(new Row
        {
            Padding = new Insets(13, 5),
            Position = new Vector2(0, -48),
            Children = { new Picture(Theme.InkPill) { Anchor = Anchor.Fill }, new Label(Theme.ChipText, chip) },
        });
        return hint;
    }
}
