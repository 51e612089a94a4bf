/*
 * Lays out one settings row in its constructor: an icon plate on the left, a label beside it and
 * the caller's control, re-anchored to the right edge.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;

namespace Norvale.Tests;

/// <summary>An icon, what it is, and the control for it.</summary>
internal sealed class SettingsRow : Node
{
    public SettingsRow(string icon, string text, Node control)
    {
        Size = new Vector2(Theme.ContentWidth, 72);
        (control.Anchor, control.Pivot) = (Anchor.Right, new Vector2(1, 0.5f));
        // The label starts at 88 and gives up 104 plus the control's width, which leaves a gap of
        // 16. The width is read once, so the control must have its size before.
        Add(
            new Picture(Plates.Inset) { Size = new Vector2(64), Anchor = Anchor.Left, Position = new Vector2(32, 0), Children = { new Picture(Assets.Icon(icon, 40)) } },
            new Label(Texts.Row, text)
            {
                Anchor = Anchor.Left,
                Pivot = new Vector2(0, 0.5f),
                Position = new Vector2(88, 0),
                Alignment = new Vector2(0, 0.5f),
                MaxWidth = Theme.ContentWidth - 104 - control.Size.X,
            },
            control);
    }
}
