/*
 * Builds the text field and the drop-down in the game's look, both 72 high and as wide as the
 * caller asks. The drop-down takes its closed surfaces from Faces and makes each option through
 * MakeOption, as a button that has a face only while pressed. The options are copied out of the
 * span, which can't be kept.
 */
using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>Where the player chooses or types.</summary>
public static class Fields
{
    /// <summary>
    /// The same tone, radius and edge as a ChoiceButton, so both share one cached set.
    /// </summary>
    private static readonly ButtonFaces Faces = ButtonFaces.For(Tone.Paper, Theme.SmallRadius, 6);

    public static TextField Text(float width = Theme.ContentWidth) => new(Texts.Small)
    {
        Size = new Vector2(width, 72),
        Face = Plates.Page,
        Padding = 24,
        SelectionColor = Theme.Sky.Fade(0.35f),
    };

    /// <summary>A button that opens a list of options.</summary>
    public static DropDown Choice(float width, params ReadOnlySpan<string> options) => new()
    {
        Size = new Vector2(width, 72),
        Face = Faces.Rest,
        PressedFace = Faces.Pressed,
        ListFace = Plates.Card,
        Caption = new Label(Texts.Small)
        {
            Anchor = Anchor.Fill,
            Alignment = new Vector2(0, 0.5f),
            Margins = new Insets(24, 52, 0, 6),
        },
        Children = { new Picture(Assets.Icon("back", 26)) { Anchor = Anchor.Right, Position = new Vector2(-28, 3), Rotation = 90 } },
        MakeOption = text => new Button
        {
            Size = new Vector2(width, 64),
            PressedFace = Plates.Inset,
            Children =
            {
                new Label(Texts.Small, text) { Anchor = Anchor.Fill, Alignment = new Vector2(0, 0.5f), Margins = new Insets(24, 0) },
            },
        },
        Options = [.. options],
    };
}
