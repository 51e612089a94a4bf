using System.Numerics;
using Kiln;

namespace Norvale.Looks;

/// <summary>A headline on cloth. Its ends lie behind it and reach out on both sides.</summary>
public class Ribbon : Picture
{
    private static readonly Art CoralCloth = new RibbonArt(Tone.Coral);
    private static readonly Art SunCloth = new RibbonArt(Tone.Sun)
    {
        TailColor = Theme.Rgb(0xDE9A1C),
        FoldColor = Theme.Rgb(0x8F5A08),
        HasSeams = false,
    };

    private Ribbon(Art cloth, Vector2 size, TextStyle style, string text) : base(cloth)
    {
        Size = size;
        Caption = new Label(style, text) { Anchor = Anchor.Fill, Margins = new Insets(24, 0) };
        Add(Caption);
    }

    public Label Caption { get; }

    /// <summary>Across the upper edge of a dialog.</summary>
    public static Ribbon ForDialog(string text) => new(CoralCloth, new Vector2(452, 96), Tone.Coral.Write(Texts.Main), text);

    /// <summary>Above a screen full of cards.</summary>
    public static Ribbon ForScreen(string text) => new(CoralCloth, new Vector2(520, 88), Tone.Coral.Write(Texts.Title), text);

    /// <summary>A small one, on the upper edge of a button.</summary>
    public static Ribbon ForButton(string text, string icon)
    {
        Ribbon ribbon = new(SunCloth, new Vector2(Texts.Small.Measure(text) + 104, 56), Texts.Small, text);
        ribbon.Caption.Margins = new Insets(78, 24, 0, 0);
        ribbon.Add(new Picture(Assets.Icon(icon, 52)) { Anchor = Anchor.Left, Position = new Vector2(44, 1) });
        return ribbon;
    }
}
