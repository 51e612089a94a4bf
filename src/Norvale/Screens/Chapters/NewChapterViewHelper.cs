using Norvale.Data;
using Norvale.GameLogicModules;

namespace Norvale.Screens;

/// <summary>Knows whether a new chapter has come for a player who had finished all of them.</summary>
public sealed class NewChapterViewHelper
{
    /// <summary>Says so once: the answer is remembered.</summary>
    public bool TryShowNewChapter()
    {
        GameLevelData levels = GameLevelData.Current;
        bool areCompleted = GameLogic.Instance.Chapters.AllAvailableChaptersAreCompleted(0);
        bool? wereCompleted = levels.AreAllAvailableChaptersCompleted;
        if (wereCompleted is null)
        {
            levels.AreAllAvailableChaptersCompleted = false;
            CrosswordStateData? saved = CrosswordStateData.Parse(levels.CrosswordState);
            return saved is not null && (areCompleted || levels.ChaptersUnlockedLevelId < saved.LevelId);
        }
        if (areCompleted || wereCompleted == false)
        {
            return false;
        }
        levels.AreAllAvailableChaptersCompleted = false;
        return true;
    }
}
