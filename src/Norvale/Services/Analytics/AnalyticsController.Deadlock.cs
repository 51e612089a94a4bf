/*
 * Reports the help offered to a stuck player, and what became of an offered hint.
 * TrackDeadlockHint stores the offered item for the level type and starts a timer;
 * TrackDeadlockHintUse answers true when that item is used, and CheckDeadlockHintUse answers false
 * if the timer finishes without it. The stored text is what links the three.
 */
using Norvale.Data;
using Norvale.Services.Timer;

namespace Norvale.Services.Analytics;

/// <summary>The player is stuck, and the game points to a way on.</summary>
public sealed partial class AnalyticsController
{
    /// <summary>
    /// This mark and the next share a storage key with the item names. ResetLevelParameters writes
    /// this one, and it is the default when nothing is stored.
    /// </summary>
    private const string DeadlockHintNotActivated = "DeadlockNotActivated";
    private const string DeadlockHintItemUsed = "DeadlockItemUsed";

    private static readonly TimeSpan DeadlockHintPeriod = TimeSpan.FromSeconds(20);

    public enum DeadlockHelpReason
    {
        Timer = 0,
        Mistakes = 1,
    }

    /// <param name="target">What the game points to, in lower case.</param>
    public void TrackDeadlockShow(int levelId, string uniqueLevelId, string locale, int wordsLeft, DeadlockHelpReason reason, string target) =>
        TrackDeadlockEvent("deadlock_show", levelId, uniqueLevelId, locale, wordsLeft, reason, target);

    public void TrackDeadlockClick(int levelId, string uniqueLevelId, string locale, int wordsLeft, DeadlockHelpReason reason, string target) =>
        TrackDeadlockEvent("deadlock_click", levelId, uniqueLevelId, locale, wordsLeft, reason, target);

    public void TrackDeadlockHelp(int levelId, DeadlockHelpReason reason) =>
        Aggregator.TrackEvent("deadlock_help", new() { ["level_id"] = levelId, ["reason"] = reason.ToLowerName() });

    /// <summary>The game has offered a hint. Whether the player takes it is reported when that happens, or after a while.</summary>
    public void TrackDeadlockHint(LevelInfo.LevelType levelType, int levelId, string locale, PlayerItem hintType)
    {
        // Stored before the timer starts, so that both checks have something to compare with. A
        // new offer replaces the one before, used or not.
        DataServices.Local.SetString(LocalPrefsKeys.TrackDeadlockHintAnalyticItem(levelType), hintType.ToString());
        Aggregator.TrackEvent("deadlock_hint", new() { ["levels"] = levelId, ["language"] = locale, ["type"] = hintType.ToSnakeName() });
        string key = $"DeadlockTimerCheck_{levelType}";
        ITimer timer = TimersController.Instance.CreateOrGetTimer(key, DeadlockHintPeriod, DeadlockHintPeriod, 0);
        TimersController.Instance.StartTimer(key);
        // The timer may remain from an earlier offer for this level type. Removing the listener
        // before adding it keeps it from being attached twice.
        timer.RemoveFinishListener(CheckDeadlockHintUse).AddFinishListener(CheckDeadlockHintUse);
    }

    public void TrackDeadlockHintUse(LevelInfo.LevelType levelType, PlayerItem hintItem)
    {
        string key = LocalPrefsKeys.TrackDeadlockHintAnalyticItem(levelType);
        // With Lamp offered, using Finger does not match and sends nothing. Using Lamp sends true
        // and puts the used mark in its place, so a second Lamp is silent, and so is the timer.
        if (DataServices.Local.GetString(key, DeadlockHintNotActivated) == hintItem.ToString())
        {
            TrackUseAfterShowing(true);
            DataServices.Local.SetString(key, DeadlockHintItemUsed);
        }
    }

    private void CheckDeadlockHintUse()
    {
        // The listener gets no arguments, so the level type comes from the crossword on the screen
        // now. With no game screen nothing is sent.
        if (TryGetActiveGameScreen() is { } crossword
            && DataServices.Local.GetString(LocalPrefsKeys.TrackDeadlockHintAnalyticItem(crossword.LevelInfo.Type)) != DeadlockHintItemUsed)
        {
            TrackUseAfterShowing(false);
        }
    }

    private void TrackUseAfterShowing(bool isUsed) => Aggregator.TrackEvent("deadlock_hint", new() { ["use_after_showing"] = isUsed });

    private void TrackDeadlockEvent(
        string eventName, int levelId, string uniqueLevelId, string locale, int wordsLeft, DeadlockHelpReason reason, string target) =>
        Aggregator.TrackEvent(eventName, new()
        {
            ["user_level"] = levelId,
            ["unique_level_id"] = uniqueLevelId,
            ["language"] = locale,
            ["words_left"] = wordsLeft,
            ["reason"] = reason.ToLowerName(),
            ["target"] = target,
        });
}
