/*
 * Picks the palette for the stage whose background shows, or the default one when palettes are
 * disabled or no stage is found. FindPalette gets the stage from FindStage, then reuses the
 * palette cached for it or lets InitNewPalette look one up. The cache holds a single stage and
 * lives in the settings object, not here.
 */
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;

namespace Norvale.Screens;

/// <summary>Knows the colors that suit the landscape behind the board.</summary>
public static class PaletteFinder
{
    public static PaletteItem FindPalette()
    {
        PaletteSettings settings = GameSettings.Instance.PaletteSettings;
        if (!settings.Enabled || FindStage() is not { } stage)
        {
            return settings.DefaultPalette;
        }
        return settings.CachedPaletteInfo is { CurrentPaletteItem: { } palette } cached && cached.CurrentStage == stage
            ? palette
            : InitNewPalette(stage, settings);
    }

    public static PaletteItem InitNewPalette(ChapterStageInfo stage, PaletteSettings settings)
    {
        // An id without an entry yields the default palette, which is then cached for the stage
        // like any other.
        PaletteItem palette = settings.PaletteItems.GetValueOrDefault(stage.PaletteId ?? "") ?? settings.DefaultPalette;
        settings.CachedPaletteInfo ??= new StagePaletteInfo();
        (settings.CachedPaletteInfo.CurrentStage, settings.CachedPaletteInfo.CurrentPaletteItem) = (stage, palette);
        return palette;
    }

    /// <summary>Until the landscape of the current stage is there, an older one shows.</summary>
    private static ChapterStageInfo? FindStage()
    {
        ChaptersLogicModule chapters = GameLogic.Instance.Chapters;
        return ChaptersDataProvider.Instance.ActualBackgroundLoaded
            ? chapters.GetCurrentStage(out _, out _, 0)
            : chapters.GetLastStageWithLoadedBackground();
    }
}
