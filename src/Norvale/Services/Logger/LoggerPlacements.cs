/*
 * Lists the kinds of developer log line with a colour code and a flag for each, then indexes that
 * list by kind so that settings can be looked up directly.
 */
namespace Norvale.Services.Logger;

/// <summary>The areas of the game that write to the developers' log.</summary>
public static class LoggerPlacements
{
    public enum PlacementType
    {
        Default = -1,
        /// <summary>
        /// Counts on from Default at -1, so this is 0 and QmkBi is 11; a new name in the middle
        /// shifts the numbers after it.
        /// </summary>
        HardLevel,
        ReportEvent,
        ReportProperty,
        GameAnalyticsResources,
        InfoStats,
        LocaleNotifications,
        Sounds,
        LevelDescription,
        Events,
        Offers,
        Advertising,
        QmkBi,
    }

    public static readonly IReadOnlyList<LoggerPlacementSettings> SettingsPlacements =
    [
        new(PlacementType.Default, "#C0C0C0", true),
        new(PlacementType.HardLevel, "#556B2F", false),
        new(PlacementType.ReportEvent, "#008080", true),
        new(PlacementType.ReportProperty, "#20B2AA", true),
        new(PlacementType.GameAnalyticsResources, "#66CDAA", false),
        new(PlacementType.InfoStats, "#191970", false),
        new(PlacementType.LocaleNotifications, "#32CD32", true),
        new(PlacementType.Sounds, "#FF4500", false),
        new(PlacementType.LevelDescription, "#E9967A", false),
        new(PlacementType.Events, "#F56B0F", false),
        new(PlacementType.Offers, "#4A6F20", false),
        new(PlacementType.Advertising, "#006400", false),
        new(PlacementType.QmkBi, "#008610", true),
    ];

    /// <summary>
    /// Must stay below the list, because static fields are initialized in textual order. A kind
    /// listed twice would make ToDictionary throw.
    /// </summary>
    public static readonly IReadOnlyDictionary<PlacementType, LoggerPlacementSettings> SettingsPlacementsMap =
        SettingsPlacements.ToDictionary(static settings => settings.PlacementType);
}
