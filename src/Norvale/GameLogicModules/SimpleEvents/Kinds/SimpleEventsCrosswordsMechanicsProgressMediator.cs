using Norvale.Data;

namespace Norvale.GameLogicModules;

/// <summary>Through this, things that an event has put on the crossword report their steps.</summary>
public sealed class SimpleEventsCrosswordsMechanicsProgressMediator
{
    public event ProgressStepsHandler? OnProgressStepsMade;

    public void CallOnProgressStepsMadeEvent(LevelInfo.LevelType levelType, int completedSteps) => OnProgressStepsMade?.Invoke(levelType, completedSteps);

    public void ClearProgressListeners() => OnProgressStepsMade = null;
}
