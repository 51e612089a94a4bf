/*
 * On each settings update, walks the stages of the current chapter and of those that follow,
 * downloads the pictures that do not ship with the game, and has the next stage's picture painted
 * ahead. Setup only subscribes, so nothing loads before the first update. ChaptersDataProvider
 * reports its own failed saves through TrackSaveFailure too.
 */
using Norvale.GameLogicModules;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using QuenMark.Utils;
using QuenMark.Utils.WebFileLoader;

namespace Norvale.Screens;

/// <summary>Downloads the landscapes ahead of the player, so that none is missing when he gets there.</summary>
public sealed class ChaptersDataLoader : BaseSystem<ChaptersDataLoader>
{
    public const int NextChaptersCountToLoad = 2;

    public override Task Setup()
    {
        GameSettings.OnUpdate += LoadNearestChapters;
        return base.Setup();
    }

    /// <summary>Those of the player's chapter and of the next two, one after another.</summary>
    public void LoadNearestChapters()
    {
        ChaptersLogicModule chapters = GameLogic.Instance.Chapters;
        ChapterStageInfo current = chapters.GetCurrentStage(out _, out _, 0);
        // After the skip, element 0 is the current stage and element 1 the one that follows, even
        // across chapters: with A1, A2, B1 and A2 current, it is B1. When none follows it is null,
        // and nothing is prepared.
        ChapterStageInfo? next = FindNearestChapters()
            .SelectMany(static chapter => ChaptersLogicModule.GetCorrectStagesOrder(chapter, ascendingOrder: true))
            .SkipWhile(stage => stage != current).ElementAtOrDefault(1);
        foreach (ChapterStageInfo stage in FindNearestChapters().SelectMany(static chapter => chapter.Stages))
        {
            if (!ChaptersDataProvider.IsStreamingAsset(stage.ReadyBackSource))
            {
                WebFileLoader.Instance.GetSprite(stage.ReadyBackSource, loadSequentially: true, info => Take(stage, info));
            }
            else if (stage == next)
            {
                ChaptersDataProvider.Instance.Prepare(stage.ReadyBackSource);
            }
        }

        void Take(ChapterStageInfo stage, WebFileInfo info)
        {
            TrackSaveFailure(stage, info);
            if (stage == next)
            {
                // Without a texture Prepare returns at once, because this source does not ship
                // with the game.
                ChaptersDataProvider.Instance.Prepare(stage.ReadyBackSource, info.Texture);
            }
        }
    }

    internal static void TrackSaveFailure(ChapterStageInfo stage, WebFileInfo info)
    {
        if (info.FileSaveErrorMessage.Length > 0)
        {
            AnalyticsController.Instance.TrackBackgroundSaveFailEvent(stage.Back, info.FileSaveErrorMessage);
        }
    }

    private static IEnumerable<ChapterInfo> FindNearestChapters()
    {
        ChapterInfo current = GameLogic.Instance.Chapters.GetCurrentChapter(0);
        List<ChapterInfo> all = GameSettings.Instance.ChaptersSettings.ChaptersList;
        // After the last chapter nothing is added; a chapter missing from the list has index -1,
        // so the list's first two follow it.
        return [current, .. all.Skip(all.IndexOf(current) + 1).Take(NextChaptersCountToLoad)];
    }
}
