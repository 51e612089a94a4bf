namespace Norvale.GameLogicModules;

/// <summary>Remembers what the player has been shown, so that the next time begins there.</summary>
public sealed class SimpleEventsUiDataHandler(SimpleEventsLogicModuleData moduleData)
{
    public void SaveCurrentProgressAmountOfAccumulatedRewardForButton()
    {
        if (moduleData.CurrentEventData?.ProgressData is { } progress)
        {
            progress.AccumulatedPreviousVisualUiButtonProgress = progress.AccumulatedProgress;
            SaveCurrentEventData();
        }
    }

    public void SaveCurrentProgressAmountOfAccumulatedRewardForDialog()
    {
        if (moduleData.CurrentEventData?.ProgressData is { } progress)
        {
            progress.AccumulatedPreviousVisualUiDialogProgress = progress.AccumulatedProgress;
            SaveCurrentEventData();
        }
    }

    public void MarkThatTutorialAnimationShowed(ActivatedSimpleEventData data)
    {
        moduleData.CommonData.EventsIdOfCompletedFirstRewardUnlockTutorialAndShowedTutorialAnimation.Add(data.TaskId);
        moduleData.CommonData = moduleData.CommonData;
    }

    private void SaveCurrentEventData() => moduleData.CurrentEventData = moduleData.CurrentEventData;
}
