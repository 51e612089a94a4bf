/*
 * Paints the open cell's art from the palette that PaletteFinder picks, and skips the work while
 * the stage is unchanged and its background is loaded.
 */
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;

namespace Norvale.Screens;

/// <summary>Keeps the face of open cells in the colors of the stage.</summary>
public sealed class CellGradientMapper
{
    private readonly GradientMapper _gradientMapper = new(Plates.OpenCell);
    private ChapterStageInfo? _cachedChapterStage;

    public Art OpenCell => _gradientMapper.Art ?? Plates.FoundCell;

    public void SetupGradientTextureForCells()
    {
        ChapterStageInfo stage = GameLogic.Instance.Chapters.GetCurrentStage(out _, out _, 0);
        bool isBackgroundLoaded = ChaptersDataProvider.Instance.ActualBackgroundLoaded;
        if (_cachedChapterStage != stage || !isBackgroundLoaded)
        {
            _gradientMapper.SetupGradientTexture(PaletteFinder.FindPalette().ColorOfOpenLetterCells);
        }
        // Until the background is loaded the colors belong to an older stage; remembering the new
        // stage already would block the repaint once its picture arrives.
        if (isBackgroundLoaded)
        {
            _cachedChapterStage = stage;
        }
    }
}
