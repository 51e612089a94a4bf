/*
 * Shows a short message over the start of a level until the player clicks or a set time has
 * passed. ShowDialog brings up the continue button if the level wants it; OnDialogOpened reports
 * the showing, sets the text and starts the timer when there is no such button. The scrim, the
 * button and the timer all end in CloseDialog, which acts only while the dialog is open.
 */
using Extensions.Localization;
using Kiln;
using Norvale.Looks;
using Norvale.Modules;
using Norvale.RemoteConfig;
using Norvale.Screens;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;

namespace Norvale.Dialogs;

/// <summary>A few words at the start of a level. They go by themselves, or when the player is ready.</summary>
public sealed class LiteLevelTutorialDialogController : BaseLevelTutorialDialogController
{
    private const float FadeTime = 0.3f;
    private const string BiElement = "lite_tutor_text";

    private readonly Node _canvasGroup;
    private readonly TutorialContinueButton _continueButton = new();
    /// <summary>
    /// Kept so that CloseDialog can stop it; null until a timer has been started for the first
    /// time.
    /// </summary>
    private Tween? _autoClose;

    public LiteLevelTutorialDialogController()
    {
        Scrim scrim = new Scrim().FadingIn();
        Add(_canvasGroup = new Node { Anchor = Anchor.Fill, Children = { scrim, MessageTutorialContainer, _continueButton } });
        scrim.Clicked += CloseDialog;
        _continueButton.Clicked += CloseDialog;
    }

    public override object GetKey() => DialogType.TutorialSystemLiteLevelTutorial;

    public override void InitializePoolItem()
    {
        (_continueButton.Active, _canvasGroup.Alpha) = (false, 1);
        base.InitializePoolItem();
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        _continueButton.TryShow();
    }

    public override void OnDialogOpened()
    {
        AnalyticsController.Instance.TrackGlobalTutorialStep($"{BiElement}_show");
        AnalyticsController.Instance.TrackTutorialBi("show", BiElement);
        CharacterMessageView.SetMessage(Localization.Instance.Controller.Get(LocalizationKeys.TutorialSystemLevelLiteTutorialMessageKey));
        LiteTutorialSettingsComponent? settings = GameSettings.Instance.TutorialSystemSettings.GetNextLevelSettings()?
            .Components.GetComponent<LiteTutorialSettingsComponent>();
        // Missing settings make the comparison false, so null, zero and negative times all mean no
        // timer. A wanted button also rules it out, and the message then waits for a click.
        if (!TutorialContinueButton.IsWanted && settings?.AutoCloseStartTutorialDialogAfterTime > TimeSpan.Zero)
        {
            _autoClose = Tween.DelayedCall((float)settings.AutoCloseStartTutorialDialogAfterTime.TotalSeconds, CloseDialog, ignoresTimeScale: true);
        }
    }

    public override void CloseDialog(bool withAnimation)
    {
        // A click and the timer can both ask for closing. The request that finds the dialog closed
        // does nothing and reports nothing.
        if (!IsDialogOpen)
        {
            return;
        }
        _autoClose?.Kill(); // the same dialog may be open again by then
        base.CloseDialog(withAnimation);
        AnalyticsController.Instance.TrackTutorialBi("close", BiElement);
    }

    protected override Tween? PlayCloseDialogAnimation(Action onCloseComplete)
    {
        // The background loses its blur over the same 0.3 s in which the dialog fades, and
        // completion is reported after that fade.
        GlobalChapterBackgroundView.Instance.PlayBlurAnimation(0, FadeTime);
        return _canvasGroup.FadeTo(0, FadeTime).WhenCompleted(onCloseComplete);
    }
}
