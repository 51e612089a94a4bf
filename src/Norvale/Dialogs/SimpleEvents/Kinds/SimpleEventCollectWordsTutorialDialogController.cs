/*
 * Explains a word-collecting event in a single step, with the sentence taken from the event's task
 * component, whose type must match the cast.
 */
using Norvale.RemoteConfig;

namespace Norvale.Dialogs;

public sealed class SimpleEventCollectWordsTutorialDialogController() : SimpleEventsTutorialDialogControllerBase(stepsCount: 1)
{
    public override object GetKey() => DialogType.SimpleEventsCollectWordsTutorialDialog;

    protected override void FillSteps() =>
        FillStep(((SimpleEventsCollectWordsEventTaskComponent)Data.EventInfo.GetEventTaskComponent()).TutorialTaskDescription);
}
