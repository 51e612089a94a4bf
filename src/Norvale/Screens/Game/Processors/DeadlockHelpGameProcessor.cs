/*
 * Decides when a stuck player gets help and what the help points at. Two triggers lead to
 * ShowDeadlineHelp: the countdown that Update runs down, and the wrong words counted from
 * OnWordSelected. From there a reward cell is tried first, then ShowButton picks a hint button or
 * the button that gives coins for an ad. Show starts the tutorial and stores target, reason and
 * time, against which a later click on that button is measured for analytics. A hint click or a
 * newly found word starts both triggers over.
 */
using Kiln;
using Norvale.Data;
using Norvale.Dialogs;
using Norvale.RemoteConfig;
using Norvale.Services.Analytics;
using Norvale.Services.Network;
using Norvale.Services.Segmentation;
using Norvale.Tutorials;
using Quenmark.UserSegmentation.Attribution.Attributes;
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.Screens;

/// <summary>Notices when the player is stuck, after some time or several wrong words, and points at a way out.</summary>
public sealed class DeadlockHelpGameProcessor(GameScreenController gameController) : BaseGameProcessor(gameController)
{
    private const int SecondsToEventClick = 6;

    /// <summary>
    /// The hints that help may point at. A hint outside this map is not offered by ShowButton, and
    /// a click on it restarts the countdown without being tracked.
    /// </summary>
    private static readonly Dictionary<PlayerItem, (TutorialType Tutorial, DeadlockTarget Target)> HintTutorialMap = new()
    {
        [PlayerItem.Lamp] = (TutorialType.DeadlineLampHintButton, DeadlockTarget.Lamp),
        [PlayerItem.Finger] = (TutorialType.DeadlineFingerHintButton, DeadlockTarget.Finger),
        [PlayerItem.Plane] = (TutorialType.DeadlinePlaneHintButton, DeadlockTarget.Plane),
    };

    private readonly DeadlockHelpInfo _deadlockHelpInfo = GameSettings.Instance.HintsSettings.DeadlockHelp;
    /// <summary>
    /// Starts as None, which no entry of the map uses, so hint clicks before the first help are not
    /// tracked.
    /// </summary>
    private DeadlockTarget _currentTarget;
    private DeadlockHelpReason _currentDeadlockHelpReason;
    private DateTime _currentTargetCreateTime;
    private float _timerDelay;
    private int _wrongWordsCount;
    private bool _isActive;

    /// <summary>This help was a new reward cell. If it is still there next time, the help points at it.</summary>
    private bool _skipAndShowNextDeadlockForRewardCell;

    private static CloudPlayerData Possessions => PlayerInventory.Instance.CloudPlayerData;

    private bool IsRewardedCoinsButtonAvailable =>
        GameSettings.Instance.GameScreenRewardedButtonSettings is { Unlocked: true, AreRewardedAllowed: true }
        && NetworkSystem.IsInternetAvailable
        && GameController.GameScreenRewardedButton.IsAvailableRewarded;

    public override void OnStartGameScreenShow() => GameController.GameScreenRewardedButton.Clicked += OnRewardedClick;

    public override void OnGameScreenClosed() => GameController.GameScreenRewardedButton.Clicked -= OnRewardedClick;

    public override void Update(float seconds)
    {
        if (!_isActive)
        {
            return;
        }
        // Keeps falling below zero while a dialog or a locked screen holds the help back, so the
        // help comes in the first frame after that ends.
        _timerDelay -= seconds;
        // What it points at must be within reach.
        if (_timerDelay < 0 && !DialogsManager.Instance.HasActiveDialog() && !GameController.GameScreenLocker.IsScreenLocked)
        {
            ResetHelp();
            ShowDeadlineHelp(DeadlockHelpReason.Timer);
        }
    }

    public override void OnGameScreenShown()
    {
        ResetHelp();
        _isActive = true;
    }

    public override void OnHintClick(PlayerItem hint)
    {
        if (HintTutorialMap.TryGetValue(hint, out var help) && help.Target == _currentTarget)
        {
            TryTrackDeadlockClick();
        }
        ResetHelp();
    }

    /// <summary>
    /// A word that was already found counts as a mistake like a wrong one. A single letter neither
    /// counts nor restarts anything.
    /// </summary>
    public override void OnWordSelected(string word, SelectWordResult result)
    {
        if (result is SelectWordResult.Correct or SelectWordResult.BonusWord)
        {
            ResetHelp();
        }
        else if (word.Length >= 2)
        {
            ProcessWrongWord();
        }
    }

    private void OnRewardedClick()
    {
        if (_currentTarget == DeadlockTarget.Rewarded)
        {
            TryTrackDeadlockClick();
        }
    }

    private void ResetHelp() => (_timerDelay, _wrongWordsCount) = ((float)_deadlockHelpInfo.TimeToHelpSec.TotalSeconds, 0);

    private void ProcessWrongWord()
    {
        _wrongWordsCount++;
        // With MistakesToHelp at 3, the third wrong word since the last reset shows help. The
        // reset then also gives the timer its full time again.
        if (_isActive && _wrongWordsCount >= _deadlockHelpInfo.MistakesToHelp)
        {
            ResetHelp();
            ShowDeadlineHelp(DeadlockHelpReason.Mistakes);
        }
    }

