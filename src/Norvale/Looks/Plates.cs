using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The surfaces that everything stands on.</summary>
public static class Plates
{
    public static readonly Art Card = Raised(Tone.Paper, Theme.CardRadius, 6);
    public static readonly Art Counter = Raised(Tone.Paper, null, 6);

    /// <summary>A dialog without the airmail border.</summary>
    public static readonly Art PlainDialog = Raised(Tone.Paper, Theme.LargeRadius, 6, Shadows.Large);
    public static readonly Art Dialog = new AirmailArt();
    public static readonly Art Inset = Flat(Theme.Inset, Theme.InsetRadius);

    /// <summary>A white sheet that lies in paper, for things to read or to type in.</summary>
    public static readonly Art Page = new PlateArt { Top = Theme.White, Radius = Theme.InsetRadius, Light = Theme.Rgb(0xEAD5A8) };

    /// <summary>The small green button inside a counter.</summary>
    public static readonly Art Plus = new PlateArt { Top = Tone.Sea.Top, Bottom = Tone.Sea.Bottom, EdgeColor = Tone.Sea.Edge, EdgeHeight = 4, Radius = 14 };

    public static readonly Art InkPill = Flat(Theme.Ink, null, Shadows.Small);
    public static readonly Art SeaPill = Flat(Theme.DeepSea, null, Shadows.Small);
    public static readonly Art SunPill = Flat(Theme.Sun, null);

    /// <summary>Behind text that stands on scenery.</summary>
    public static readonly Art Glass = Flat(Theme.Ink.Fade(0.59f), null);
    public static readonly Art Toast = Flat(Theme.Ink.Fade(0.96f), null, Shadows.Normal);

    public static readonly Art CountBadge = Badge(Theme.DeepCoral);
    public static readonly Art GiftBadge = Badge(Theme.Sun);

    public static readonly Art Strip = Cloth(Tone.Coral);

    // Cells of the crossword come in all sizes.
    public static readonly Art EmptyCell = new PlateArt
    {
        Top = Theme.Rgb(0xFFF8EA),
        EdgeColor = Theme.Rgb(0xD2B27C),
        EdgeHeight = 0.045f,
        Radius = 0.2f,
        IsProportional = true,
        Hairline = Theme.Ink.Fade(0.14f),
        Shadow = Shadows.Small,
    };

    public static readonly Art FoundCell = OpenCell(new Gradient((0, Tone.Sea.Top), (1, Tone.Sea.Bottom)));

    public static readonly Art HintedCell = new PlateArt
    {
        Top = Theme.Rgb(0xF1F9FE),
        FrameColor = Theme.Sky,
        FrameWidth = 0.065f,
        EdgeColor = Theme.SkyEdge,
        EdgeHeight = 0.07f,
        Radius = 0.2f,
        IsProportional = true,
        Shadow = Shadows.Small,
    };

    /// <summary>Around the cells of the last word, 8 larger than they are. White, to be colored.</summary>
    public static readonly Art LastWordFrame = new PlateArt
    {
        FrameColor = Theme.White,
        FrameWidth = 0.064f,
        Radius = 0.23f,
        IsProportional = true,
        Top = SKColor.Empty,
    };

    public static readonly Art Wheel = new WheelPlateArt();

    // The wheel of fortune, from below: 576 wide, 524, 524, 116.
    public static readonly Art FortuneRim = new PlateArt
    {
        Top = Theme.Rgb(0x4A5B88),
        Bottom = Theme.Ink,
        EdgeColor = Theme.Rgb(0x10182B),
        EdgeHeight = 10,
        Shadow = Shadows.Large,
    };

    public static readonly Art FortuneSectors = new SectorsArt();
    public static readonly Art FortuneLight = new RoundLightArt();
    public static readonly Art FortuneHub = new PlateArt
    {
        Top = Theme.Rgb(0x4A5B88),
        Bottom = Theme.Ink,
        FrameColor = Theme.Paper,
        FrameWidth = 8,
        Shadow = Shadows.Normal,
    };

    /// <summary>Below a letter of the wheel that is part of the word. White, to be colored: coral then shades as on buttons.</summary>
    public static readonly Art TracedLetter = new PlateArt { Top = Theme.White, Bottom = Theme.Rgb(0xEED2B7), Shadow = Shadows.Small };

    /// <summary>Around a cell that a hint has just opened.</summary>
    public static readonly Art Burst = new BurstArt();

    public static readonly Art Groove = new PlateArt { Top = Theme.Rgb(0xF2E3C2), Light = Theme.Rgb(0xE9D6AC) };
    public static readonly Art Filling = new FillingArt();

    /// <summary>What the finger moves on sliders and switches.</summary>
    public static readonly Art Knob = Flat(Theme.White, null, Shadows.Small);
    public static readonly Art ScrollGroove = Flat(Theme.Rgb(0xF2E3C2), null);
    public static readonly Art ScrollThumb = Flat(Theme.Rgb(0xCFAF78), null);

    public static PlateArt Flat(SKColor color, float? radius, Shadow? shadow = null) => new() { Top = color, Radius = radius, Shadow = shadow };

    public static PlateArt Raised(Tone tone, float? radius, float edgeHeight, Shadow? shadow = null) => new()
    {
        Top = tone.Top,
        Bottom = tone.Bottom,
        EdgeColor = tone.Edge,
        EdgeHeight = edgeHeight,
        Light = tone.Light,
        Radius = radius,
        Shadow = shadow ?? Shadows.Normal,
    };

    /// <summary>Pressed, a face sinks until little of its edge is left.</summary>
    public static PlateArt Pressed(Tone tone, float? radius, float edgeHeight) => new()
    {
        Top = tone.Pressed,
        EdgeColor = tone.Edge,
        EdgeHeight = PushButton.PressedEdge,
        SinkDepth = edgeHeight - PushButton.PressedEdge,
        Radius = radius,
        Shadow = Shadows.Small,
    };

    /// <summary>A cell whose letter is found, in the colors of the landscape.</summary>
    public static Art OpenCell(Gradient colors) => new PlateArt
    {
        Top = colors.At(0),
        Colors = colors,
        EdgeColor = colors.At(1).Times(Theme.Rgb(0xB8B8B8)),
        EdgeHeight = 0.07f,
        Radius = 0.2f,
        IsProportional = true,
        Shadow = Shadows.Small,
    };

    /// <summary>A cell that holds an event's prize glows after a miss.</summary>
    public static Art EventCell(SKColor color) => new PlateArt
    {
        Top = Theme.Rgb(0xFFF8EA),
        FrameColor = color,
        FrameWidth = 0.065f,
        EdgeColor = Theme.Rgb(0xD2B27C),
        EdgeHeight = 0.045f,
        Radius = 0.2f,
        IsProportional = true,
        Shadow = new Shadow(0, 8, color.Fade(0.75f)),
    };

    private static PlateArt Cloth(Tone tone) => new() { Top = tone.Top, Bottom = tone.Bottom, Shadow = Shadows.Normal };

    private static PlateArt Badge(SKColor color) => new() { Top = color, FrameColor = Theme.Paper, FrameWidth = 3, Shadow = Shadows.Small };
}
