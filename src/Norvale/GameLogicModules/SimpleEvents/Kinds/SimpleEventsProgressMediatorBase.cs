/*
 * Runs the hooks of a kind of event and passes its steps on to listeners.
 */
using Norvale.Data;

namespace Norvale.GameLogicModules;

public abstract class SimpleEventsProgressMediatorBase : ISimpleEventsProgressMediator
{
    public event ProgressStepsHandler? OnProgressStepsMade;

    public void StartCollectingProgress() => StartCollectingProgressInternal();

    public void StopCollectingProgress()
    {
        // The source is let go first, then the listeners, who must subscribe again before the next
        // start.
        StopCollectingProgressInternal();
        OnProgressStepsMade = null;
    }

    protected virtual void StartCollectingProgressInternal()
    {
    }

    protected virtual void StopCollectingProgressInternal()
    {
    }

    protected void CallEventOnProgressStepsMade(LevelInfo.LevelType levelType, int steps) => OnProgressStepsMade?.Invoke(levelType, steps);
}
