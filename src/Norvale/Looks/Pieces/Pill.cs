using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>A little text, with an icon if it has one, on a rounded face as long as both need.</summary>
public class Pill : Row
{
    /// <param name="side">The padding left and right of the content.</param>
    public Pill(Art face, TextStyle style, string text, float height, float side, string? icon = null, float iconSize = 0)
        : this(face, new Label(style, text), height, side, icon, iconSize)
    {
    }

    /// <param name="caption">Such as a timer.</param>
    /// <param name="side">The padding left and right of the content.</param>
    public Pill(Art face, Label caption, float height, float side, string? icon = null, float iconSize = 0)
    {
        (LeastSize, Padding) = (new Vector2(height), new Insets(side, 0));
        Add(Face = new Picture(face) { Anchor = Anchor.Fill });
        if (icon is not null)
        {
            // Icons include some room of their own.
            Padding = Padding with { Left = side * 0.7f };
            Spacing = iconSize * 0.2f;
            Add(Icon = new Picture(Assets.Icon(icon, iconSize)));
        }
        Add(Caption = caption);
    }

    public Picture Face { get; }

    public Picture? Icon { get; }

    public Label Caption { get; }
}
