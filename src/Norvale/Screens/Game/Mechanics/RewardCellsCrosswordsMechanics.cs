/*
 * Offers one closed cell at a time for an ad, within limits per level and a cooldown between uses.
 * TryAddReward checks the conditions, picks a word and a cell, and saves the board. When a cell
 * with a button opens, TryDeactivateRewardCell either ends the offers for the level or counts the
 * use and starts the cooldown. The use count and the expired mark lie in local storage, while
 * _canShow belongs to this object and follows the shared timer. Unsubscribe must undo what
 * OnCrosswordSetup attached.
 */
using Kiln;
using Norvale.Data;
using Norvale.RemoteConfig;
using Norvale.Services;
using Norvale.Services.Network;
using Norvale.Services.Timer;
using Quenmark.DataServices;

namespace Norvale.Screens;

/// <summary>Now and then, a closed cell offers to open for an ad. Once it is opened another way, the level makes no more offers.</summary>
public sealed class RewardCellsCrosswordsMechanics(CrosswordController crosswordController) : BaseCrosswordMechanics(crosswordController)
{
    private const string RewardCellCooldownTimerKey = "RewardCellCooldown";
    /// <summary>
    /// The keys name no level, so the values carry on until OnLevelComplete clears them, even if
    /// the game is restarted in between.
    /// </summary>
    private const string UsedCountKey = "RewardCellUsedCountOnCurrentLevel", ExpiredKey = "RewardCellExpiredOnCurrentLevel";

    private ITimer? _rewardTimer;
    /// <summary>
    /// False from the start of a cooldown until its timer ends.
    /// </summary>
    private bool _canShow;

    /// <summary>When the help for stuck players is off, found words bring the cells.</summary>
    private bool _activateWithoutDeadlock;

    public static int RewardCellUsedCountOnCurrentLevel
    {
        get => Storage.GetInt(UsedCountKey, 0);
        set => Storage.SetInt(UsedCountKey, value);
    }

    public static bool RewardCellExpiredOnCurrentLevel
    {
        get => Storage.GetBool(ExpiredKey, false);
        set => Storage.SetBool(ExpiredKey, value);
    }

    public override CrosswordMechanics CrosswordMechanics => CrosswordMechanics.RewardCells;

    public override bool IsAvailable => CrosswordController.LevelInfo.Type == LevelInfo.LevelType.Default;

    public override bool ExistsAtLevel => CrosswordController.LevelInfo.Words.Exists(static word => word.RewardPositions.Count > 0);

    private static IDataService Storage => DataServices.Local;

    private static RewardHintInCellSettings Data => GameSettings.Instance.RewardHintInCellSettings;

    /// <summary>
    /// Progress through the game, compared with UnlockLevel; it is not read from the LevelInfo on
    /// the board.
    /// </summary>
    private static int Level => GameLevelData.Current.ChaptersUnlockedLevelId;

    private bool AlreadyHaveRewardCell => CrosswordController.CharacterCellsList.Exists(static cell => cell.HasRewardedButton);

    public override void OnCrosswordSetup()
    {
        base.OnCrosswordSetup();
        GameScreenLocker locker = CrosswordController.GameScreenController.GameScreenLocker;
        // The buttons are switched off while the screen is locked and on again after it.
        locker.Lock += OnScreenLock;
        locker.Unlock += OnScreenUnlock;
        _activateWithoutDeadlock = !GameSettings.Instance.HintsSettings.DeadlockHelp.Enabled;
        _canShow = true;
        // The timer may still run from an earlier level. Joining it sets _canShow back to false,
        // so this check has to come after the line that sets it to true.
        if (TimersController.Instance.IsActive(RewardCellCooldownTimerKey))
        {
            CoolDown();
        }
    }

    public override void Unsubscribe()
    {
        // The timer and the locker are not owned by this object and can outlast it, so its
        // handlers must be taken off or they would still be called for a closed level. The timer
        // is null when no cooldown has begun here.
        _rewardTimer?.RemoveFinishListener(OnCooldownEnd);
        GameScreenLocker locker = CrosswordController.GameScreenController.GameScreenLocker;
        locker.Lock -= OnScreenLock;
        locker.Unlock -= OnScreenUnlock;
        base.Unsubscribe();
    }

