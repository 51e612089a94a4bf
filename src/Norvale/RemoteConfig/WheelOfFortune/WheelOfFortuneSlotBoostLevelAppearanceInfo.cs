/*
 * Keeps the colours of a slot's text outline and rim as text, and converts them anew on each read.
 */
using System.ComponentModel.DataAnnotations;
using Newtonsoft.Json;
using QuenMark.Utils;
using SkiaSharp;

namespace Norvale.RemoteConfig;

public sealed class WheelOfFortuneSlotBoostLevelAppearanceInfo
{
    [Required] public string SlotTextOutlineColor = "";

    public string? SlotRimColor;

    [JsonIgnore]
    public SKColor SlotTextOutlineColorConverted => Convert(SlotTextOutlineColor);

    [JsonIgnore]
    public SKColor SlotRimColorConverted => Convert(SlotRimColor);

    /// <summary>
    /// Null or empty text gives SKColor.Empty, so a rim colour may be left out.
    /// </summary>
    private static SKColor Convert(string? color) => string.IsNullOrEmpty(color) ? SKColor.Empty : color.ToColor();
}
