/*
 * Shows the wheel's card with the number of free spins and one chip, either the call to spin or a
 * countdown. While enabled it refreshes on changes of settings and spins and when all dialogs have
 * closed, and UpdateViewAdditionalElements then picks the chip. A click opens the wheel's dialog.
 */
using Norvale.Dialogs;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Localization;
using Norvale.Services.Time;
using Quenmark.Timer.View.Components;

namespace Norvale.Screens;

/// <summary>The way to the wheel of fortune: whether it can be turned now, or when.</summary>
public sealed class WheelOfFortuneEntryIconView : BaseEntryIconView
{
    private readonly EntryCard _card = new("wheel-of-fortune");
    private readonly Pill _spin = Pills.FreeChip("");
    private readonly TimerView _timerView = new(Texts.Chip with { HasEvenDigits = true }) { FormatUnits = TimerFormats.Clock };
    /// <summary>
    /// Filled in the constructor because it wraps _timerView, and a field initializer cannot use
    /// another instance field.
    /// </summary>
    private readonly Pill _timer;

    public WheelOfFortuneEntryIconView()
    {
        Button = _card;
        _spin.Caption.Saying(LocalizationKeys.MainScreenDialogEntryIconWheelOfFortuneSpinKey);
        _timer = Pills.Chip(_timerView);
    }

    private static WheelOfFortuneLogicModule LogicModule => GameLogic.Instance.WheelOfFortune;

    public override bool CanShowIcon() => LogicModule.IsEntryIconActive;

    protected override void ActionOnIconClick()
    {
        LogicModule.MarkThatDialogShowedOnPlacementsAfterSpinsRecovery(); // whoever has come needs no reminder
        DialogsManager.Instance.ShowWheelOfFortuneDialog();
    }

    protected override void SubscribeOnEnable()
    {
        GameSettings.OnUpdate += UpdateView;
        DialogsManager.Instance.OnAllDialogsClosed += UpdateView;
        LogicModule.OnAllSpinsAreSent += UpdateView;
        LogicModule.OnAllSpinsAreRecovered += UpdateView;
        // The logic module holds this icon until UnsubscribeOnDisable takes it back, so the two
        // must stay paired.
        LogicModule.RegisterEntryIconDialogTransform(_card.Icon!);
    }

    protected override void UnsubscribeOnDisable()
    {
        GameSettings.OnUpdate -= UpdateView;
        DialogsManager.Instance.OnAllDialogsClosed -= UpdateView;
        LogicModule.OnAllSpinsAreSent -= UpdateView;
        LogicModule.OnAllSpinsAreRecovered -= UpdateView;
        LogicModule.UnregisterEntryIconDialogTransform();
    }

    protected override void UpdateViewAdditionalElements()
    {
        // Read once, so that the timer and the chip below follow the same answer.
        bool isWaiting = LogicModule.NeedShowTimerOnEntryIcon;
        // Without a wait the view is given null, so it does not keep the former timer.
        _timerView.Initialize(isWaiting ? LogicModule.FreeSpinsRecoveryTimer : null);
        _card.Chip = isWaiting ? _timer : _spin;
        // The count is set in both states, not only when a spin is free.
        _card.ShowCount(LogicModule.FreeSpinsLeft);
    }
}
