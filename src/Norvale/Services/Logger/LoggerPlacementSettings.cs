using SkiaSharp;

namespace Norvale.Services.Logger;

/// <summary>One area of the log, and its switch on this device.</summary>
public sealed class LoggerPlacementSettings(LoggerPlacements.PlacementType placementType, string htmlColor, bool defaultIsActivity)
{
    private readonly string _key = $"logger_placement_settings_{placementType}";

    public LoggerPlacements.PlacementType PlacementType { get; } = placementType;

    public string HtmlColor { get; } = htmlColor;

    public SKColor Color { get; } = SKColor.Parse(htmlColor);

    /// <summary>The default area is always on.</summary>
    public bool IsActivity
    {
        get => PlacementType == LoggerPlacements.PlacementType.Default || DataServices.Local.GetBool(_key, defaultIsActivity);
        set => DataServices.Local.SetBool(_key, value);
    }
}
