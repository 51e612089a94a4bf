/*
 * Runs one spin of the wheel, started by the free button or by a finished rewarded ad. SpinWheel
 * locks the dialog, has the logic module spend the spin and choose the slot, then plays a timed
 * sequence and unlocks the dialog. The reward's flight is a sequence of its own, so it can outlive
 * the spin when EndSpin cuts that short.
 */
using Kiln;
using Norvale.RemoteConfig;
using Norvale.Services.Audio;

namespace Norvale.Dialogs;

public sealed partial class WheelOfFortuneDialogController
{
    /// <summary>Before the end of the turn.</summary>
    private const float RewardFlightTime = 1.4f, RewardStarsTime = 1.3f, SlotBoostTime = 0.35f;

    /// <summary>After it.</summary>
    private const float StateTime = 0.5f;

    private const float DelayAfterAd = 0.35f;

    private Sequence? _spin;
    private Sequence? _rewardFlight;

    private void SpinWheelForFree()
    {
        // With every free spin already sent, the press does nothing, not even a sound.
        if (LogicModule.AllFreeSpinsAreSent)
        {
            return;
        }
        AudioController.Instance.PlayAudioAction(AudioActionType.WheelOfFortuneSpinClick);
        SpinWheel(fromRewarded: false, delayBeforeAnimation: 0).Forget();
        // SpinWheel runs up to its first await before it returns, so the spin is already spent
        // when listeners hear of the click.
        EventClick?.Invoke();
    }

    private void OnRewardedButtonClick(bool isStarted)
    {
        if (!isStarted)
        {
            return;
        }
        AudioController.Instance.PlayAudioAction(AudioActionType.WheelOfFortuneSpinClick);
        // An ad that was refused at once is over already, and nothing would ever unlock the dialog.
        if (!_dialogView.SpinRewardedButton.IsInteractable)
        {
            SetInteractable(false);
        }
    }

    private void OnRewardCallback(bool isSuccess)
    {
        if (isSuccess)
        {
            SpinWheel(fromRewarded: true, DelayAfterAd).Forget();
        }
        else
        {
            // No spin was spent, so only the lock set at the press is undone.
            SetInteractable(true);
        }
    }

    private async Task SpinWheel(bool fromRewarded, float delayBeforeAnimation)
    {
        SetInteractable(false);
        _currentSpinNumber++;
        LogicModule.SpendSpinAndGiveRewardsWithoutAnimation(
            fromRewarded, _actualSlotsInfo!, _isSlotsInfoOutdated, _currentSpinNumber, out int winSlot, PrepareRewardFlight);
        UpdateTexts();
        _spin = new Sequence().Interval(delayBeforeAnimation).Then(PlaySpin(winSlot));
        await _spin.Done;
        // The dialog may have closed during the turn.
        if (IsDialogOpen)
        {
            SetInteractable(true);
        }
    }

    /// <summary>It carries what was won, so it is made before the slot shows its next prize.</summary>
    private void PrepareRewardFlight(int winSlot)
    {
        _rewardFlight = Wheel.PlaySlotRewardAnimation(winSlot, _dialogView.ShowRewardVfx.WorldPosition);
        // Held until PlaySpin or EndSpin starts it.
        _rewardFlight.IsPaused = true;
    }

    private Sequence PlaySpin(int winSlot)
    {
        float seconds = (float)GameSettings.Instance.WheelOfFortuneSettings.WheelSpinAnimationTime.TotalSeconds;
        // A turn of 5 seconds starts the flight at 3.6, the stars at 3.7, the slot's change at
        // 4.65 and the buttons' fade at 5.5. UpdateDialogState is called while the sequence is
        // built, so it reads the state left by the spin just spent.
        return new Sequence()
            .Then(() => Play(AudioActionType.WheelOfFortuneSpinWheelAnimationStart))
            .At(0, Wheel.PlaySpinAnimation(winSlot, seconds))
            .At(seconds - RewardFlightTime, () =>
            {
                _rewardFlight?.Play();
                Play(AudioActionType.WheelOfFortuneSpinWheelAnimationStop);
            })
            .At(seconds - RewardStarsTime, _dialogView.ShowRewardVfx.Play)
            .At(seconds - SlotBoostTime, () =>
            {
                Wheel.UpdateWheelSlot(_actualSlotsInfo!.Slots[winSlot], winSlot);
                Play(AudioActionType.WheelOfFortuneSlotBoost);
            })
            .At(seconds + StateTime, UpdateDialogState());

        static void Play(AudioActionType sound) => AudioController.Instance.PlayAudioAction(sound);
    }

    /// <summary>The dialog goes: whatever was won still flies to its counters.</summary>
    private void EndSpin()
    {
        // Has to come before the slots are cleared, since a later step of the sequence reads them.
        _spin?.Kill();
        _rewardFlight?.Play();
        (_spin, _rewardFlight) = (null, null);
    }
}
