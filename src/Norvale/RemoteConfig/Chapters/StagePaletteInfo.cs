/*
 * Holds a stage and a palette together for PaletteSettings.CachedPaletteInfo; either may be null.
 */
namespace Norvale.RemoteConfig;

public sealed class StagePaletteInfo
{
    public ChapterStageInfo? CurrentStage;

    public PaletteItem? CurrentPaletteItem;
}
