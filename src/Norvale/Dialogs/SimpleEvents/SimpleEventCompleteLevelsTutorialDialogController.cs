/*
 * Fills the one step of the complete-levels event's tutorial with the task's text and the event's
 * progress icon, after the base has set up the dialog.
 */
using Norvale.RemoteConfig;

namespace Norvale.Dialogs.SimpleEvents;

public sealed class SimpleEventCompleteLevelsTutorialDialogController() : SimpleEventsTutorialDialogControllerBase(stepsCount: 1)
{
    public override object GetKey() => DialogType.SimpleEventsCompleteLevelsTutorialDialog;

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        base.ShowDialog(onShowComplete);
        // The cast throws for an event with another task type.
        var task = (SimpleEventsCompleteLevelsEventTaskComponent)Data.EventInfo.GetEventTaskComponent();
        Steps[0].Description.Text = task.TutorialTaskDescription.GetCurrentLanguageText(canReturnDefault: false);
        Steps[0].ShowIcon(Data.EventInfo.ProgressElementIcon.Value);
    }
}
