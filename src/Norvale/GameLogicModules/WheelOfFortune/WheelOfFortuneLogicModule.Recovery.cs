/*
 * Runs the wait that refills the wheel. TryStartFreeSpinsRecoveryTimer is called at startup, on
 * settings updates and after each spin; it opens a stored cycle if there is none and attaches to
 * its timer. When the timer finishes, the cycle's state is cleared, the spins are restored and
 * OnAllSpinsAreRecovered is raised.
 */
using Kiln;
using Norvale.Services.Notifications;
using Norvale.Services.Timer;
using Quenmark.Timer;

namespace Norvale.GameLogicModules;

public sealed partial class WheelOfFortuneLogicModule
{
    public const string FreeSpinsRecoveryTimerKey = "WheelOfFortuneFreeSpinsRecoveryTimer";
    public const string SpinsRecoveredNotificationId = "WheelOfFortune";

    private ITimer? _freeSpinsRecoveryTimer;

    /// <summary>A player who has never spun has nothing to wait for.</summary>
    public bool CanActivateFreeSpinsRecovery => (_data.HasSpinsCount && _data.SpinsCount < Settings.MaxFreeSpins) || Settings.MaxFreeSpins < 1;

    /// <summary>Forgets the timer. It runs on.</summary>
    public void ReleaseFreeSpinsRecoveryTimer() => _freeSpinsRecoveryTimer = null;

    /// <summary>Starts the wait for the next spins, or resumes it after a restart.</summary>
    private void TryStartFreeSpinsRecoveryTimer()
    {
        // Makes repeated calls harmless: a timer already held is kept.
        if (!CanActivateFreeSpinsRecovery || _freeSpinsRecoveryTimer is not null)
        {
            return;
        }
        // A stored cycle is resumed with its own length and no new notification: one begun at 4
        // hours stays at 4 even if the setting becomes 6.
        if (_data.RecoveryCycle is not { } cycle)
        {
            cycle = _data.RecoveryCycle = new() { AllFreeSpinsRecoveryTimerDuration = Settings.AllFreeSpinsRecoveryTimer };
            NotificationsController.Instance.EventNotifications(
                SpinsRecoveredNotificationId, Host.Current.Clock.LocalNow + cycle.AllFreeSpinsRecoveryTimerDuration);
        }
        TimersManager timers = TimersController.Instance;
        _freeSpinsRecoveryTimer =
            timers.CreateOrGetTimer(FreeSpinsRecoveryTimerKey, cycle.AllFreeSpinsRecoveryTimerDuration, TimeSpan.FromSeconds(1), 0);
        _freeSpinsRecoveryTimer.AddFinishListener(OnFreeSpinsRecoveryTimerFinish);
        timers.StartTimer(FreeSpinsRecoveryTimerKey);
    }

    private void OnFreeSpinsRecoveryTimerFinish()
    {
        // Without this release, the guard in TryStartFreeSpinsRecoveryTimer would block the next
        // cycle.
        ReleaseFreeSpinsRecoveryTimer();
        // The next read copies the configured slots again, which ends the boosts.
        _data.ActualRewardsSlots = null;
        _data.RecoveryCycle = null;
        WheelOfFortuneTutorialData tutorial = GetTutorialData();
        tutorial.TutorialRewardsForFirstRecoveryCycle.Clear();
        SetTutorialData(tutorial);
        _data.IsDialogShowedOnPlacementsAfterSpinsRecovery = false;
        // Refilled before the event is raised, so that listeners already see the full counts.
        _data.SpinsCount = Settings.MaxFreeSpins;
        _data.RewardedSpins = WheelOfFortuneLogicModuleData.AllRewardedSpins;
        OnAllSpinsAreRecovered?.Invoke();
    }
}
