using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>The colors, measures and motion of the game. A change of the look is one edit here; <see cref="Texts"/> and <see cref="Plates"/> make styles and art of it.</summary>
public static class Theme
{
    public static readonly SKColor White = SKColors.White;
    public static readonly SKColor Ink = Rgb(0x1F2A44);
    public static readonly SKColor SoftInk = Rgb(0x5A6178);
    public static readonly SKColor Paper = Rgb(0xFFF6E3);
    public static readonly SKColor PaperLight = Rgb(0xFFFCF4);
    public static readonly SKColor PaperEdge = Rgb(0xDDBF8B);

    /// <summary>Fields that lie in paper.</summary>
    public static readonly SKColor Inset = Rgb(0xFBEBCB);
    public static readonly SKColor Coral = Rgb(0xF2603C);
    public static readonly SKColor DarkCoral = Rgb(0xE24F2B);
    public static readonly SKColor DeepCoral = Rgb(0xD23F1C);
    public static readonly SKColor CoralEdge = Rgb(0xB93A1B);

    /// <summary>Below white text on coral.</summary>
    public static readonly SKColor CoralShadow = Rgb(0x9E2F17, 0.75f);
    public static readonly SKColor Sun = Rgb(0xFFC53D);
    public static readonly SKColor Sea = Rgb(0x1FA7A0);
    public static readonly SKColor DeepSea = Rgb(0x147C77);
    public static readonly SKColor SeaEdge = Rgb(0x0D5A56);
    public static readonly SKColor Sky = Rgb(0x4AA8E0);
    public static readonly SKColor SkyEdge = Rgb(0x1F6FA6);
    public static readonly SKColor OffText = Rgb(0x6B6557);
    public static readonly SKColor HintedLetter = Rgb(0x1B5F90);

    /// <summary>Amounts on the tiles of a chain of rewards.</summary>
    public static readonly SKColor TileAmount = Rgb(0x4A6985);

    /// <summary>The water that rises in what the player is filling.</summary>
    public static readonly SKColor Water = Rgb(0xC9ECE6);
    public static readonly SKColor Scrim = Rgb(0x14203A, 0.52f);

    public const float ScreenMargin = 24;
    public const float DialogWidth = 624;

    /// <summary>Where the content of a dialog stands.</summary>
    public const float ContentWidth = 520;

    public const float InsetRadius = 20;
    public const float SmallRadius = 24;
    public const float CardRadius = 28;
    public const float WideRadius = 32;
    public const float LargeRadius = 40;

    /// <summary>Seconds, each beside its easing.</summary>
    public const float PressTime = 0.08f;
    public const Ease PressEase = Ease.OutQuad;
    public const float ReleaseTime = 0.16f;
    public const Ease ReleaseEase = Ease.OutBack;
    public const float DialogOpenTime = 0.28f;
    public const Ease DialogOpenEase = Ease.OutBack;
    public const float DialogOpenScale = 0.9f;
    public const float DialogCloseTime = 0.18f;
    public const float ScrimTime = 0.2f;
    public const float UnrollTime = 0.8f;
    public const Ease UnrollEase = Ease.InOutSine;
    public const float ToastTime = 1.5f;

    /// <summary>How far a counter grows when something has arrived in it.</summary>
    public const float ArrivalPulse = 1.1f;

    /// <summary>From the first sign of a color in a design: <c>Rgb(0x1F2A44)</c>.</summary>
    public static SKColor Rgb(uint rgb, float alpha = 1) => new((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb, (byte)MathF.Round(alpha * 255));
}
