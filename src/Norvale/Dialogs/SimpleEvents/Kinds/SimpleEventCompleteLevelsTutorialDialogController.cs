/*
 * Explains a level-completing event in a single step, with the sentence taken from the event's
 * task component, whose type must match the cast.
 */
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

public sealed class SimpleEventCompleteLevelsTutorialDialogController() : SimpleEventsTutorialDialogControllerBase(stepsCount: 1)
{
    public override object GetKey() => DialogType.SimpleEventsCompleteLevelsTutorialDialog;

    protected override void FillSteps() =>
        FillStep(((SimpleEventsCompleteLevelsEventTaskComponent)Data.EventInfo.GetEventTaskComponent()).TutorialTaskDescription);
}
