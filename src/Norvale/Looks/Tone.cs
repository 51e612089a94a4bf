using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The colors of one kind of face, and what is written on it.</summary>
public sealed record Tone(SKColor Top, SKColor Bottom, SKColor Edge, SKColor Text)
{
    /// <summary>The main action.</summary>
    public static readonly Tone Coral = new(Theme.Coral, Theme.DarkCoral, Theme.CoralEdge, Theme.White)
    {
        Pressed = Theme.DarkCoral,
        Light = Theme.White.Fade(0.35f),
        TextShadow = Theme.CoralShadow,
    };

    /// <summary>Rewards and videos.</summary>
    public static readonly Tone Sun = new(Theme.Rgb(0xFFD56B), Theme.Sun, Theme.Rgb(0xCC850F), Theme.Ink)
    {
        Pressed = Theme.Rgb(0xF5B42C),
        Light = Theme.White.Fade(0.35f),
    };

    /// <summary>Everything that need not be pressed now.</summary>
    public static readonly Tone Paper = new(Theme.PaperLight, Theme.Paper, Theme.PaperEdge, Theme.Ink) { Pressed = Theme.Rgb(0xF8EAD0) };

    /// <summary>Prices, and what is chosen or found.</summary>
    public static readonly Tone Sea = new(Theme.Rgb(0x188781), Theme.DeepSea, Theme.SeaEdge, Theme.White)
    {
        Pressed = Theme.DeepSea,
        Light = Theme.White.Fade(0.35f),
        TextShadow = Theme.SeaEdge.Fade(0.75f),
    };

    /// <summary>What cannot be pressed now.</summary>
    public static readonly Tone Off = new(Theme.Rgb(0xE9DDC4), Theme.Rgb(0xE2D4B6), Theme.Rgb(0xC9B88F), Theme.OffText)
    {
        Pressed = Theme.Rgb(0xE2D4B6),
    };

    public SKColor Pressed { get; init; }
    public SKColor Light { get; init; }
    public SKColor TextShadow { get; init; }

    /// <summary>Text in a size, in the colors of the face it stands on.</summary>
    public TextStyle Write(TextStyle style) => style with { Color = Text, ShadowColor = TextShadow };
}
