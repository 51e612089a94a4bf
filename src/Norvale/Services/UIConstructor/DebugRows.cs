/*
 * Builds the rows from which developers' screens are put together. All lists one factory per row
 * type, and each wraps its controls in a UIElementRoot. The controls carry UIElement traits,
 * through which a row's configs later reach them, so a control without its trait would stay as it
 * was built.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using QuenMark.Utils.Pool;

namespace Norvale.Services.UIConstructor;

/// <summary>The rows of developers' screens, as functions that make one.</summary>
public static class DebugRows
{
    public const float Width = Theme.ContentWidth;

    /// <summary>
    /// The 20 is the Spacing of Line: label, gap and control together fill exactly Width. Change
    /// one and the other has to follow.
    /// </summary>
    private const float ControlWidth = 200, LabelWidth = Width - ControlWidth - 20;

    /// <summary>White, to be colored.</summary>
    private static readonly Art ButtonFace = new PlateArt
    {
        Top = Theme.White,
        EdgeColor = Theme.Rgb(0xB0B0B0),
        EdgeHeight = 6,
        Radius = Theme.SmallRadius,
    };

    /// <summary>
    /// Functions instead of finished rows, so that each call yields a new row with controls and
    /// traits of its own.
    /// </summary>
    public static readonly IReadOnlyList<Func<BasePoolItem>> All =
    [
        static () => new UIElementRoot(UIElementRootType.DebugTitle, static () => MakeText(Width)),
        static () => new UIElementRoot(UIElementRootType.DebugButton, MakeButton),
        static () => new UIElementRoot(UIElementRootType.DebugToggle, static () => Line(new Switch { Traits = { new UIElementToggle() } })),
        static () => new UIElementRoot(UIElementRootType.DebugInputField, static () => Line(MakeField())),
        static () => new UIElementRoot(UIElementRootType.DebugDropdown, MakeList),
    ];

    private static Label MakeText(float width) => new(Texts.Small with { ShrinksTo = 1, LineHeight = 1.2f })
    {
        MaxWidth = width,
        Traits = { new UIElementText() },
    };

    /// <summary>
    /// Two elements share this button besides its own: the image trait on the face and the text
    /// trait on the label, which is listed after the face.
    /// </summary>
    private static Button MakeButton() => new()
    {
        Size = new Vector2(Width, 72),
        Traits = { new UIElementButton() },
        Children =
        {
            new Picture(ButtonFace) { Anchor = Anchor.Fill, Traits = { new UIElementImage() } },
            new Label(Texts.Small) { Anchor = Anchor.Fill, Margins = new Insets(16, 16, 0, 6), Traits = { new UIElementText() } },
        },
    };

    private static TextField MakeField()
    {
        TextField field = Fields.Text(ControlWidth);
        field.Traits.Add(new UIElementInputField());
        return field;
    }

    /// <summary>
    /// Takes the full Width and does without Line, so this row has no label beside its control.
    /// </summary>
    private static DropDown MakeList()
    {
        DropDown list = Fields.Choice(Width);
        list.Traits.Add(new UIElementDropdown());
        return list;
    }

    /// <summary>Text on the left, a control on the right.</summary>
    private static Row Line(Node control)
    {
        control.Anchor = Anchor.Right;
        // Moves the control left by half its width, for example by 100 when it is 200 wide. The
        // size is read here once, so the control must have it before it is passed in.
        control.Position = new Vector2(-control.Size.X / 2, 0);
        return new Row
        {
            Spacing = 20,
            Children =
            {
                new Node { Size = new Vector2(LabelWidth, 72), Children = { MakeLineText() } },
                new Node { Size = new Vector2(ControlWidth, 72), Children = { control } },
            },
        };
    }

    private static Label MakeLineText()
    {
        // Limited to LabelWidth, so a long text does not claim the room of the control.
        Label text = MakeText(LabelWidth);
        (text.Anchor, text.Alignment) = (Anchor.Fill, new Vector2(0, 0.5f));
        return text;
    }
}
