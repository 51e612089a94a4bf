/*
 * Copies the accumulated progress into separate markers for the button and the dialog, and records
 * by TaskId whose tutorial animation was shown. Each change is saved immediately.
 */
namespace Norvale.GameLogicModules;

/// <summary>Remembers what the player has been shown, so that the next time begins there.</summary>
public sealed class SimpleEventsUiDataHandler(SimpleEventsLogicModuleData moduleData)
{
    /// <summary>
    /// Does nothing without a current event. The dialog's marker stays as it is, so each view can
    /// catch up on its own.
    /// </summary>
    public void SaveCurrentProgressAmountOfAccumulatedRewardForButton()
    {
        if (moduleData.CurrentEventData?.ProgressData is { } progress)
        {
            progress.AccumulatedPreviousVisualUiButtonProgress = progress.AccumulatedProgress;
            moduleData.SaveCurrentEventData();
        }
    }

    public void SaveCurrentProgressAmountOfAccumulatedRewardForDialog()
    {
        if (moduleData.CurrentEventData?.ProgressData is { } progress)
        {
            progress.AccumulatedPreviousVisualUiDialogProgress = progress.AccumulatedProgress;
            moduleData.SaveCurrentEventData();
        }
    }

    /// <summary>
    /// Goes into the common data, not the event's own.
    /// </summary>
    public void MarkThatTutorialAnimationShowed(ActivatedSimpleEventData data)
    {
        moduleData.CommonData.EventsIdOfCompletedFirstRewardUnlockTutorialAndShowedTutorialAnimation.Add(data.TaskId);
        moduleData.SaveCommonData();
    }
}
