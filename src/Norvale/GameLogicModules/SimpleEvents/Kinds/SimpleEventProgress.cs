/*
 * Carries the player's steps from their source to whoever counts them. A kind of event derives
 * from the base class, subscribes to the game in the start hook, reports through the protected
 * call and unsubscribes in the stop hook. Things on the crossword have a separate channel with its
 * own listeners.
 */
using Norvale.Data;

namespace Norvale.GameLogicModules;

public delegate void ProgressStepsHandler(LevelInfo.LevelType levelType, int completedEventSteps);

/// <summary>Reports each step that the player makes for an event.</summary>
public interface ISimpleEventsProgressMediator
{
    event ProgressStepsHandler? OnProgressStepsMade;

    void StartCollectingProgress();

    void StopCollectingProgress();
}

public abstract class SimpleEventsProgressMediatorBase : ISimpleEventsProgressMediator
{
    public event ProgressStepsHandler? OnProgressStepsMade;

    public void StartCollectingProgress() => StartCollectingProgressInternal();

    public void StopCollectingProgress()
    {
        StopCollectingProgressInternal();
        // Listeners are dropped as well, so they must subscribe again before the next start.
        OnProgressStepsMade = null;
    }

    /// <summary>
    /// Empty rather than abstract, so a kind with no source of its own need not override it.
    /// </summary>
    protected virtual void StartCollectingProgressInternal()
    {
    }

    protected virtual void StopCollectingProgressInternal()
    {
    }

    /// <summary>
    /// Derived classes cannot raise the event themselves, so they go through this; with no listener
    /// the steps are lost.
    /// </summary>
    protected void CallEventOnProgressStepsMade(LevelInfo.LevelType levelType, int steps) => OnProgressStepsMade?.Invoke(levelType, steps);
}

/// <summary>Through this, things that an event has put on the crossword report their steps.</summary>
public sealed class SimpleEventsCrosswordsMechanicsProgressMediator
{
    public event ProgressStepsHandler? OnProgressStepsMade;

    public void CallOnProgressStepsMadeEvent(LevelInfo.LevelType levelType, int completedSteps) => OnProgressStepsMade?.Invoke(levelType, completedSteps);

    public void ClearProgressListeners() => OnProgressStepsMade = null;
}
