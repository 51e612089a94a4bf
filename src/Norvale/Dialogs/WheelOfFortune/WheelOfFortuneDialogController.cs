/*
 * Controls the wheel's dialog from opening to release: it fills the view from the logic module,
 * decides which button or timer shows, and refreshes the wheel when the spins recover. Initialize
 * must supply the slots before ShowDialog uses them. The view's buttons lead to the spin methods,
 * which share the slots, the spin counter and the outdated flag with the code here. Because the
 * dialog is pooled, ReleasePoolItem undoes what a showing changed.
 */
using System.Numerics;
using Extensions.Localization;
using Kiln;
using Norvale.GameLogicModules;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.Services.Localization;
using Norvale.Tutorials;

namespace Norvale.Dialogs;

/// <summary>Turns the wheel. The prize is drawn and given at the press of the button; all that follows only shows it.</summary>
public sealed partial class WheelOfFortuneDialogController : BaseDialogController, IEventClick
{
    private const float FadeTime = 0.3f, IconFlightTime = 0.7f, IconScale = 0.19f, IconFadeDelay = 0.2f, IconFadeTime = 0.5f;

    private static readonly Vector2 FingertipPlace = new(70, -22);

    private readonly WheelOfFortuneDialogView _dialogView = new() { FadesAsOne = true, Traits = { new SimpleFadeDialogElementAnimation { AnimationDurationScaler = Theme.DialogOpenTime } } };
    private readonly TutorialSetting _tutorialLogic;
    /// <summary>
    /// The wheel's resting place, noted once at construction, because the closing flight moves the
    /// wheel away.
    /// </summary>
    private readonly Vector2 _wheelPosition;
    private WheelOfFortuneSlotsData? _actualSlotsInfo;

    /// <summary>A new cycle has begun, and the wheel still shows the last one.</summary>
    private bool _isSlotsInfoOutdated;

    /// <summary>Since the dialog was opened.</summary>
    private int _currentSpinNumber;

    public WheelOfFortuneDialogController()
    {
        CoverScreen();
        Add(_dialogView);
        _dialogView.SpinFreeButton.Clicked += SpinWheelForFree;
        _dialogView.SpinRewardedButton.OnClickResultEvent += OnRewardedButtonClick;
        _dialogView.SpinRewardedButton.OnRewardedFinishCallback += OnRewardCallback;
        _dialogView.ChancesButton.Clicked += OnChancesButtonClick;
        _dialogView.CloseButton.Clicked += CloseDialog;
        _wheelPosition = Wheel.Position;
        // Starts disabled; OnDialogOpened turns the hint on, and closing turns it off again.
        _tutorialLogic = new WheelOfFortuneFreeSpinButtonTutorialLogic { IsOnEnable = true, NeedShowOnDialogsToo = true, Enabled = false }
            .PointingAt(_dialogView.SpinFreeButton, FingertipPlace);
        // The hint listens to this dialog's EventClick, which SpinWheelForFree raises.
        _tutorialLogic.EventClick = this;
        _dialogView.SpinFreeButton.Traits.Add(_tutorialLogic);
    }

    /// <summary>The player has used a free spin.</summary>
    public event Action? EventClick;

    public override bool IsSingleInstance => true;

    public override bool NeedDeactivateSingleInstance => true;

    public override string AlternativeDialogNameForAnalytic => "WheelFortune";

    private static WheelOfFortuneLogicModule LogicModule => GameLogic.Instance.WheelOfFortune;

    private WheelOfFortuneWheelView Wheel => _dialogView.WheelView;

    public override object GetKey() => DialogType.WheelOfFortune;

    public void Initialize(WheelOfFortuneSlotsData slots) => _actualSlotsInfo = slots;

    public override void InitializePoolItem()
    {
        _currentSpinNumber = 0;
        base.InitializePoolItem();
    }

    public override void ReleasePoolItem()
    {
        // Both handlers are removed here because ShowDialog adds them at each showing; left in
        // place, they would run twice after the next one.
        LogicModule.OnAllSpinsAreRecovered -= UpdateDialogStateAndData;
        Localization.Instance.Controller.OnLanguageChange -= UpdateRewardedButtonLabel;
        // Ends the spin while the wheel and the slots are still there, before both are reset
        // below.
        EndSpin();
        Wheel.Release();
        (Wheel.Position, Wheel.Scale, Alpha) = (_wheelPosition, Vector2.One, 1);
        _tutorialLogic.Enabled = false;
        (_actualSlotsInfo, _isSlotsInfoOutdated) = (null, false);
        base.ReleasePoolItem();
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        Wheel.Setup(_actualSlotsInfo!, isDialogShow: true, withAnimation: false);
        UpdateTexts();
        // Completing the fades at once puts each element in its final state, with no leftover from
        // the last showing.
        UpdateDialogState().Complete(); // everything comes in together
        LogicModule.OnAllSpinsAreRecovered += UpdateDialogStateAndData;
        Localization.Instance.Controller.OnLanguageChange += UpdateRewardedButtonLabel;
        LogicModule.OnDialogShowed();
    }

