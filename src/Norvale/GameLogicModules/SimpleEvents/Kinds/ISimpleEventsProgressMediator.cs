namespace Norvale.GameLogicModules;

/// <summary>Reports each step that the player makes for an event.</summary>
public interface ISimpleEventsProgressMediator
{
    event ProgressStepsHandler? OnProgressStepsMade;

    void StartCollectingProgress();

    void StopCollectingProgress();
}
