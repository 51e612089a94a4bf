using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Every color, plate and text style of the game. A change of the look is one edit here.</summary>
public static class Theme
{
    public static readonly SKColor Ink = Rgb(0x1F2A44);
    public static readonly SKColor Coral = Rgb(0xF2603C);
    public static readonly SKColor HintedLetter = Rgb(0x1B5F90);

    private static readonly SKTypeface Bold = Assets.Typeface("Inter-Bold.ttf");

    public static readonly TextStyle ChipText = new(Bold, 22, SKColors.White);
    public static readonly TextStyle BodyText = new(Bold, 28, Ink) { ShrinksTo = 1 };
    public static readonly TextStyle RowText = new(Bold, 34, Ink) { Boldness = 0.012f };
    public static readonly TextStyle TitleText = new(Bold, 44, Ink) { Boldness = 0.012f };
    public static readonly TextStyle ButtonText = new(Bold, 52, SKColors.White) { Boldness = 0.012f, ShadowColor = Rgb(0x9E2F17, 0.75f) };
    public static readonly TextStyle PraiseText = new(Bold, 52, SKColors.White) { OutlineColor = Rgb(0x153A58), OutlineWidth = 6 };
    public static readonly TextStyle StripText = new(Bold, 44, SKColors.White) { Boldness = 0.012f };
    public static readonly TextStyle TileText = new(Bold, 64, Ink) { Boldness = 0.012f };
    public static readonly TextStyle CellText = new(Bold, 43, SKColors.White) { Boldness = 0.012f };
    public static readonly TextStyle LogoText = new(Bold, 116, SKColors.White)
    {
        OutlineColor = Rgb(0xE24F2B),
        OutlineWidth = 9,
        Gradient = new CornerColors(SKColors.White, Rgb(0xFFDC94)),
    };

    private static readonly Shadow SmallShadow = new(2.4f, 3.2f, Rgb(0x1F2A44, 0.24f));
    private static readonly Shadow Shadow = new(6, 8, Rgb(0x1F2A44, 0.24f));
    private static readonly Shadow LargeShadow = new(12, 16, Rgb(0x1F2A44, 0.34f));

    public static readonly Art Card = Paper(28, 6, Shadow);
    public static readonly Art PressedCard = new PlateArt
    {
        Top = Rgb(0xF8EAD0),
        EdgeColor = Rgb(0xDDBF8B),
        EdgeHeight = 6,
        SinkDepth = 4,
        Radius = 28,
        Shadow = SmallShadow,
    };

    public static readonly Art Dialog = Paper(40, 8, LargeShadow);
    public static readonly Art Counter = Paper(null, 6, Shadow);
    public static readonly Art Inset = new PlateArt { Top = Rgb(0xFBEBCB), Radius = 20 };
    public static readonly Art Action = new PlateArt
    {
        Top = Coral,
        Bottom = Rgb(0xE24F2B),
        EdgeColor = Rgb(0xB93A1B),
        EdgeHeight = 10,
        Radius = 40,
        Shadow = Shadow,
    };

    public static readonly Art PressedAction = new PlateArt
    {
        Top = Rgb(0xE24F2B),
        EdgeColor = Rgb(0xB93A1B),
        EdgeHeight = 10,
        SinkDepth = 8,
        Radius = 40,
        Shadow = SmallShadow,
    };

    public static readonly Art DisabledAction = new PlateArt
    {
        Top = Rgb(0xE9DDC4),
        Bottom = Rgb(0xE2D4B6),
        EdgeColor = Rgb(0xC9B88F),
        EdgeHeight = 10,
        Radius = 40,
        Shadow = SmallShadow,
    };

    public static readonly Art Price = DeepSea(24, 6);
    public static readonly Art Ribbon = new PlateArt { Top = Coral, Bottom = Rgb(0xE24F2B), Shadow = SmallShadow };
    public static readonly Art InkPill = new PlateArt { Top = Ink, Shadow = SmallShadow };
    public static readonly Art Glass = new PlateArt { Top = Rgb(0x1F2A44, 0.59f) };
    public static readonly Art Groove = new PlateArt { Top = Rgb(0xF2E3C2) };
    public static readonly Art Filling = new PlateArt { Top = Rgb(0x2BB8B0), Bottom = Rgb(0x1FA7A0) };
    public static readonly Art EmptyCell = new PlateArt
    {
        Top = Rgb(0xFFF8EA),
        EdgeColor = Rgb(0xD2B27C),
        EdgeHeight = 3,
        Radius = 14,
        Shadow = SmallShadow,
    };

    public static readonly Art FoundCell = DeepSea(14, 5);
    public static readonly Art HintedCell = new PlateArt
    {
        Top = Rgb(0xF1F9FE),
        EdgeColor = Rgb(0x1F6FA6),
        EdgeHeight = 5,
        Radius = 14,
        FrameColor = Rgb(0x4AA8E0),
        FrameWidth = 4.5f,
        Shadow = SmallShadow,
    };

    public static SKColor Rgb(uint rgb, float alpha = 1) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, (byte)(alpha * 255));

    private static PlateArt Paper(float? radius, float edgeHeight, Shadow shadow) =>
        new()
        {
            Top = Rgb(0xFFFCF4),
            Bottom = Rgb(0xFFF6E3),
            EdgeColor = Rgb(0xDDBF8B),
            EdgeHeight = edgeHeight,
            Radius = radius,
            Shadow = shadow,
        };

    private static PlateArt DeepSea(float radius, float edgeHeight) =>
        new()
        {
            Top = Rgb(0x188781),
            Bottom = Rgb(0x147C77),
            EdgeColor = Rgb(0x0D5A56),
            EdgeHeight = edgeHeight,
            Radius = radius,
            Shadow = SmallShadow,
        };
}
