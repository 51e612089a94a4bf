/*
 * Lets the player choose the cell to open. ShowHint stores the callback, locks the screen except
 * for the crossword and waits. The next tap on a cell or a cancel ends the wait, and either way
 * the callback hears the result.
 */
using Kiln;
using Norvale.Modules;
using Norvale.Services.Analytics;
using Norvale.Services.Animation;
using Norvale.Services.Audio;
using Norvale.Services.Pools;

namespace Norvale.Screens;

/// <summary>Opens the cell that the player taps.</summary>
public sealed class FingerHintController(GameScreenController gameController) : BaseHintController(gameController)
{
    private const float HoldTime = 0.5f;

    /// <summary>
    /// Kept from ShowHint until the tap or the cancel, which come later.
    /// </summary>
    private HintUseResult? _onComplete;

    public override void ShowHint(HintUseResult? onComplete)
    {
        _onComplete = onComplete;
        Crossword.OnCellClick += OnCellClick;
        GameController.GameScreenLocker.Cancel += OnCancel;
        GameController.GameScreenLocker.LockScreen(null, [Crossword]);
    }

    private void OnCellClick(CrosswordCharacterController cell)
    {
        // One tap decides: a cell that is already found or cannot take a hint ends the hint as
        // failed, instead of waiting for a better one.
        if (cell.IsHintable && !Crossword.IsFound(cell))
        {
            Open(cell);
        }
        else
        {
            Fail();
        }
        GameController.GameScreenLocker.UnlockScreen(null, animated: true);
        Crossword.OnCellClick -= OnCellClick;
    }

    private void OnCancel()
    {
        Crossword.OnCellClick -= OnCellClick;
        Fail();
    }

    private void Open(CrosswordCharacterController cell)
    {
        new Sequence().Interval(HoldTime).AddToStreamParallel(AnimationStreamType.Game);
        ((GameHintFingerVfx)VfxPool.Instance.GetPoolItem(VfxType.GameHintFinger, cell, autoRelease: true)!).Show();
        Crossword.AddHint(cell, silence: false, fromFoundedWord: false);
        cell.PlayShowHintAnimation(0, animated: true);
        Crossword.OnCellHintedAnimation(cell, fromHint: true, simply: false);
        AudioController.Instance.PlayAudioAction(AudioActionType.HintFingerClickAnimation);
        // Asked after AddHint, so a word that this letter completed no longer counts as unguessed.
        _onComplete?.Invoke(true, 1, Crossword.GetWordsInfoByCharacterController(cell, onlyUnguessed: true));
    }

    /// <summary>
    /// Reports zero hints used; a tap on an unsuitable cell is tracked as a cancel too.
    /// </summary>
    private void Fail()
    {
        _onComplete?.Invoke(false, 0, null);
        AnalyticsController.Instance.TrackCancelFingerEvent(Crossword);
    }
}
