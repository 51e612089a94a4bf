/*
 * Lays out one line of the settings, with an icon on a plate, a name and a control, and stacks
 * such lines in List. The width of the control decides how much room the name gets, so the control
 * needs its final size before it is passed in.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>One thing that can be set: its icon, its name, and on the right what sets it.</summary>
public class SettingRow : Node
{
    private const float IconPlate = 64, IconSize = 44;

    public SettingRow(string icon, string nameKey, Node control)
    {
        Size = new Vector2(Theme.ContentWidth, IconPlate);
        Icon = new Picture(Assets.Icon(icon, IconSize));
        // The name starts at 64 + 24 = 88 and gives up 100 plus the control's width, which leaves
        // a gap of 12 before the control.
        Label name = new Label(Texts.Row)
        {
            Anchor = Anchor.Left,
            Pivot = new Vector2(0, 0.5f),
            Position = new Vector2(IconPlate + 24, 0),
            MaxWidth = Theme.ContentWidth - IconPlate - 36 - control.Size.X,
        }.Saying(nameKey);
        (control.Anchor, control.Position) = (Anchor.Right, new Vector2(-control.Size.X / 2, 0));
        Add(new Picture(Plates.Inset) { Size = new Vector2(IconPlate), Anchor = Anchor.Left, Position = new Vector2(IconPlate / 2, 0), Children = { Icon } }, name, control);
    }

    /// <summary>
    /// Open to subclasses and owners, so that AudioSettingSwitcher can swap the picture.
    /// </summary>
    public Picture Icon { get; }

    /// <summary>Several below each other, parted by dotted lines.</summary>
    public static Column List(params ReadOnlySpan<SettingRow> rows)
    {
        Column list = new() { Spacing = 14 };
        foreach (SettingRow row in rows)
        {
            // A line goes before each row but the first: three rows get two lines.
            if (list.Children.Count > 0)
            {
                list.Add(new Picture(new DottedLineArt()));
            }
            list.Add(row);
        }
        return list;
    }
}