    private void ShowDeadlineHelp(DeadlockHelpReason reason)
    {
        int words = GameController.CrosswordController.GetUnguessedWordsCount();
        // Nothing is left to find, so no target would help. The callers have already reset, so the
        // next attempt waits a full period.
        if (words == 0)
        {
            return;
        }
        // Without a network, the cell that was offered is no help any more.
        _skipAndShowNextDeadlockForRewardCell &= NetworkSystem.IsInternetAvailable;
        if (NetworkSystem.IsInternetAvailable && IsRewardedCellDeadlock())
        {
            Show(TutorialType.DeadlineRewardCellButton, DeadlockTarget.Rv_cell, reason);
        }
        else if (!_skipAndShowNextDeadlockForRewardCell)
        {
            ShowButton(words, reason);
        }
    }

    private bool IsRewardedCellDeadlock()
    {
        if (GameController.CrosswordController.TryGetMechanics<RewardCellsCrosswordsMechanics>() is not { } rewardCells)
        {
            return false;
        }
        // When a new cell is added, the flag becomes true and the result is false, so
        // ShowDeadlineHelp shows nothing this time. At the next call without a new cell the old
        // flag is still true, and the cell is pointed at unless it has expired. That call also
        // clears the flag, so a third one falls through to ShowButton. The old flag has to be read
        // before it is overwritten.
        bool isNew = rewardCells.TryAddReward(), isNext = _skipAndShowNextDeadlockForRewardCell;
        _skipAndShowNextDeadlockForRewardCell = isNew;
        return !isNew && isNext && !RewardCellsCrosswordsMechanics.RewardCellExpiredOnCurrentLevel;
    }

    /// <summary>A hint that the player has, or can buy; coins for an ad; any hint.</summary>
    private void ShowButton(int words, DeadlockHelpReason reason)
    {
        PlayerItem[] unlocked = [.. HintTutorialMap.Keys.Where(Possessions.Hints.IsHintUnlocked)];
        // A hint without settings has a null price, and a comparison with null is false, so it
        // does not count as affordable.
        PlayerItem? hint = PickHint(unlocked.Where(static hint => Possessions.Hints.HintCount(hint) > 0), words)
            ?? PickHint(unlocked.Where(static hint => Possessions.Coins.CoinsCount >= GameSettings.Instance.HintsSettings.GetHintSettings(hint)?.HintPrice), words);
        if (hint is null && IsRewardedCoinsButtonAvailable)
        {
            Show(TutorialType.DeadlineRewardedCoinsButton, DeadlockTarget.Rewarded, reason);
        }
        else if ((hint ?? PickHint(unlocked, words)) is { } found)
        {
            (TutorialType tutorial, DeadlockTarget target) = HintTutorialMap[found];
            Show(tutorial, target, reason);
        }
    }

    /// <summary>The strongest hint that is not too much for this many words; if there is none, the weakest.</summary>
    private PlayerItem? PickHint(IEnumerable<PlayerItem> hints, int words)
    {
        DeadlockHelpHintRestrictionInfo[] offered = [.. _deadlockHelpInfo.GetHintsRestrictionsDictionary().Values.Where(info => hints.Contains(info.Hint))];
        // With limits of 2, 5 and 9 and 6 words left, 5 is the highest limit that fits; with 1
        // word left none fits and 2 is taken. Without offered hints both searches give null, and
        // so does the method.
        return (offered.Where(info => info.UnguessedWords <= words).MaxBy(static info => info.UnguessedWords)
            ?? offered.MinBy(static info => info.UnguessedWords))?.Hint;
    }

    private void Show(TutorialType tutorial, DeadlockTarget target, DeadlockHelpReason reason)
    {
        TutorialsController.Instance.SetEvent(tutorial);
        Track(AnalyticsController.Instance.TrackDeadlockShow, target, reason);
        (_currentTarget, _currentDeadlockHelpReason, _currentTargetCreateTime) = (target, reason, Host.Current.Clock.LocalNow);
        string attribute = reason == DeadlockHelpReason.Timer ? AttributeNames.DeadlockCountsTimer : AttributeNames.DeadlockCountsMistakes;
        Segment.Instance.Get<IntegerDateAttributeArray>(attribute).Increment();
    }

    /// <summary>Counts as following the help if it happens soon enough.</summary>
    private void TryTrackDeadlockClick()
    {
        if (Host.Current.Clock.LocalNow - _currentTargetCreateTime < TimeSpan.FromSeconds(SecondsToEventClick))
        {
            Track(AnalyticsController.Instance.TrackDeadlockClick, _currentTarget, _currentDeadlockHelpReason);
            // Cleared after tracking, so a second click on the same button within the time is not
            // counted again.
            _currentTarget = DeadlockTarget.None;
        }
    }

    private void Track(Action<int, string, string, int, DeadlockHelpReason, string> track, DeadlockTarget target, DeadlockHelpReason reason) => track(
        GameController.LevelInfo.LevelId,
        GameController.LevelInfo.CorrectId,
        PlayerInventory.Instance.LocalPlayerData.Settings.OriginalLocaleName,
        GameController.CrosswordController.GetUnguessedWordsCount(),
        reason,
        target.ToString().ToLowerInvariant());
}
