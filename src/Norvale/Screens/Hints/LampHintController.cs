/*
 * Picks a cell by itself and opens it at once. ShowHint asks FindCell for the best cell; UseHint
 * opens it, plays the effects and reports one hint used. Without a cell the callback gets a
 * failure, and a notification appears if unguessed letters exist but cannot take hints.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.Modules;
using Norvale.Services.Animation;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>Opens the letter that helps most: as far left in its word as possible, in a short word if there is a choice.</summary>
public sealed class LampHintController(GameScreenController gameController) : BaseHintController(gameController)
{
    private const float HoldTime = 0.5f;

    public override void ShowHint(HintUseResult? onComplete)
    {
        if (FindCell(out bool isBlocked) is { } cell)
        {
            UseHint(onComplete, cell);
            return;
        }
        if (isBlocked)
        {
            DialogsHelper.Notification.ShowHintNotAllowed();
        }
        onComplete?.Invoke(false, 0, null);
    }

    /// <summary>
    /// Words come shortest first, and only a strictly smaller index replaces the choice, so ties go
    /// to the shorter word. With first open indexes 1, 0 and 0 in words of 3, 5 and 6 letters, the
    /// 5-letter word wins.
    /// </summary>
    private CrosswordCharacterController? FindCell(out bool isBlocked)
    {
        isBlocked = false;
        int bestIndex = int.MaxValue;
        CrosswordCharacterController? choice = null;
        foreach (WordInfo word in Crossword.LevelInfo.Words.Where(static word => word.IsHintAvailable).OrderBy(static word => word.Word.Length))
        {
            int index = word.GetFirstUnguessedCharacterIndex(out int rewardedIndex);
            List<CrosswordCharacterController> cells = Crossword.GetWordCharacterControllers(word);
            if (index < 0)
            {
                // Leaves bestIndex as it is, so a later word can still replace this choice.
                choice = cells[rewardedIndex];
                continue;
            }
            // Moves on from the first unguessed letter to the first one that accepts a hint; -1
            // means there is none in the rest of the word.
            index = cells.FindIndex(index, static cell => cell.IsHintable);
            // Stays set once any word is blocked, but ShowHint looks at it only if no cell was
            // found.
            isBlocked |= index < 0;
            if (index >= 0 && index < bestIndex)
            {
                (bestIndex, choice) = (index, cells[index]);
            }
        }
        return choice;
    }

    private void UseHint(HintUseResult? onComplete, CrosswordCharacterController cell)
    {
        new Sequence().Interval(HoldTime).AddToStreamParallel(AnimationStreamType.Game);
        Crossword.AddHint(cell, silence: false, fromFoundedWord: false);
        Crossword.OnCellHintedAnimation(cell, fromHint: true, simply: false);
        cell.PlayShowHintAnimation(0, animated: true);
        VfxPool.Instance.GetPoolItem(VfxType.GameHintLamp, cell, autoRelease: true)!.SiblingIndex = 0; // behind the letter
        onComplete?.Invoke(true, 1, Crossword.GetWordsInfoByCharacterController(cell, onlyUnguessed: true));
        AudioController.Instance.PlayAudioAction(AudioActionType.HintLighting);
    }
}
