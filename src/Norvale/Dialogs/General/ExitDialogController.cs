/*
 * Asks whether to leave the game, with one button that quits and one that closes the dialog. The
 * outcome goes to analytics: closing counts as Cancel, while quitting goes straight to
 * ApplicationHelper.Quit without a call to CloseDialog and is tracked as Quit.
 */
using Extensions.Localization;
using Norvale.Looks;
using Norvale.Scenes;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using QuenMark.Utils;
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.Dialogs;

/// <summary>Asks before the game ends.</summary>
public sealed class ExitDialogController : CardDialogController
{
    private readonly Kiln.Label _description = new(Texts.Body);

    public ExitDialogController()
    {
        PushButton quit = Buttons.Refusal("").Saying(LocalizationKeys.DialogExitQuitKey);
        PushButton stay = Buttons.Wide("").Saying(LocalizationKeys.DialogExitCloseKey);
        quit.Clicked += OnExitClick;
        stay.Clicked += CloseDialog;
        Card = new DialogCard
        {
            Children = { _description, Buttons.Pair(quit, stay) },
        };
        Card.Title.Saying(LocalizationKeys.DialogExitTitleKey);
    }

    public override object GetKey() => DialogType.Exit;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        // Read anew at each showing; a notice about saving, when there is one, takes the place of
        // the usual question.
        _description.Text = SavingProblemNotice.Text ?? Localization.Instance.Controller.Get(LocalizationKeys.DialogExitDescriptionKey);
        base.ShowDialog(onShowComplete);
        AnalyticsController.Instance.TrackExitDialogAction(ExitDialogAction.Show);
    }

    public override void CloseDialog(bool withAnimation)
    {
        base.CloseDialog(withAnimation);
        AnalyticsController.Instance.TrackExitDialogAction(ExitDialogAction.Cancel);
    }

    private static void OnExitClick()
    {
        // Tracked first, because nothing after the quit can be relied on to run.
        AnalyticsController.Instance.TrackExitDialogAction(ExitDialogAction.Quit);
        ApplicationHelper.Quit();
    }
}