    /// <summary>Puts an offer on the board, if the time is right.</summary>
    public bool TryAddReward()
    {
        // The conditions run in order and stop at the first that fails, so a word is picked only
        // when the rest allow an offer. With UnguessedWords at 3, four open words refuse it and
        // three let it through. FindWord tries separate words first, then any hintable one.
        if (!NetworkSystem.IsInternetAvailable
            || !_canShow
            || RewardCellExpiredOnCurrentLevel
            || AlreadyHaveRewardCell
            || CrosswordController.GetUnguessedWordsCount() > Data.UnguessedWords
            || Level < Data.UnlockLevel
            || FindWord() is not { } word)
        {
            return false;
        }
        List<CrosswordCharacterController> cells = CrosswordController.GetWordCharacterControllers(word);
        // The button would hide what lies on a cell, and end with the letter that still flies to one.
        CrosswordCharacterController cell = cells.Find(cell => cell is { IsHintable: true, CrosswordMechanics: CrosswordMechanics.None } && !CrosswordController.IsFound(cell))
            ?? cells[word.GetFirstUnguessedCharacterIndex()];
        // The button and the reward positions are set before the save, so that the stored board
        // can include the offer.
        CrosswordController.ShowRewardedButton(cell);
        CrosswordController.FillRewardPositions(cell);
        CrosswordController.SaveCrosswordsState();
        return true;
    }

    public override void OnCharacterHinted(CrosswordCharacterController cell, Tween hintAnimation) => TryDeactivateRewardCell(cell);

    public override void OnCharacterFound(CrosswordCharacterController cell, Tween foundAnimation) => TryDeactivateRewardCell(cell);

    public override void OnWordFound(WordInfo word, bool fromHint)
    {
        // With the help for stuck players on, a found word brings no offer from here, and
        // TryAddReward waits for a call from outside.
        if (_activateWithoutDeadlock)
        {
            TryAddReward();
        }
    }

    public override void OnLevelComplete() => (RewardCellExpiredOnCurrentLevel, RewardCellUsedCountOnCurrentLevel) = (false, 0);

    /// <summary>A word that crosses no other one needs help most.</summary>
    private WordInfo? FindWord() =>
        CrosswordController.Picker.GetRandomHintableWord([.. CrosswordController.GetAllSeparateWords()], check: true)
        ?? CrosswordController.Picker.GetRandomHintableWord(check: true);

    private void TryDeactivateRewardCell(CrosswordCharacterController cell)
    {
        // Each opened cell comes through here, hinted or found; those without an offer are left
        // alone.
        if (!cell.HasRewardedButton)
        {
            return;
        }
        cell.CellRewardedButton.Active = false;
        // Opened by a hint or a word instead of the ad: the offers end for this level, with no use
        // counted and no cooldown.
        if (!cell.ActivateByRewardCell)
        {
            RewardCellExpiredOnCurrentLevel = true;
            CrosswordController.RewardCellTutorial.Hide();
            return;
        }
        RewardCellUsedCountOnCurrentLevel++;
        // With a limit of 2, the first use leaves offers open and the second ends them. The
        // combined assignment never clears a mark that is already set.
        RewardCellExpiredOnCurrentLevel |= RewardCellUsedCountOnCurrentLevel >= Data.OneUseHintRewardPerLevel;
        CoolDown();
        CrosswordController.GameScreenController.TrackUseRewardCell(cell);
    }

    /// <summary>From now on, or since an ad of an earlier run of the game.</summary>
    private void CoolDown()
    {
        _canShow = false;
        // The timer is looked up by key, so a running one is shared and not doubled. The listener
        // goes on before the start, so that the end is not missed.
        _rewardTimer = TimersController.Instance
            .CreateOrGetTimer(RewardCellCooldownTimerKey, Data.Cooldown, TimeSpan.FromSeconds(1), 0)
            .AddFinishListener(OnCooldownEnd);
        TimersController.Instance.StartTimer(RewardCellCooldownTimerKey);
    }

    private void OnCooldownEnd() => _canShow = true;

    private void OnScreenLock() => SwitchButtons(false);

    private void OnScreenUnlock() => SwitchButtons(true);

    private void SwitchButtons(bool enable)
    {
        foreach (CrosswordCharacterController cell in CrosswordController.CharacterCellsList)
        {
            cell.SwitchRewardedButton(enable);
        }
    }
}
