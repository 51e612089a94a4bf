using Norvale.Looks;
using Norvale.Services.Analytics;
using Norvale.Services.Localization;
using QuenMark.Utils;
using static Norvale.Services.Analytics.AnalyticsController;

namespace Norvale.Dialogs;

/// <summary>Asks before the game ends.</summary>
public sealed class ExitDialogController : CardDialogController
{
    public ExitDialogController()
    {
        PushButton quit = Buttons.Refusal("").Saying(LocalizationKeys.DialogExitQuitKey);
        PushButton stay = Buttons.Wide("").Saying(LocalizationKeys.DialogExitCloseKey);
        quit.Clicked += OnExitClick;
        stay.Clicked += CloseDialog;
        Card = new DialogCard
        {
            Children = { new Kiln.Label(Texts.Body).Saying(LocalizationKeys.DialogExitDescriptionKey), Buttons.Pair(quit, stay) },
        };
        Card.Title.Saying(LocalizationKeys.DialogExitTitleKey);
    }

    public override object GetKey() => DialogType.Exit;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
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
        AnalyticsController.Instance.TrackExitDialogAction(ExitDialogAction.Quit);
        ApplicationHelper.Quit();
    }
}
