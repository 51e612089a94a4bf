namespace Norvale.GameLogicModules.SimpleEvents;

/// <summary>Tells the event of each step that the player makes for it.</summary>
public interface ISimpleEventsProgressMediator
{
    event ProgressStepsHandler? OnProgressStepsMade;

    void StartCollectingProgress();

    void StopCollectingProgress();
}