    public override void OnDialogOpened() => _tutorialLogic.Enabled = true;

    /// <summary>The first time, the wheel flies into its icon on the main screen and so shows where to find it.</summary>
    protected override Tween? PlayCloseDialogAnimation(Action onCloseComplete)
    {
        _tutorialLogic.Enabled = false; // its hand goes with the wheel
        if (!LogicModule.NeedShowTutorialIconFlyAnimationOnMainScreen)
        {
            return base.PlayCloseDialogAnimation(onCloseComplete);
        }
        DisableMusicLowPass();
        // Flight and shrinking take 0.7 seconds; the fade starts at 0.2 and lasts 0.5, so all
        // three end together. The animation is marked as shown only on completion, so one that is
        // cut off does not count.
        return new Sequence()
            .Then(Wheel.FlyTo(LogicModule.EntryDialogIconTransform!, IconFlightTime))
            .With(Wheel.ScaleTo(IconScale, IconFlightTime))
            .At(IconFadeDelay, this.FadeTo(0, IconFadeTime))
            .WhenCompleted(() =>
            {
                LogicModule.MarkTutorialIconFlyAnimationOnMainScreenAsShowed();
                onCloseComplete();
            });
    }

    private void OnChancesButtonClick()
    {
        ILocalizationController texts = Localization.Instance.Controller;
        DialogsManager.Instance.ShowChancesDialog(
            "WheelFortune",
            texts.Get(LocalizationKeys.DialogWheelOfFortuneChancesTitleKey),
            texts.Get(LocalizationKeys.DialogWheelOfFortuneChancesDescriptionKey),
            LogicModule.GetChanceItemsInfo());
    }

    /// <summary>
    /// The badge shows the number of free spins and disappears at 0. Both timers get the same
    /// recovery timer, whichever of them is visible.
    /// </summary>
    private void UpdateTexts()
    {
        (_dialogView.FreeSpins.Active, _dialogView.FreeSpins.Caption.Text) = (LogicModule.FreeSpinsLeft > 0, $"{LogicModule.FreeSpinsLeft}");
        _dialogView.FreeSpinRecoveryTimerViewUnderWheel.Initialize(LogicModule.FreeSpinsRecoveryTimer);
        _dialogView.FreeSpinRecoveryTimerViewOnLockedButton.Initialize(LogicModule.FreeSpinsRecoveryTimer);
        UpdateRewardedButtonLabel();
    }

    /// <summary>Shows what can be done now: a spin, or how long to wait for one.</summary>
    private Sequence UpdateDialogState() => new Sequence()
        .With(Show(_dialogView.SpinFreeButton, LogicModule.IsFreeSpinButtonActive))
        .With(Show(_dialogView.SpinRewardedButton, LogicModule.IsRewardedSpinButtonActive))
        .With(Show(_dialogView.TimerUnderWheel, LogicModule.NeedShowTimerInDialogUnderWheel))
        .With(Show(_dialogView.LockedButton, LogicModule.NeedShowTimerInDialogOnLockedButton));

    /// <summary>
    /// Also the handler for a change of language, since the text comes from the logic module
    /// ready-made and has to be fetched again.
    /// </summary>
    private void UpdateRewardedButtonLabel() => _dialogView.SpinRewardedButton.Caption!.Text = LogicModule.GetRewardedButtonText();

    /// <summary>
    /// Fades an element in or out. One that appears is activated before the fade, or nothing would
    /// be seen of it; one that goes stays active until the fade ends.
    /// </summary>
    private static ValueTween<float> Show(Node element, bool isShown)
    {
        element.Active |= isShown;
        return element.FadeTo(isShown ? 1 : 0, FadeTime).WhenCompleted(() => element.Active = isShown);
    }

    /// <summary>The spins have come back. A wheel that turns ends its turn first.</summary>
    private void UpdateDialogStateAndData()
    {
        if (IsDialogOpen)
        {
            UpdateAfterSpin().Forget();
        }
    }

    private async Task UpdateAfterSpin()
    {
        // Set before the wait, so a spin that starts meanwhile passes it on to the logic module.
        _isSlotsInfoOutdated = true;
        // Only false holds this up; null counts as ready, like true.
        await Wait.Until(() => TakesInput != false);
        // The dialog may have closed during the wait; the release then clears the flag.
        if (IsDialogOpen)
        {
            _actualSlotsInfo = LogicModule.GetActualRewardsSlotsData();
            Wheel.Setup(_actualSlotsInfo, isDialogShow: false, withAnimation: true);
            UpdateTexts();
            UpdateDialogState();
            // Cleared last, once the wheel has been given the new slots.
            _isSlotsInfoOutdated = false;
        }
    }
}
